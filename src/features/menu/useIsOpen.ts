import { useAppSelector } from '@/store';
import { getExpanded, isBranch, pathOf, type DrawerMenuItem } from './tree';

/** Only the rows that open or close are drawn again. */
export const useIsOpen = (item: DrawerMenuItem): boolean =>
  useAppSelector(({ settings }) => isBranch(item) && getExpanded(settings.currentDrawerId ?? '', pathOf(item)));
