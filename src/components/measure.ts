import type { View } from 'react-native';

export type Size = { width: number; height: number };
export type Box = Size & { x: number; y: number };

/** Tells where a view stands, in window coordinates. */
export const measure = (view: View | null, done: (box: Box) => void) =>
  view?.measureInWindow((x, y, width, height) => done({ x, y, width, height }));
