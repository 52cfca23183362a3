import { parentPort } from 'node:worker_threads';
import { takePhoto } from './photo';
import type { Look } from './pieces';
import { png } from './png';
import { arranged, type View } from './poses';

export type Order = { look: Look; view: View; side: number; swing?: number };

// Runs in a thread of its own, one order after the other.
parentPort!.on('message', ({ look, view, side, swing }: Order) => {
  const { solids, ground } = arranged(look, view, swing);
  parentPort!.postMessage(png(takePhoto(solids, side, ground)));
});
