import { appFrame } from './appFrame';

export type Side = { width: number; height: number };

export const platform: 'android' | 'ios' = process.env.EXPO_PUBLIC_PLATFORM === 'ios' ? 'ios' : 'android';

export const isTablet = false;

/** A desktop window shows the app in a phone-wide frame; sizes follow that frame. */
export const appWindow: Side = appFrame();

export const deviceModelId = () => 'browser';
export const deviceBrand = () => 'browser';
