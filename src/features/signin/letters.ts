import { getDynamicHeight } from '@/utils/sizing';

/** A size of letters that follows the height of the screen, and can still be read on a short phone. */
export const letters = (size: number) => Math.max(getDynamicHeight(size), Math.min(size, 12));
