import { fetchJson } from './fetchJson';

/** A parsed Lottie document. */
export type AnimationDocument = {
  v: string;
  /** `fr`: frames per second. `ip`: the first frame. `op`: the one after the last. */
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  assets: unknown[];
  layers: unknown[];
};

/** For a built-in document this is a function that loads it, so that the app starts without it. */
export type AnimationSource = AnimationDocument | (() => Promise<AnimationDocument>);

/** Whether a document can be played. What a server sends may be anything. */
export const isPlayable = (document: AnimationDocument) =>
  Array.isArray(document?.layers) && document.fr > 0 && document.op > document.ip && document.w > 0 && document.h > 0;

/** Downloads a document. Rejects if there is none that can be played. */
export async function downloadAnimation(address: string): Promise<AnimationDocument> {
  const document = await fetchJson<AnimationDocument>(address);
  if (!isPlayable(document)) throw new Error('Not an animation');
  return document;
}
