declare module 'react-native-web' {
  import type { ReactElement } from 'react';
  /** Draws a DOM element that takes React Native styles. */
  export function unstable_createElement(type: string, props: Record<string, unknown>): ReactElement;
}
