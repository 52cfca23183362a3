import { AppState, Platform } from 'react-native';

const SILENCE_MS = 10_000;

/**
 * On Android a gateway's checkout covers the app, but can disappear without reporting anything: if the shopper taps the app's
 * icon, or if it failed to open. So `onSilence` is called once the app has been in front for a while. Returns the function
 * that stops watching.
 *
 * Does nothing on iOS. There the app stays in front during the checkout, so that this would end every longer payment.
 */
export function watchForSilence(onSilence: () => void): () => void {
  if (Platform.OS !== 'android') return () => {};
  let timer: ReturnType<typeof setTimeout> | undefined;
  const follow = (state: string) => {
    clearTimeout(timer);
    if (state !== 'background') timer = setTimeout(onSilence, SILENCE_MS);
  };
  const subscription = AppState.addEventListener('change', follow);
  follow(AppState.currentState);
  return () => {
    clearTimeout(timer);
    subscription.remove();
  };
}
