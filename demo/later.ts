type Deed = { at: number; run: () => void };

const planned = new Set<Deed>();

const start = (deed: Deed) => setTimeout(() => planned.delete(deed) && deed.run(), Math.max(deed.at - Date.now(), 0)).unref();

/** What the shop does by itself after a while, unless it is closed first. */
export function later(ms: number, run: () => void): void {
  const deed = { at: Date.now() + ms, run };
  planned.add(deed);
  start(deed);
}

/** A test that ends the app clears all timers of the process. This starts the shop's again. */
export const resumeTimers = () => planned.forEach(start);
