import { useEffect } from 'react';
import { View, type ViewProps } from 'react-native';
import { followMouseDrags } from './mouseDrag';

const PRESSED_BY_SPACE = ['checkbox', 'radio', 'switch', 'tab', 'option', 'combobox'];

/** react-native-web lets the space bar press nothing but buttons. */
function pressBySpace(event: KeyboardEvent) {
  const target = event.target as HTMLElement;
  if (event.key !== ' ' || target.tagName === 'INPUT' || !PRESSED_BY_SPACE.includes(target.role ?? '')) return;
  event.preventDefault();
  target.click();
}

/** Browsers need no root view for gestures, so the gesture library is loaded only with the screens that use it. */
export function GestureRoot(props: ViewProps) {
  useEffect(() => followMouseDrags(), []);
  return <View {...props} {...{ onKeyDown: pressBySpace }} />;
}
