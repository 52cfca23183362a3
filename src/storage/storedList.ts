import { fetchToken } from '@/api/identity';
import { keyValue } from '@/platform/keyValue';
import { parseJson } from '@/utils/json';
import { takeTurns } from './turns';

const MOST_ASKED = 3;

/** The entries of a list stored as {items}; nonsense counts as an empty one. */
export function itemsIn(text: string | null): unknown[] {
  const stored = parseJson<{ items?: unknown }>(text);
  return Array.isArray(stored?.items) ? stored.items : [];
}

/** A list on the device, stored as {items} and mirrored in the shared state by `publish`. */
export function storedList<Entry extends object>(key: string, publish: (entries: Entry[]) => void) {
  const inTurn = takeTurns<'change'>();
  /** What a full device refused to keep; it holds for this launch. */
  let unsaved: Entry[] | null = null;

  /** A device that gives nothing rejects, so that nothing is written over. */
  async function read(): Promise<Entry[]> {
    if (unsaved) return unsaved;
    return itemsIn(await keyValue.read(key)).filter((entry): entry is Entry => !!entry && typeof entry === 'object');
  }

  async function apply(change: (entries: Entry[]) => Entry[]): Promise<Entry[]> {
    const before = await read();
    const entries = change(before);
    if (entries === before) return before;
    unsaved = entries;
    try {
      await keyValue.set(key, JSON.stringify({ items: entries }));
      unsaved = null;
    } catch {
      // The next change tries again with the whole list.
    }
    publish(entries);
    return entries;
  }

  const contents = (): Promise<Entry[]> => read().catch(() => []);

  /** Changes run one after the other, so each sees what the last one left. Returning the list given changes nothing. */
  const change = (rule: (entries: Entry[]) => Entry[]): Promise<Entry[]> => inTurn('change', () => apply(rule));

  /**
   * Takes over the server's list. `ask` gives null to leave everything as it is. When the shopper changed the list
   * meanwhile the answer is out of date and is asked for again; after a sign-in or sign-out it is somebody else's.
   */
  async function refresh(ask: (entries: Entry[]) => Promise<Entry[] | null>): Promise<boolean> {
    const token = await fetchToken();
    for (let asked = 0; asked < MOST_ASKED; asked++) {
      const before = await read();
      const fresh = await ask(before);
      if (!fresh || token !== (await fetchToken())) return false;
      const text = JSON.stringify(before);
      const after = await change((now) => (JSON.stringify(now) === text ? fresh : now));
      if (after === fresh) return true;
    }
    return false;
  }

  return { contents, change, refresh };
}
