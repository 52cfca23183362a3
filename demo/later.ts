type Task = { at: number; run: () => void };

const planned = new Set<Task>();

const start = (task: Task) => setTimeout(() => planned.delete(task) && task.run(), Math.max(task.at - Date.now(), 0)).unref();

/** Runs something after a while, unless the shop is closed first. */
export function later(ms: number, run: () => void): void {
  const task = { at: Date.now() + ms, run };
  planned.add(task);
  start(task);
}

/** A test that ends the app clears all timers of the process. This starts the shop's again. */
export const resumeTimers = () => planned.forEach(start);
