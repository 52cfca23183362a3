import { BackHandler } from 'react-native';

export const backButton = {
  /** The newest listener is called first. If it returns true, the others aren't called. */
  on(listener: () => boolean): () => void {
    const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
    return () => subscription.remove();
  },
};
