import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

function subscribe(listener: () => void) {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription?.remove();
}

// Right after the start the state can still be unknown. The app is in front then.
const isActive = () => (AppState.currentState ?? 'active') === 'active';

/** Whether the app is in front, and not in the background or behind another browser tab. */
export const useAppActive = (): boolean => useSyncExternalStore(subscribe, isActive, isActive);
