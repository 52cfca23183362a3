/*
 * Listens through the browser's own speech recognition and passes its events to the
 * `SpeechListener`. Each call of `listen` has its own recogniser and one abort signal, which
 * removes all its handlers at once, so `onEnd` is called at most once.
 */
import type * as Phone from './speech';
import { failureOf } from './speechEvents';

type Recognition = Pick<EventTarget, 'addEventListener'> & { lang: string; start(): void; abort(): void };
type Heard = Event & { results: ArrayLike<ArrayLike<{ transcript: string }>> };

const scope = globalThis as { SpeechRecognition?: new () => Recognition; webkitSpeechRecognition?: new () => Recognition };

export const speech: typeof Phone.speech = {
  permissions: null,

  /** A browser asks for permission when it begins to listen. */
  allow: async () => true,

  listen(locale, listener) {
    const Recogniser = scope.SpeechRecognition ?? scope.webkitSpeechRecognition;
    if (!Recogniser) {
      listener.onEnd('missing');
      return () => {};
    }
    const recognition = new Recogniser();
    const listening = new AbortController();
    const on = (name: string, handle: (event: Event) => void) => recognition.addEventListener(name, handle, { signal: listening.signal });
    const end = (error: string) => {
      listening.abort();
      listener.onEnd(failureOf(error));
    };
    // Only the first result is read; its entries are alternative texts for the same words.
    on('result', (event) => listener.onResults(Array.from((event as Heard).results[0] ?? [], ({ transcript }) => transcript)));
    // Browsers report no volume, only whether somebody speaks.
    on('speechstart', () => listener.onVolume(1));
    on('speechend', () => listener.onVolume(0));
    on('error', (event) => end((event as Event & { error: string }).error));
    // An "end" also follows an error, but by then the handlers are gone. After a normal session it
    // reports "unheard", even if results came.
    on('end', () => end('no-speech'));
    recognition.lang = locale;
    recognition.start();
    return () => {
      // Handlers go first, so that the events of `abort` don't reach the listener.
      listening.abort();
      recognition.abort();
    };
  },
};
