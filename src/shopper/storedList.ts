import { sameLogin } from '@/api/identity';
import { keyValue } from '@/platform/keyValue';
import type { Id } from '@/records';
import { parseJson } from '@/utils/json';
import { takeTurns } from './turns';

const MOST_ASKED = 3;
/** A guest's lists are never compared with the server's, so nothing else would end this one. */
const MOST_REMOVED = 100;

/** A list, and what was taken out of it while the server may still hold it. */
export type Kept<Entry> = { items: Entry[]; removed: Entry[] };

/** The entries of a list stored as {items}; nonsense counts as an empty one. */
export function itemsIn(text: string | null): unknown[] {
  const stored = parseJson<{ items?: unknown }>(text);
  return Array.isArray(stored?.items) ? stored.items : [];
}

const records = <Entry>(list: unknown): Entry[] => (Array.isArray(list) ? list.filter((entry) => !!entry && typeof entry === 'object') : []);

/** A list on the device of which the server has a copy; `publish` mirrors it in the shared state. */
export function storedList<Entry extends { id: Id }>(key: string, publish: (entries: Entry[]) => void) {
  const inTurn = takeTurns<'device'>();
  const inProductsTurn = takeTurns<Id>();
  const sending = new Map<Promise<void>, Id>();
  /** What a full device refused to keep; it holds for this launch. */
  let unsaved: Kept<Entry> | null = null;
  let changes = 0;

  /** A device that gives nothing rejects, so that nothing is written over. */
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

  /** Changes run one after the other, so each sees what the last one left. Returning what was given changes nothing. */
  const change = (rule: (kept: Kept<Entry>) => Kept<Entry>): Promise<Kept<Entry>> =>
    inTurn('device', async () => {
      const before = await read();
      const after = rule(before);
      return after === before ? before : write(after);
    });

  const current = (): Promise<Kept<Entry>> => inTurn('device', read);

  const contents = (): Promise<Entry[]> => current().then(({ items }) => items, () => []);

  /** The list as the device keeps it, also in the shared state: another tab of the browser may have changed it. */
  const reread = (): Promise<Entry[]> =>
    inTurn('device', async () => {
      const { items } = await read();
      publish(items);
      return items;
    }).catch(() => []);

  /** Forgets the list on this device alone, also one that can't be read. */
  const clear = (): Promise<unknown> => inTurn('device', () => write({ items: [], removed: [] }));

  /** Tells the server something about a product, after what was told about it before. Never rejects. */
  function send(productId: Id, request: () => Promise<void>): Promise<void> {
    const done: Promise<void> = inProductsTurn(productId, request)
      .catch(() => undefined)
      .then(() => void sending.delete(done));
    sending.set(done, productId);
    return done;
  }

  /** Resolves when what is on its way to the server, about one product or about any, was answered or has failed. */
  async function sent(productId?: Id): Promise<void> {
    // A change that still waits for its turn has sent nothing yet.
    await inTurn('device', () => undefined);
    await Promise.all([...sending].filter(([, id]) => productId === undefined || id === productId).map(([done]) => done));
  }

  /**
   * Takes over what `ask` makes of the server's list; null leaves everything as it is. When the shopper changed the
   * list meanwhile the answer is out of date and is asked for again; after a sign-in or sign-out it is somebody else's.
   */
  async function refresh(ask: (kept: Kept<Entry>) => Promise<Kept<Entry> | null>, returnOnly = false): Promise<Kept<Entry> | null> {
    const isSameLogin = sameLogin();
    for (let asked = 0; asked < MOST_ASKED; asked++) {
      await sent();
      const [before, changesBefore] = await inTurn('device', async () => [await read(), changes] as const);
      const fresh = await ask(before);
      if (!fresh || !isSameLogin()) return null;
      const taken = await inTurn('device', () => (changes !== changesBefore ? null : returnOnly ? fresh : write(fresh)));
      if (taken) return taken;
    }
    return null;
  }

  return { contents, current, reread, change, clear, send, sent, refresh };
}
