import type { ComponentType } from 'react';

/** The over-the-air update service. Code is only ever taken from a signed bundle, and without the service there is none. */
export const scriptUpdates = {
  wrap: <Props extends object>(root: ComponentType<Props>): ComponentType<Props> => root,
};
