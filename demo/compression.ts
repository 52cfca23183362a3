import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

/** The types that are worth compressing. Photos and films are compressed already. */
const COMPRESSIBLE = /^(text\/|application\/json|image\/(svg|x-icon)|font\/(ttf|otf))/;
/** A smaller body fits into one network packet anyway. */
const LEAST_BYTES = 1024;

type Body = string | Buffer;
type Compressed = { body: Body; encoding?: string };

const COMPRESSORS: Record<string, (body: Body, isFile: boolean) => Promise<Buffer>> = {
  br: (body, isFile) => promisify(brotliCompress)(body, { params: { [constants.BROTLI_PARAM_QUALITY]: isFile ? 9 : 4 } }),
  gzip: (body) => promisify(gzip)(body),
};

/** Compressed files, cached for as long as the original is in memory. */
const compressedFiles = new WeakMap<Buffer, Record<string, Promise<Buffer>>>();

/** Compresses the body in the best way that the client's "Accept-Encoding" allows. */
export async function compressed(body: Body, type: string, accepted: string): Promise<Compressed> {
  const offered = accepted.split(',').map((name) => name.trim());
  const encoding = Object.keys(COMPRESSORS).find((name) => offered.includes(name));
  if (!encoding || !COMPRESSIBLE.test(type) || body.length < LEAST_BYTES) return { body };
  if (typeof body === 'string') return { body: await COMPRESSORS[encoding](body, false), encoding };
  const forms = compressedFiles.get(body) ?? {};
  compressedFiles.set(body, forms);
  forms[encoding] ??= COMPRESSORS[encoding](body, true);
  return { body: await forms[encoding], encoding };
}
