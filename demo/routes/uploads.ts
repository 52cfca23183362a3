/*
 * Takes pictures and videos as base64 text or as a multipart form, and serves them again. Both
 * ways end in `store`, which keeps the bytes in memory under a random name, so uploads are gone
 * after a restart.
 */
import { randomUUID } from 'node:crypto';

import { file, ok, refuse, type Call, type Routes } from '../http';
import { forAccount, forAnyone } from '../shoppers/accounts';

/** The file types that the shop accepts. Others could contain scripts, which would run in a visitor's browser. */
const TYPES: Record<string, string> = {
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  webp: 'image/webp',
  heic: 'image/heic',
  mp4: 'video/mp4',
  mov: 'video/quicktime',
};
const MOST = 100;

const files = new Map<string, { type: string; bytes: Buffer }>();

function store(name: unknown, bytes: Buffer, origin: string) {
  // The type comes from the name alone: `Photo.JPG` gives `jpg`.
  const extension = String(name).split('.').pop()!.toLowerCase();
  const type = TYPES[extension];
  if (!type || !bytes.length) return refuse('Please choose a picture or a video');
  const stored = `${randomUUID()}.${extension}`;
  files.set(stored, { type, bytes });
  // A Map keeps the order of insertion, so the first key is the oldest upload. The 101st file
  // pushes out the first.
  if (files.size > MOST) files.delete(files.keys().next().value!);
  return ok({ url: `${origin}/uploads/${stored}` });
}

const storeText = forAnyone((_, { body, origin }) => store(body.name, Buffer.from(String(body.base64 ?? ''), 'base64'), origin));

/** The parts of a multipart body, whose first line is the boundary between them. */
function partsOf(body: Buffer): Map<string, Buffer> {
  // Latin-1 maps each byte to one character and back, so picture bytes survive. UTF-8 would damage
  // them.
  const text = body.toString('latin1');
  const boundary = text.slice(0, Math.max(text.indexOf('\r\n'), 0));
  const parts = new Map<string, Buffer>();
  if (!boundary.startsWith('--')) return parts;
  // Drops the empty text before the first boundary and the closing `--` after the last.
  for (const part of text.split(boundary).slice(1, -1)) {
    const [head] = part.split('\r\n\r\n', 1);
    const name = /name="([^"]*)"/.exec(head)?.[1];
    // Skips the 4 characters of the blank line after the head, and the line break before the next
    // boundary.
    if (name) parts.set(name, Buffer.from(part.slice(head.length + 4, -2), 'latin1'));
  }
  return parts;
}

function storeForm({ body, origin }: Call) {
  const parts = Buffer.isBuffer(body) ? partsOf(body) : new Map<string, Buffer>();
  return store(parts.get('filename')?.toString(), parts.get('image') ?? Buffer.alloc(0), origin);
}

export const uploadRoutes: Routes = {
  'POST upload/uploadImage': storeText,
  // The demo shop doesn't check tax numbers, so it doesn't store their photos.
  'POST upload/uploadPanImage': forAccount((_, { body, origin }) =>
    body.base64 ? ok({ url: `${origin}/private/${randomUUID()}` }) : refuse('Please choose a picture'),
  ),
  'POST upload/uploadPhotoComboImage': storeText,
  'POST v2/admin/offline/uploadImage': forAccount((_, call) => storeForm(call)),
  'GET uploads/*': ({ rest }) => {
    const stored = files.get(rest);
    return stored ? file(stored.type, stored.bytes) : refuse('This file is gone');
  },
};
