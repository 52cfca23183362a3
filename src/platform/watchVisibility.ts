import type { View } from 'react-native';
import { appWindow } from './device';

const EVERY_MS = 400;

/**
 * Calls `onChange` with whether any part of the view is in the window. Phones don't report that, so the view is measured
 * regularly. Returns the function that stops this.
 */
export function watchVisibility(view: View, onChange: (isSeen: boolean) => void): () => void {
  const check = () =>
    view.measureInWindow((x, y, wide, high) => onChange(wide > 0 && x < appWindow.width && x + wide > 0 && y < appWindow.height && y + high > 0));
  check();
  const timer = setInterval(check, EVERY_MS);
  return () => clearInterval(timer);
}
