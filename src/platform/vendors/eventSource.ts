export type Unsubscribe = () => void;

/** One kind of event of a service. Events that come before there is a listener are kept for the first one, such as the tap that opened the app. */
export function eventSource<Event>() {
  const listeners = new Set<(event: Event) => void>();
  let waiting: Event[] = [];
  return {
    subscribe(listener: (event: Event) => void): Unsubscribe {
      listeners.add(listener);
      const early = waiting;
      waiting = [];
      early.forEach((event) => listener(event));
      return () => void listeners.delete(listener);
    },
    send(event: Event): void {
      if (listeners.size) [...listeners].forEach((listener) => listener(event));
      else waiting.push(event);
    },
  };
}
