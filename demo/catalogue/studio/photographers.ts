import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { Worker } from 'node:worker_threads';
import type { Order } from './photographer';

/** One processor stays free for the shop itself. */
const MOST = Math.min(6, Math.max(1, availableParallelism() - 1));

type Photographer = { worker: Worker; waiting: ((photo: Uint8Array) => void)[] };
const photographers: Photographer[] = [];

function hire(): Photographer {
  const files = [require.resolve('tsx/cjs'), join(__dirname, 'photographer.ts')];
  const start = files.map((file) => `require(${JSON.stringify(file)});`).join('');
  const photographer: Photographer = { worker: new Worker(start, { eval: true }), waiting: [] };
  photographer.worker.on('message', (photo: Uint8Array) => {
    photographer.waiting.shift()?.(photo);
    // The shop may close while they have nothing to do.
    if (!photographer.waiting.length) photographer.worker.unref();
  });
  photographers.push(photographer);
  return photographer;
}

/** Has a photo taken, as a PNG, by whoever has the least to do. It takes a moment. */
export function order(wanted: Order): Promise<Uint8Array> {
  const [free] = [...photographers].sort((a, b) => a.waiting.length - b.waiting.length);
  const isBusy = !free || free.waiting.length > 0;
  const photographer = isBusy && photographers.length < MOST ? hire() : free;
  return new Promise((resolve) => {
    photographer.waiting.push(resolve);
    photographer.worker.ref();
    photographer.worker.postMessage(wanted);
  });
}
