import { isTablet } from '@/platform/device';
import { responsiveWidth } from '@/utils/sizing';

const GAP = responsiveWidth(2.5);

/** How wide a card is in the width that its owner allots. Tablets put two cards where a phone has one. */
export const cardWidth = (allotted: number): number => (isTablet ? Math.trunc(allotted / 2) - 3 : Math.trunc(allotted) - GAP);

type Place = { page?: string; sectionIndex?: number | null; index?: number };

/** Where in the page a card stands, as far as its owner says. */
export const cardTestId = ({ page, sectionIndex, index }: Place): string =>
  [page, sectionIndex, index, 'product_card'].filter((part) => part !== undefined && part !== null).join('_');
