import { deviceBrand } from '@/platform/device';

/** On phones of this brand, text fields hide the caret. */
export const hidesCaret = deviceBrand().toLowerCase() === 'xiaomi';
