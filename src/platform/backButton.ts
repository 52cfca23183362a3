import { BackHandler } from 'react-native';

export const backButton = {
  /** The newest listener is asked first; one that returns true has dealt with the request. */
  on(listener: () => boolean): () => void {
    const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
    return () => subscription.remove();
  },
};
