import type * as Phone from './iconSwitcher';

/** A web page has no icon on the home screen. */
export const iconSwitcher: typeof Phone.iconSwitcher = {
  getIcon: async () => 'Default',
  changeIcon: async () => undefined,
  whenHarmless: async () => undefined,
};
