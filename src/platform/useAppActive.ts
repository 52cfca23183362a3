import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

function subscribe(listener: () => void) {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription?.remove();
}

// Undefined on a phone that hasn't told yet, as it starts in front.
const isActive = () => (AppState.currentState ?? 'active') === 'active';

/** Whether the app is in front, and not in the background or behind another browser tab. */
export const useAppActive = (): boolean => useSyncExternalStore(subscribe, isActive, isActive);
