/**
 * Films the pieces of demo/catalogue/films.ts that have no film yet: npx tsx scripts/films.ts
 * Only this script needs ffmpeg; the films are kept with the code.
 */
import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';
import { FILMED, REELS } from '../demo/catalogue/films';
import { emptyRoom } from '../demo/catalogue/pictures/scenes';
import { products } from '../demo/catalogue/products';
import type { Look } from '../demo/catalogue/studio';
import { order } from '../demo/catalogue/studio/photographers';

const SIDE = 560;
/** From one side to the other; the way back shows the same frames. */
const STEPS = 40;
const ENCODING = '-c:v libx264 -preset slow -crf 25 -pix_fmt yuv420p -movflags +faststart'.split(' ');

async function film(look: Look, file: string) {
  const room = await sharp(Buffer.from(emptyRoom(look))).resize(SIDE).png().toBuffer();
  const frames: Buffer[] = [];
  for (let step = 0; step <= STEPS; step++) {
    const photo = await order({ look, view: 'side', side: SIDE, swing: Math.cos((step / STEPS) * Math.PI) });
    frames.push(await sharp(room).composite([{ input: Buffer.from(photo) }]).png({ compressionLevel: 1 }).toBuffer());
  }
  const input = Buffer.concat([...frames, ...frames.slice(1, -1).reverse()]);
  execFileSync('ffmpeg', ['-v', 'error', '-f', 'image2pipe', '-framerate', '20', '-i', '-', ...ENCODING, file], { input });
}

mkdirSync(REELS, { recursive: true });
for (const { handle, look } of products) {
  const file = join(REELS, `${handle}.mp4`);
  if (FILMED.includes(handle) && !existsSync(file)) film(look, file).then(() => console.log(`${handle} filmed`));
}
