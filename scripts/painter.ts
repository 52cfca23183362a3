/** Paints pictures to pixels with Playwright's Chromium, or with the one that CHROMIUM_PATH names. */
import { chromium } from '@playwright/test';
import { pngFile } from '../demo/catalogue/studio/png';
import { svgText, type Picture } from '../src/icons/picture';

/** A PNG that names its colours in a palette: flat art of a thousand pixels takes a few kilobytes. */
function palettePng({ width, height }: Picture, pixels: Uint32Array, bits: 4 | 8) {
  const numbers = new Map([...new Set(pixels)].map((colour, index) => [colour, index]));
  if (numbers.size > 2 ** bits) throw new Error(`${numbers.size} colours don't fit a palette of ${bits} bits`);
  const perByte = 8 / bits;
  const row = 1 + Math.ceil(width / perByte);
  const rows = Buffer.alloc(row * height);
  pixels.forEach((colour, index) => {
    const [x, y] = [index % width, Math.floor(index / width)];
    rows[y * row + 1 + Math.floor(x / perByte)] |= numbers.get(colour)! << (bits * (perByte - 1 - (x % perByte)));
  });
  // A pixel's four bytes, red first, read as one little-endian number.
  const colours = [...numbers.keys()];
  return pngFile({ width, height, bits, kind: 3 }, rows, 9, [
    ['PLTE', Buffer.from(colours.flatMap((colour) => [colour & 255, (colour >>> 8) & 255, (colour >>> 16) & 255]))],
    ['tRNS', Buffer.from(colours.map((colour) => colour >>> 24))],
  ]);
}

type Painter = {
  /**
   * Flat art for a palette of 16 colours: its edges stay hard, so that the colours are as few as they are written.
   * With 8 bits a few soft edges are possible, in 32 steps of each colour and 64 of opacity.
   */
  flat(picture: Picture, bits?: 4 | 8): Promise<Buffer>;
  soft(picture: Picture, type: 'image/png' | 'image/jpeg', quality?: number): Promise<Buffer>;
};

export async function withPainter(work: (painter: Painter) => Promise<void>) {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH });
  try {
    const page = await browser.newPage();
    const paint = async ({ width, height, ...art }: Picture, type: string, quality?: number) => {
      const bytes = await page.evaluate(
        async ({ svg, width, height, type, quality }) => {
          const image = new Image(width, height);
          image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
          await image.decode();
          const canvas = new OffscreenCanvas(width, height);
          const context = canvas.getContext('2d')!;
          context.drawImage(image, 0, 0, width, height);
          if (type === 'pixels') return [...context.getImageData(0, 0, width, height).data];
          return [...new Uint8Array(await (await canvas.convertToBlob({ type, quality })).arrayBuffer())];
        },
        { svg: svgText({ width, height, ...art }), width, height, type, quality },
      );
      return Buffer.from(bytes);
    };
    await work({
      async flat(picture, bits = 4) {
        const pixels = await paint({ ...picture, body: `<g shape-rendering="crispEdges">${picture.body}</g>` }, 'pixels');
        const coarse = (value: number, index: number) => {
          const steps = index % 4 === 3 ? 63 : 31;
          return Math.round((Math.round((value * steps) / 255) * 255) / steps);
        };
        return palettePng(picture, new Uint32Array(Uint8Array.from(pixels, bits === 8 ? coarse : undefined).buffer), bits);
      },
      soft: paint,
    });
  } finally {
    await browser.close();
  }
}

export const dataAddress = (type: 'image/png' | 'image/jpeg', bytes: Buffer) => `data:${type};base64,${bytes.toString('base64')}`;
