import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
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

/**
 * Whether the shopper sees the screen around a component or would see it by going back once. What a far screen lets go
 * is there again before it comes into view: neither the slide to the next screen nor the way back shows a gap.
 */
export function useScreenNear(): boolean {
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);

  const subscribe = (listener: () => void) => navigation?.addListener('state', listener) ?? (() => undefined);
  const isNear = () => {
    if (!navigation || !route) return true;
    const { index, routes } = navigation.getState();
    const own = routes.findIndex(({ key }) => key === route.key);
    // One that is leaving is no longer on the list.
    return own < 0 || index - own < 2;
  };

  return useSyncExternalStore(subscribe, isNear, isNear);
}
