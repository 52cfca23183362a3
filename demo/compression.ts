import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

/** Photographs and films are packed already. */
const PACKABLE = /^(text\/|application\/json|image\/(svg|x-icon)|font\/(ttf|otf))/;
/** Less than this travels in one packet anyway. */
const LEAST_BYTES = 1024;

type Body = string | Buffer;
type Packed = { body: Body; encoding?: string };

const PACKERS: Record<string, (body: Body, isFile: boolean) => Promise<Buffer>> = {
  br: (body, isFile) => promisify(brotliCompress)(body, { params: { [constants.BROTLI_PARAM_QUALITY]: isFile ? 9 : 4 } }),
  gzip: (body) => promisify(gzip)(body),
};

/** The files that were packed before, for as long as their bytes are kept. */
const packedFiles = new WeakMap<Buffer, Record<string, Promise<Buffer>>>();

/** The body in the smallest form that the asker reads, by its "Accept-Encoding". */
export async function packed(body: Body, type: string, accepted: string): Promise<Packed> {
  const offered = accepted.split(',').map((name) => name.trim());
  const encoding = Object.keys(PACKERS).find((name) => offered.includes(name));
  if (!encoding || !PACKABLE.test(type) || body.length < LEAST_BYTES) return { body };
  if (typeof body === 'string') return { body: await PACKERS[encoding](body, false), encoding };
  const forms = packedFiles.get(body) ?? {};
  packedFiles.set(body, forms);
  forms[encoding] ??= PACKERS[encoding](body, true);
  return { body: await forms[encoding], encoding };
}
