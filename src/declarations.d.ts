/**
 * Declares types for two modules with one export each; importing any other name from them is a
 * compile error.
 */
declare module 'react-native-web' {
  import type { ReactElement } from 'react';
  /** Renders a DOM element that takes React Native styles. */
  export function unstable_createElement(type: string, props: Record<string, unknown>): ReactElement;
}

declare module 'redux-persist/integration/react' {
  import type { ReactNode } from 'react';
  import type { Persistor } from 'redux-persist';
  export function PersistGate(props: { persistor: Persistor; loading?: ReactNode; children?: ReactNode }): ReactNode;
}
