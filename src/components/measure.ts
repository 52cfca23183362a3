import type { View } from 'react-native';

export type Size = { width: number; height: number };
export type Box = Size & { x: number; y: number };

/** Calls `done` with a view's position in the window. */
export const measure = (view: View | null, done: (box: Box) => void) => view?.measureInWindow((x, y, width, height) => done({ x, y, width, height }));
