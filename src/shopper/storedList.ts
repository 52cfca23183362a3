import { sameLogin } from '@/api/identity';
import { keyValue } from '@/platform/keyValue';
import type { Id } from '@/records';
import { parseJson } from '@/utils/json';
import { queuesByKey } from './queues';

const MOST_TRIES = 3;
/** Limits the list of removed entries, which for a guest would grow forever: hers is never compared with the server's. */
const MOST_REMOVED = 100;

/** A list, and its removed entries that the server may still have. */
export type Kept<Entry> = { items: Entry[]; removed: Entry[] };

/** The entries of a list stored as {items}. Invalid data counts as an empty list. */
export function itemsIn(text: string | null): unknown[] {
  const stored = parseJson<{ items?: unknown }>(text);
  return Array.isArray(stored?.items) ? stored.items : [];
}

const records = <Entry>(list: unknown): Entry[] => (Array.isArray(list) ? list.filter((entry) => !!entry && typeof entry === 'object') : []);

/** A list that is stored on the device and copied to the server. `publish` puts it into the shared state. */
export function storedList<Entry extends { id: Id }>(key: string, publish: (entries: Entry[]) => void) {
  const enqueue = queuesByKey<'device'>();
  const enqueueForProduct = queuesByKey<Id>();
  const sending = new Map<Promise<void>, Id>();
  /** The list that a full device couldn't store. It is used until the app ends. */
  let unsaved: Kept<Entry> | null = null;
  let changes = 0;

  /** Rejects when the device can't read the list, so that it isn't overwritten. */
  async function read(): Promise<Kept<Entry>> {
    if (unsaved) return unsaved;
    const stored = parseJson<Partial<Kept<unknown>>>(await keyValue.read(key));
    return { items: records(stored?.items), removed: records(stored?.removed) };
  }

  async function write(kept: Kept<Entry>): Promise<Kept<Entry>> {
    const { items, removed } = kept;
    changes++;
    unsaved = kept;
    try {
      await keyValue.set(key, JSON.stringify(removed.length ? { items, removed: removed.slice(-MOST_REMOVED) } : { items }));
      unsaved = null;
    } catch {
      // The next change tries again with the whole list.
    }
    publish(items);
    return kept;
  }

  /** Changes run one after another, so each gets the result of the last. A rule that returns its argument changes nothing. */
  const change = (rule: (kept: Kept<Entry>) => Kept<Entry>): Promise<Kept<Entry>> =>
    enqueue('device', async () => {
      const before = await read();
      const after = rule(before);
      return after === before ? before : write(after);
    });

  const current = (): Promise<Kept<Entry>> => enqueue('device', read);

  const contents = (): Promise<Entry[]> =>
    current().then(
      ({ items }) => items,
      () => [],
    );

  /** Reads the list again and updates the shared state, as another tab of the browser may have changed the list. */
  const reread = (): Promise<Entry[]> =>
    enqueue('device', async () => {
      const { items } = await read();
      publish(items);
      return items;
    }).catch(() => []);

  /** Empties the list on this device only, even if it can't be read. */
  const clear = (): Promise<unknown> => enqueue('device', () => write({ items: [], removed: [] }));

  /** Sends a request about a product, after all earlier ones about it. Never rejects. */
  function send(productId: Id, request: () => Promise<void>): Promise<void> {
    const done: Promise<void> = enqueueForProduct(productId, request)
      .catch(() => undefined)
      .then(() => void sending.delete(done));
    sending.set(done, productId);
    return done;
  }

  /** Resolves when all requests so far, or those about one product, were answered or have failed. */
  async function sent(productId?: Id): Promise<void> {
    // First let waiting changes run, as they haven't sent their requests yet.
    await enqueue('device', () => undefined);
    await Promise.all([...sending].filter(([, id]) => productId === undefined || id === productId).map(([done]) => done));
  }

  /**
   * Replaces the list by the one that `load` gets from the server; null changes nothing. If the shopper has changed the
   * list meanwhile, also on another tab of the browser, it is loaded again. If somebody has signed in or out meanwhile, the answer is dropped.
   */
  async function refresh(load: (kept: Kept<Entry>) => Promise<Kept<Entry> | null>, returnOnly = false): Promise<Kept<Entry> | null> {
    const isSameLogin = sameLogin();
    for (let tries = 0; tries < MOST_TRIES; tries++) {
      await sent();
      const [before, changesBefore] = await enqueue('device', async () => [await read(), changes] as const);
      const fresh = await load(before);
      if (!fresh || !isSameLogin()) return null;
      const taken = await enqueue('device', async () => {
        const isUnchanged = changes === changesBefore && JSON.stringify(await read()) === JSON.stringify(before);
        return !isUnchanged ? null : returnOnly ? fresh : write(fresh);
      });
      if (taken) return taken;
    }
    return null;
  }

  return { contents, current, reread, change, clear, send, sent, refresh };
}
