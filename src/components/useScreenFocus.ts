import { NavigationContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';

/** Whether the screen around a component is the one the shopper sees. True outside of the navigator. */
export function useScreenFocus(): boolean {
  const navigation = useContext(NavigationContext);

  const subscribe = (listener: () => void) => {
    const endings = [navigation?.addListener('focus', listener), navigation?.addListener('blur', listener)];
    return () => endings.forEach((end) => end?.());
  };
  const isFocused = () => navigation?.isFocused() ?? true;

  return useSyncExternalStore(subscribe, isFocused, isFocused);
}
