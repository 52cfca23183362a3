import { createContext, use } from 'react';
import { openTarget, routeOf } from '@/navigation/openTarget';
import type { DrawerMenuItem } from './tree';

/** Called when a row has opened its screen. The focus doesn't tell: it stays the same if that screen is already below the menu. */
export const MenuLeaving = createContext(() => {});

export function useOpenFromMenu() {
  const onLeave = use(MenuLeaving);
  return (target: DrawerMenuItem['navigation']) => {
    if (!routeOf(target)) return;
    openTarget(target);
    onLeave();
  };
}
