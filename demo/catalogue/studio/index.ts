import { createHash } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type Sharp from 'sharp';
import { archived, DEVELOPED } from './archive';
import { order } from './photographers';
import type { Look } from './pieces';
import type { View } from './poses';

export type { Look };
export { pendantOf, REACH } from './poses';

/** As wide as the largest phone's screen shows. */
const WIDEST = 1242;

/** Without the picture library for this machine the shop answers with SVG. */
const library: Promise<typeof Sharp | undefined> = import('sharp').then(
  (module) => module.default,
  () => undefined,
);

/** A photo of a piece as a part of an SVG picture, its corner at (x, y). `developed` puts it in. */
export const photo = (look: Look, x: number, y: number, size: number, view: View = 'front') =>
  `<image x="${Math.round(x)}" y="${Math.round(y)}" width="${Math.round(size)}" height="${Math.round(size)}" xlink:href="photo:${view}:${encodeURIComponent(JSON.stringify(look))}"/>`;

const PHOTO = / width="(\d+)" height="\d+" xlink:href="photo:(\w+):([^"]+)"/g;

async function dataAddress(look: Look, view: View, side: number): Promise<string> {
  const [sharp, kept] = await Promise.all([library, archived(look, view, side)]);
  // The picture library reads no AVIF inside of an SVG.
  if (kept && !sharp) return `data:image/avif;base64,${kept.toString('base64')}`;
  const png = kept && sharp ? await sharp(kept).resize(side).png({ compressionLevel: 1 }).toBuffer() : await order({ look, view, side });
  return `data:image/png;base64,${Buffer.from(png).toString('base64')}`;
}

/** The picture with its photos in it, to be shown so many times as large as it is drawn. */
export async function developed(svg: string, scale: number): Promise<string> {
  const photos = await Promise.all(
    [...svg.matchAll(PHOTO)].map(([, width, view, look]) =>
      dataAddress(JSON.parse(decodeURIComponent(look)), view as View, Math.min(WIDEST, Math.ceil(Number(width) * scale))),
    ),
  );
  return svg.replace(/photo:\w+:[^"]+/g, () => photos.shift()!);
}

type Picture = { type: string; body: Buffer };

async function take(svg: string, ownWidth: number, width: number): Promise<Picture> {
  const whole = Buffer.from(await developed(svg, width / ownWidth));
  const sharp = await library;
  if (!sharp) return { type: 'image/svg+xml', body: whole };
  const picture = sharp(whole, { density: (72 * width) / ownWidth, unlimited: true }).resize(width);
  return { type: 'image/webp', body: await picture.webp({ quality: 84 }).toBuffer() };
}

/** Pictures outlive the shop's process: the next one, and those of the tests, hand them out at once. */
async function takeOnce(key: string, take: () => Promise<Picture>): Promise<Picture> {
  const file = join(DEVELOPED, createHash('sha256').update(key).digest('hex'));
  const kept = await readFile(file).catch(() => undefined);
  if (kept) return { type: 'image/webp', body: kept };
  const picture = await take();
  if (picture.type === 'image/webp') await keep(file, picture.body).catch(() => undefined);
  return picture;
}

/** Several shops may write the same picture: each file appears whole. */
async function keep(file: string, body: Buffer): Promise<void> {
  const draft = `${file}.${process.pid}`;
  await mkdir(DEVELOPED, { recursive: true });
  await writeFile(draft, body);
  await rename(draft, file);
}

const taken = new Map<string, Promise<Picture>>();

/** An SVG picture as the brand would send it: phones and browsers show it without drawing it themselves. */
export function photograph(svg: string, wantedWidth: number): Promise<Picture> {
  const ownWidth = Number(/ width="(\d+)/.exec(svg)?.[1] ?? 400);
  const width = Math.min(wantedWidth > 0 ? wantedWidth : ownWidth * 2, WIDEST);
  const key = `${width}${svg}`;
  const picture = taken.get(key) ?? takeOnce(key, () => take(svg, ownWidth, width));
  taken.set(key, picture);
  return picture;
}
