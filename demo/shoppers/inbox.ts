import type { InboxKind } from '../../src/platform/vendors/demoInbox';

/** An event in the same form as from the outside service. */
export type InboxEntry = Partial<Record<InboxKind, object>>;

const MOST_VISITORS = 200;

/** Events that wait for each visitor whose app has asked for them. A signed-in visitor is identified by her account's id. */
const inboxes = new Map<string, { entries: InboxEntry[]; checkedAt: number }>();

/** Returns the visitor's events and removes them. */
export function collect(visitor: string, now = Date.now()): InboxEntry[] {
  const entries = inboxes.get(visitor)?.entries ?? [];
  inboxes.set(visitor, { entries: [], checkedAt: now });
  if (inboxes.size > MOST_VISITORS) inboxes.delete(visitors().at(-1)?.id ?? '');
  return entries;
}

export function send(visitor: string, entry: InboxEntry, now = Date.now()): void {
  const { entries = [], checkedAt = now } = inboxes.get(visitor) ?? {};
  inboxes.set(visitor, { entries: [...entries, entry], checkedAt });
}

/** Those whose app has asked last come first. */
export const visitors = () => [...inboxes].map(([id, inbox]) => ({ id, ...inbox })).sort((a, b) => b.checkedAt - a.checkedAt);
