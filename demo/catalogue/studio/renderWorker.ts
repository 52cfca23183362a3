import { parentPort } from 'node:worker_threads';
import { takePhoto } from './photo';
import type { Look } from './pieces';
import { png } from './png';
import { arranged, type View } from './poses';

export type PhotoRequest = { look: Look; view: View; side: number; swing?: number };

// Runs in a thread of its own and renders one photo after the other.
parentPort!.on('message', ({ look, view, side, swing }: PhotoRequest) => {
  const { solids, ground } = arranged(look, view, swing);
  parentPort!.postMessage(png(takePhoto(solids, side, ground)));
});
