import { getDynamicWidth } from '@/utils/sizing';

/** The margin of every block of the screen. */
export const SIDE = getDynamicWidth(16);
