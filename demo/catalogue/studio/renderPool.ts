import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { Worker } from 'node:worker_threads';
import type { PhotoRequest } from './renderWorker';

/** One processor stays free for the shop itself. */
const MOST = Math.min(6, Math.max(1, availableParallelism() - 1));

type RenderWorker = { worker: Worker; waiting: ((photo: Uint8Array) => void)[] };
const workers: RenderWorker[] = [];

function startWorker(): RenderWorker {
  const files = [require.resolve('tsx/cjs'), join(__dirname, 'renderWorker.ts')];
  const start = files.map((file) => `require(${JSON.stringify(file)});`).join('');
  const renderer: RenderWorker = { worker: new Worker(start, { eval: true }), waiting: [] };
  renderer.worker.on('message', (photo: Uint8Array) => {
    renderer.waiting.shift()?.(photo);
    // An idle worker must not keep the process from ending.
    if (!renderer.waiting.length) renderer.worker.unref();
  });
  workers.push(renderer);
  return renderer;
}

/** Renders a photo as a PNG, in the worker with the shortest queue. */
export function renderPhoto(wanted: PhotoRequest): Promise<Uint8Array> {
  const [free] = [...workers].sort((a, b) => a.waiting.length - b.waiting.length);
  const isBusy = !free || free.waiting.length > 0;
  const renderer = isBusy && workers.length < MOST ? startWorker() : free;
  return new Promise((resolve) => {
    renderer.waiting.push(resolve);
    renderer.worker.ref();
    renderer.worker.postMessage(wanted);
  });
}
