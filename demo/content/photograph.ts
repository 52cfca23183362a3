import type Sharp from 'sharp';

/** As wide as the largest phone's screen shows. */
const WIDEST = 1242;

const photographs = new Map<string, Promise<Buffer>>();

/** Without the picture library for this machine the shop answers with the drawings themselves. */
const library: Promise<typeof Sharp | undefined> = import('sharp').then(
  (module) => module.default,
  () => undefined,
);

/** The drawing as a photograph would come from the brand: phones and browsers show it without drawing it themselves. */
export async function photograph(svg: string, wantedWidth: number): Promise<Buffer | undefined> {
  const sharp = await library;
  if (!sharp) return undefined;
  const ownWidth = Number(/ width="(\d+)/.exec(svg)?.[1] ?? 400);
  const width = Math.min(wantedWidth > 0 ? wantedWidth : ownWidth * 2, WIDEST);
  const key = `${width}${svg}`;
  const taken = photographs.get(key) ?? sharp(Buffer.from(svg), { density: (72 * width) / ownWidth }).resize(width).webp({ quality: 84 }).toBuffer();
  photographs.set(key, taken);
  return taken;
}
