import { getDynamicHeight } from '@/utils/sizing';

/** A font size that follows the height of the screen, but stays readable on a short phone. */
export const textSize = (size: number) => Math.max(getDynamicHeight(size), Math.min(size, 12));
