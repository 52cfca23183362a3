import { crc32, deflateSync } from 'node:zlib';
import type { Photo } from './photo';

type Chunk = [type: string, data: Uint8Array];

function written([type, data]: Chunk): Buffer {
  const body = Buffer.concat([Buffer.from(type), data]);
  const [length, check] = [Buffer.alloc(4), Buffer.alloc(4)];
  length.writeUInt32BE(data.length);
  check.writeUInt32BE(crc32(body));
  return Buffer.concat([length, body, check]);
}

/** `bits` for each number of a pixel; `kind` 3 takes colours from a palette, 6 has red, green, blue and opacity. */
type PngHeader = { width: number; height: number; bits: number; kind: 3 | 6 };

/** A picture file. Each row of pixels begins with a 0. */
export function pngFile({ width, height, bits, kind }: PngHeader, rows: Uint8Array, level: number, palette: Chunk[] = []): Buffer {
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header.set([bits, kind], 8);
  const chunks: Chunk[] = [['IHDR', header], ...palette, ['IDAT', deflateSync(rows, { level })], ['IEND', Buffer.alloc(0)]];
  return Buffer.concat([Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'), ...chunks.map(written)]);
}

/** A photo as a file that every browser and picture library reads. */
export function png({ side, data }: Photo): Buffer {
  const rows = Buffer.alloc(side * (side * 4 + 1));
  for (let row = 0; row < side; row++) rows.set(data.subarray(row * side * 4, (row + 1) * side * 4), row * (side * 4 + 1) + 1);
  return pngFile({ width: side, height: side, bits: 8, kind: 6 }, rows, 1);
}
