import type { Release, tabs as phoneTabs } from './tabs';

/** Old browsers have no locks, and neither has a page without https. There the tabs don't know of each other. */
const locks = (): LockManager | undefined => navigator.locks;

/** A turn takes milliseconds. Whoever keeps it longer is hanging: browsers suspend tabs that nobody looks at. */
const LONGEST_TURN_MS = 3000;

export const tabs: typeof phoneTabs = {
  async takeTurn(name, work) {
    const manager = locks();
    if (!manager) return work();
    const waiting = new AbortController();
    const timer = setTimeout(() => waiting.abort(), LONGEST_TURN_MS);
    let hasBegun = false;
    const begin = () => {
      hasBegun = true;
      return work();
    };
    try {
      return await manager.request(name, { signal: waiting.signal }, begin);
    } catch (error) {
      if (hasBegun) throw error;
      return work();
    } finally {
      clearTimeout(timer);
    }
  },

  reserve: (name) =>
    new Promise<Release | undefined>((answer) => {
      const manager = locks();
      if (!manager) return answer(async () => undefined);
      const hold = async (lock: Lock | null) => {
        if (!lock) return answer(undefined);
        await new Promise<void>((end) =>
          answer(async () => {
            end();
            await over;
          }),
        );
      };
      const over: Promise<unknown> = manager.request(name, { ifAvailable: true }, hold);
      over.catch(() => answer(async () => undefined));
    }),

  follow(onChange) {
    const stop = new AbortController();
    const { signal } = stop;
    window.addEventListener('storage', onChange, { signal });
    // A tab that the browser had suspended may have missed the change.
    window.addEventListener('pageshow', onChange, { signal });
    document.addEventListener('visibilitychange', () => document.hidden || onChange(), { signal });
    return () => stop.abort();
  },

  isInFront: () => !document.hidden,

  restart: () => window.location.reload(),

  watchStored: (listener) => addEventListener('storage', ({ key, newValue }) => key && listener(key, newValue)),
};
