import { platform } from '../device';
import { eventSource, type Unsubscribe } from './eventSource';
import { expose, record } from './record';

type UpdateStatus = 'downloaded';

const statuses = eventSource<UpdateStatus>();
let available = false;

/** Google Play in-app updates. */
export const storeUpdate = expose('storeUpdate', {
  needsUpdate: async () => available,
  onStatus: (listener: (status: UpdateStatus) => void): Unsubscribe => statuses.subscribe(listener),

  /** "immediate" covers the app until the update is there. */
  async start(kind: 'immediate'): Promise<void> {
    record('storeUpdate', 'start', kind);
    statuses.send('downloaded');
  },

  async install(): Promise<void> {
    record('storeUpdate', 'install');
    available = false;
  },

  simulateAvailable: () => void (available = true),
});

async function updateInPlace(): Promise<void> {
  if (!(await storeUpdate.needsUpdate())) return;
  const installWhenHere = () => {
    const stop = storeUpdate.onStatus((status) => {
      if (status !== 'downloaded') return;
      stop();
      storeUpdate.install().catch(() => undefined);
    });
  };
  if (platform === 'android') installWhenHere();
  await storeUpdate.start('immediate');
}

/** Brings the newest version from the store, if there is one, over the open app. Nobody waits for it or hears of a failure. */
export async function checkPlaystoreUpdate(): Promise<true> {
  updateInPlace().catch(() => undefined);
  return true;
}
