import { deviceBrand } from '@/platform/device';

/** The text boxes of this brand's phones show no caret. */
export const hidesCaret = deviceBrand().toLowerCase() === 'xiaomi';
