import { ExpoSpeechRecognitionModule as recogniser } from 'expo-speech-recognition';
import { platform } from './device';
import { failureOf, type SpeechFailure, type SpeechListener } from './speechEvents';

/** The device's speech recogniser. There is one for the whole app. */
export const speech = {
  /** What the shopper must allow in the app's settings after a refusal; null where the app has no settings. */
  permissions: (platform === 'ios' ? 'microphone and speech recognition permissions' : 'microphone permission') as string | null,

  /** Asks only for what isn't allowed yet. */
  allow: async (): Promise<boolean> => (await recogniser.getPermissionsAsync()).granted || (await recogniser.requestPermissionsAsync()).granted,

  /** Listens until the shopper has finished speaking. Returns the function that stops it and the calls to `listener`. */
  listen(locale: string, listener: SpeechListener): () => void {
    // Checked only on Android, which has no clear error for a missing speech service. On iOS the result is about the device's language, not `locale`.
    if (platform === 'android' && !recogniser.isRecognitionAvailable()) {
      listener.onEnd('missing');
      return () => {};
    }
    // The "end" event of the session before may still come.
    let hasStarted = false;
    let isOver = false;
    const finish = () => {
      isOver = true;
      subscriptions.forEach((subscription) => subscription.remove());
    };
    const end = (failure: SpeechFailure) => {
      finish();
      listener.onEnd(failure);
    };
    const subscriptions = [
      recogniser.addListener('start', () => void (hasStarted = true)),
      recogniser.addListener('result', ({ isFinal, results }) => isFinal && listener.onResults(results.map(({ transcript }) => transcript))),
      recogniser.addListener('volumechange', ({ value }) => listener.onVolume(value)),
      recogniser.addListener('error', ({ error }) => error !== 'aborted' && end(failureOf(error))),
      recogniser.addListener('end', () => hasStarted && end('unheard')),
    ];
    try {
      recogniser.start({ lang: locale, iosTaskHint: 'search', volumeChangeEventOptions: { enabled: true, intervalMillis: 200 } });
    } catch {
      end('unheard');
    }
    return () => {
      if (isOver) return;
      finish();
      recogniser.abort();
    };
  },
};
