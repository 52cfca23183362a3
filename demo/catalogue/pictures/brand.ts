import { stone, wordmark as name } from '../../../src/icons/brand';

/** The brand's name and the stone that ends it, centred on `x`. `size` is the height of the capitals. */
export function wordmark(x: number, y: number, size: number, colour: string): string {
  const width = size * 3.65;
  const reach = size * 0.14;
  const left = x - width / 2 - size * 0.18;
  return name({ left, top: y - size, width, height: size }, size * 0.09, colour) + stone([left + width + size * 0.23, y - reach], reach, colour);
}
