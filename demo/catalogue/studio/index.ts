import { createHash } from 'node:crypto';
import { statSync } from 'node:fs';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type Sharp from 'sharp';
import { ARCHIVE, archived, PICTURE_CACHE } from './archive';
import type { Look } from './pieces';
import type { View } from './poses';
import { renderPhoto } from './renderPool';

export type { Look };
export { pendantOf, REACH } from './poses';

/** The width of the largest phone's screen. */
const WIDEST = 1242;

/** Sharp may not be available for this machine. Then the shop sends its pictures as SVG. */
const library: Promise<typeof Sharp | undefined> = import('sharp').then(
  (module) => module.default,
  () => undefined,
);

/** A placeholder in an SVG picture for a piece's photo, with its corner at (x, y). `withPhotos` replaces it. */
export const photo = (look: Look, x: number, y: number, size: number, view: View = 'front') =>
  `<image x="${Math.round(x)}" y="${Math.round(y)}" width="${Math.round(size)}" height="${Math.round(size)}" xlink:href="photo:${view}:${encodeURIComponent(JSON.stringify(look))}"/>`;

const PHOTO = / width="(\d+)" height="\d+" xlink:href="photo:(\w+):([^"]+)"/g;

async function dataAddress(look: Look, view: View, side: number): Promise<string> {
  const [sharp, kept] = await Promise.all([library, archived(look, view, side)]);
  // Sharp can't read AVIF inside an SVG.
  if (kept && !sharp) return `data:image/avif;base64,${kept.toString('base64')}`;
  const png = kept && sharp ? await sharp(kept).resize(side).png({ compressionLevel: 1 }).toBuffer() : await renderPhoto({ look, view, side });
  return `data:image/png;base64,${Buffer.from(png).toString('base64')}`;
}

/** Replaces the placeholders of an SVG picture by photos, which are sharp when it is enlarged by `scale`. */
export async function withPhotos(svg: string, scale: number): Promise<string> {
  const photos = await Promise.all(
    [...svg.matchAll(PHOTO)].map(([, width, view, look]) =>
      dataAddress(JSON.parse(decodeURIComponent(look)), view as View, Math.min(WIDEST, Math.ceil(Number(width) * scale))),
    ),
  );
  return svg.replace(/photo:\w+:[^"]+/g, () => photos.shift()!);
}

type Picture = { type: string; body: Buffer };

async function take(svg: string, ownWidth: number, width: number): Promise<Picture> {
  const whole = Buffer.from(await withPhotos(svg, width / ownWidth));
  const sharp = await library;
  if (!sharp) return { type: 'image/svg+xml', body: whole };
  const picture = sharp(whole, { density: (72 * width) / ownWidth, unlimited: true }).resize(width);
  return { type: 'image/webp', body: await picture.webp({ quality: 84 }).toBuffer() };
}

/** Part of every picture's name in the cache, so that none outlives the photos it was made of. */
const PHOTOS_CHANGED = statSync(ARCHIVE, { throwIfNoEntry: false })?.mtimeMs;

/** Reads the picture from the cache on the disk or adds it there, so that later starts and the tests are quick. */
async function takeOnce(key: string, take: () => Promise<Picture>): Promise<Picture> {
  const file = join(PICTURE_CACHE, createHash('sha256').update(`${PHOTOS_CHANGED}${key}`).digest('hex'));
  const kept = await readFile(file).catch(() => undefined);
  if (kept) return { type: 'image/webp', body: kept };
  const picture = await take();
  if (picture.type === 'image/webp') await keep(file, picture.body).catch(() => undefined);
  return picture;
}

/** Renames a finished draft, as several processes may write the same picture at once. */
async function keep(file: string, body: Buffer): Promise<void> {
  const draft = `${file}.${process.pid}`;
  await mkdir(PICTURE_CACHE, { recursive: true });
  await writeFile(draft, body);
  await rename(draft, file);
}

const taken = new Map<string, Promise<Picture>>();

/** Turns an SVG picture into a WebP file, as a real shop would send it. */
export function photograph(svg: string, wantedWidth: number): Promise<Picture> {
  const ownWidth = Number(/ width="(\d+)/.exec(svg)?.[1] ?? 400);
  const width = Math.min(wantedWidth > 0 ? wantedWidth : ownWidth * 2, WIDEST);
  const key = `${width}${svg}`;
  const picture = taken.get(key) ?? takeOnce(key, () => take(svg, ownWidth, width));
  taken.set(key, picture);
  return picture;
}
