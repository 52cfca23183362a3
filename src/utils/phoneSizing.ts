import { appWindow } from '@/platform/device';
import { designScale } from './scale';

/** Like those of `sizing`, but a tablet gets the full size. For the few elements that grow with the screen. */
export const { getDynamicWidth, getDynamicHeight } = designScale(appWindow, 1);
