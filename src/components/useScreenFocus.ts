import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';
import { appInSight } from '@/utils/appInSight';

/** Whether a component's screen is the one on top. Always true outside the navigator. */
export function useScreenFocus(): boolean {
  const navigation = useContext(NavigationContext);

  const subscribe = (listener: () => void) => {
    const endings = [navigation?.addListener('focus', listener), navigation?.addListener('blur', listener), appInSight.subscribe(listener)];
    return () => endings.forEach((end) => end?.());
  };
  const isFocused = () => !navigation || (appInSight.get() && navigation.isFocused());

  return useSyncExternalStore(subscribe, isFocused, isFocused);
}

/**
 * Whether a component's screen is on top or directly below the top one. Screens further down may unload pictures and
 * films to save memory. They load them again one step before they become visible, so the shopper never sees a gap.
 */
export function useScreenNear(): boolean {
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);

  const subscribe = (listener: () => void) => navigation?.addListener('state', listener) ?? (() => undefined);
  const isNear = () => {
    if (!navigation || !route) return true;
    const { index, routes } = navigation.getState();
    const own = routes.findIndex(({ key }) => key === route.key);
    // A screen that is just being closed is no longer in the list.
    return own < 0 || index - own < 2;
  };

  return useSyncExternalStore(subscribe, isNear, isNear);
}
