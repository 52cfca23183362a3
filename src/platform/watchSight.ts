import type { View } from 'react-native';
import { appWindow } from './device';

const EVERY_MS = 400;

/** Tells, until it is ended, whether any of the view is in the window. Phones report no such thing, so it looks now and then. */
export function watchSight(view: View, tell: (isSeen: boolean) => void): () => void {
  const look = () =>
    view.measureInWindow((x, y, wide, high) => tell(wide > 0 && x < appWindow.width && x + wide > 0 && y < appWindow.height && y + high > 0));
  look();
  const timer = setInterval(look, EVERY_MS);
  return () => clearInterval(timer);
}
