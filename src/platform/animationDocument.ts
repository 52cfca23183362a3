import { fetchJson } from './fetchJson';

/** A parsed Lottie document. */
export type AnimationDocument = {
  v: string;
  /** Frames a second, the first frame and the one after the last. */
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  assets: unknown[];
  layers: unknown[];
};

/** Built-in documents come as loaders, so that the app starts without them. */
export type AnimationSource = AnimationDocument | (() => Promise<AnimationDocument>);

/** Downloaded documents are what a server sent: one that can't be played is not shown. */
export const isPlayable = (document: AnimationDocument) =>
  Array.isArray(document?.layers) && document.fr > 0 && document.op > document.ip && document.w > 0 && document.h > 0;

/** A document from the web; rejects when there is none that can be played. */
export async function downloadAnimation(address: string): Promise<AnimationDocument> {
  const document = await fetchJson<AnimationDocument>(address);
  if (!isPlayable(document)) throw new Error('Not an animation');
  return document;
}
