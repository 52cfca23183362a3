import type { Release, tabs as phoneTabs } from './tabs';

/** Old browsers have no locks, and neither has a page without https. There the tabs don't know of each other. */
const locks = (): LockManager | undefined => navigator.locks;

export const tabs: typeof phoneTabs = {
  takeTurn: async (name, work) => {
    const manager = locks();
    return manager ? manager.request(name, work) : work();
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

  restart(where) {
    if (where === 'home') window.history.replaceState(window.history.state, '', '/');
    window.location.reload();
  },
};
