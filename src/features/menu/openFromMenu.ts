import { createContext, use } from 'react';
import { openTarget, routeOf } from '@/navigation/openTarget';
import type { DrawerMenuItem } from './tree';

/** Told when a row has opened its screen. That may be the very screen under the menu, whose focus then never changes. */
export const MenuLeaving = createContext(() => {});

export function useOpenFromMenu() {
  const onLeave = use(MenuLeaving);
  return (target: DrawerMenuItem['navigation']) => {
    if (!routeOf(target)) return;
    openTarget(target);
    onLeave();
  };
}
