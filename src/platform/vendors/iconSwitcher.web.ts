import type * as Phone from './iconSwitcher';

/** A page has no picture on the home screen. */
export const iconSwitcher: typeof Phone.iconSwitcher = {
  getIcon: async () => 'Default',
  changeIcon: async () => undefined,
  whenHarmless: async () => undefined,
};
