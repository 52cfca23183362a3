import { appWindow } from '@/platform/device';
import { designScale } from './scale';

/** The design sizes without the tablet division, for the few pieces that grow with a tablet. */
export const { getDynamicWidth, getDynamicHeight } = designScale(appWindow, 1);
