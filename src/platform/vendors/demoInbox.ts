import { AppState } from 'react-native';
import { fetchJson } from '../fetchJson';
import { eventSource, type Unsubscribe } from './eventSource';

// The demo shop's own page plays the outside services: what it sends waits in an inbox, where their stand-ins fetch it.

export type InboxKind = 'campaign' | 'click' | 'tappedPush';
type Answer = { data?: Partial<Record<InboxKind, unknown>>[] } | null;

const PAUSE_MS = 3000;
const PATIENCE_MS = 10_000;

const receivers = new Map<string, (event: unknown) => void>();
/** One for each listener of a stand-in. A real service has none here. */
const listening = new Set<object>();
let address: (() => Promise<string>) | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
let isAsking = false;

async function collect(url: Promise<string>): Promise<void> {
  const answer = (await fetchJson(await url, PATIENCE_MS)) as Answer;
  for (const [kind, event] of answer?.data?.flatMap(Object.entries) ?? []) receivers.get(kind)?.(event);
}

/** Goes on only while it is watched, a stand-in is listened to and the app is in front. */
async function look(): Promise<void> {
  clearTimeout(timer);
  if (isAsking || !address || !listening.size || AppState.currentState === 'background') return;
  isAsking = true;
  await collect(address()).catch(() => undefined);
  isAsking = false;
  timer = setTimeout(look, PAUSE_MS);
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
      if (listening.size === 1) look();
      return () => {
        listening.delete(end);
        end();
      };
    },
  };
}

/** Only for an app whose backend is the demo shop. The address is asked for each time: a sign-in changes it. */
export function watchDemoInbox(addressNow: () => Promise<string>): Unsubscribe {
  address = addressNow;
  const appState = AppState.addEventListener('change', look);
  look();
  return () => {
    address = undefined;
    appState.remove();
    clearTimeout(timer);
  };
}
