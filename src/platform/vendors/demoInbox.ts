import { AppState } from 'react-native';
import { fetchJson } from '../fetchJson';
import { eventSource, type Unsubscribe } from './eventSource';

// The demo shop's own page takes the part of the outside services. What it sends is kept in an inbox, from which their stand-ins fetch it.

export type InboxKind = 'campaign' | 'click' | 'tappedPush';
type Answer = { data?: Partial<Record<InboxKind, unknown>>[] } | null;

const PAUSE_MS = 3000;
const TIMEOUT_MS = 10_000;

const receivers = new Map<string, (event: unknown) => void>();
/** An entry for each listener of a stand-in. Real services have none here. */
const listening = new Set<object>();
let address: (() => Promise<string>) | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
let isFetching = false;

async function collect(url: Promise<string>): Promise<void> {
  const answer = (await fetchJson(await url, TIMEOUT_MS)) as Answer;
  for (const [kind, event] of answer?.data?.flatMap(Object.entries) ?? []) receivers.get(kind)?.(event);
}

/** Fetches the inbox again and again, but only while it is watched, a stand-in has a listener and the app is in front. */
async function poll(): Promise<void> {
  clearTimeout(timer);
  if (isFetching || !address || !listening.size || AppState.currentState === 'background') return;
  isFetching = true;
  await collect(address()).catch(() => undefined);
  isFetching = false;
  timer = setTimeout(poll, PAUSE_MS);
}

/** A stand-in's events of one kind, which the demo shop can send too. */
export function inboxSource<Event>(kind: InboxKind) {
  const source = eventSource<Event>();
  receivers.set(kind, (event) => source.send(event as Event));
  return {
    send: source.send,
    subscribe(listener: (event: Event) => void): Unsubscribe {
      const end = source.subscribe(listener);
      listening.add(end);
      if (listening.size === 1) poll();
      return () => {
        listening.delete(end);
        end();
      };
    },
  };
}

/** Only for an app whose backend is the demo shop. The address is read each time, as a sign-in changes it. */
export function watchDemoInbox(addressNow: () => Promise<string>): Unsubscribe {
  address = addressNow;
  const appState = AppState.addEventListener('change', poll);
  poll();
  return () => {
    address = undefined;
    appState.remove();
    clearTimeout(timer);
  };
}
