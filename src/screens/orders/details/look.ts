import { getDynamicWidth } from '@/utils/sizing';

/** The horizontal margin of the screen's blocks. */
export const SIDE = getDynamicWidth(16);
