import { isTablet } from '@/platform/device';
import { responsiveWidth } from '@/utils/sizing';

const GAP = responsiveWidth(2.5);

/** The card's width for the width available to it. Tablets show two cards where a phone shows one. */
export const cardWidth = (available: number): number => (isTablet ? Math.trunc(available / 2) - 3 : Math.trunc(available) - GAP);

type Place = { page?: string; sectionIndex?: number | null; index?: number };

/** The card's test id, made of what is known about its position on the page. */
export const cardTestId = ({ page, sectionIndex, index }: Place): string =>
  [page, sectionIndex, index, 'product_card'].filter((part) => part !== undefined && part !== null).join('_');
