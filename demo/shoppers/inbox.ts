import type { InboxKind } from '../../src/platform/vendors/demoInbox';

/** An event in the form in which its outside service would bring it. */
export type InboxEntry = Partial<Record<InboxKind, object>>;

const MOST_VISITORS = 200;

/** What waits for each visitor whose app has looked. A signed-in visitor goes by her account's id. */
const inboxes = new Map<string, { entries: InboxEntry[]; lookedAt: number }>();

/** Each entry is handed out once. */
export function collect(visitor: string, now = Date.now()): InboxEntry[] {
  const entries = inboxes.get(visitor)?.entries ?? [];
  inboxes.set(visitor, { entries: [], lookedAt: now });
  if (inboxes.size > MOST_VISITORS) inboxes.delete(visitors().at(-1)?.id ?? '');
  return entries;
}

export function send(visitor: string, entry: InboxEntry, now = Date.now()): void {
  const { entries = [], lookedAt = now } = inboxes.get(visitor) ?? {};
  inboxes.set(visitor, { entries: [...entries, entry], lookedAt });
}

/** The one who looked last comes first. */
export const visitors = () => [...inboxes].map(([id, inbox]) => ({ id, ...inbox })).sort((a, b) => b.lookedAt - a.lookedAt);
