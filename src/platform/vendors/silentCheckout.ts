import { AppState, Platform } from 'react-native';

const SILENCE_MS = 10_000;

/**
 * On Android a gateway's checkout lies over the app, and can go without a word: the app's icon takes the shopper past it,
 * and a failure to open is swallowed. So `onSilence` is called once the app has been in front for a while. Gives the way to stop.
 *
 * On iOS the checkout is a part of the app, which stays in front all the while: there this would end every longer payment.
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
