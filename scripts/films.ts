/**
 * Films the pieces of demo/catalogue/films.ts that have no film yet: npx tsx scripts/films.ts
 * Only this script needs ffmpeg; the films are kept with the code.
 */
import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';
import { FILMED, FILMED_UPRIGHT, REELS } from '../demo/catalogue/films';
import { emptyBackground } from '../demo/catalogue/pictures/scenes';
import { products } from '../demo/catalogue/products';
import type { Look } from '../demo/catalogue/studio';
import { renderPhoto } from '../demo/catalogue/studio/renderPool';

const SIDE = 560;
/** `top` is the piece's position, `rounds` how often it turns to the other side and back. */
type Format = { height: number; top: number; rounds: number };
const SQUARE: Format = { height: SIDE, top: 0, rounds: 1 };
const UPRIGHT: Format = { height: 1040, top: 130, rounds: 2 };
/** The frames from one side to the other. The way back uses the same ones. */
const STEPS = 40;
const ENCODING = '-c:v libx264 -preset slow -crf 25 -pix_fmt yuv420p -movflags +faststart'.split(' ');

async function film(look: Look, file: string, { height, top, rounds }: Format) {
  const background = await sharp(Buffer.from(emptyBackground(look)))
    .resize(SIDE, height, { fit: 'fill' })
    .png()
    .toBuffer();
  const frames: Buffer[] = [];
  for (let step = 0; step <= STEPS; step++) {
    const photo = await renderPhoto({ look, view: 'side', side: SIDE, swing: Math.cos((step / STEPS) * Math.PI) });
    frames.push(
      await sharp(background)
        .composite([{ input: Buffer.from(photo), top, left: 0 }])
        .png({ compressionLevel: 1 })
        .toBuffer(),
    );
  }
  const round = [...frames, ...frames.slice(1, -1).reverse()];
  const input = Buffer.concat(Array.from({ length: rounds }, () => round).flat());
  execFileSync('ffmpeg', ['-v', 'error', '-f', 'image2pipe', '-framerate', '20', '-i', '-', ...ENCODING, file], { input });
}

mkdirSync(REELS, { recursive: true });
for (const { handle, look } of products) {
  const make = (name: string, format: Format) => {
    const file = join(REELS, `${name}.mp4`);
    if (!existsSync(file)) film(look, file, format).then(() => console.log(`${name} filmed`));
  };
  if (FILMED.includes(handle)) make(handle, SQUARE);
  if (FILMED_UPRIGHT.includes(handle)) make(`${handle}-upright`, UPRIGHT);
}
