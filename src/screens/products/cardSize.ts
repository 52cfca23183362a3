import { isTablet } from '@/platform/device';
import { responsiveWidth } from '@/utils/sizing';

const GAP = responsiveWidth(2.5);

/** How wide a card is in the width that its owner allots. Tablets put two cards where a phone has one. */
export const cardWidth = (allotted: number): number => (isTablet ? Math.trunc(allotted / 2) - 3 : Math.trunc(allotted) - GAP);
