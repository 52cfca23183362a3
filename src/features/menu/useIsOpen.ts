import { useAppSelector } from '@/store';
import { getExpanded, isBranch, pathOf, type DrawerMenuItem } from './tree';

/** Whether a node is open. Only the rows for which this changes rerender. */
export const useIsOpen = (item: DrawerMenuItem): boolean =>
  useAppSelector(({ settings }) => isBranch(item) && getExpanded(settings.currentDrawerId ?? '', pathOf(item)));
