import { useEffect } from 'react';
import { View, type ViewProps } from 'react-native';
import { followMouseDrags } from './mouseDrag';

const PRESSED_BY_SPACE = ['checkbox', 'radio', 'switch', 'tab', 'option', 'combobox'];

/** The library under the app lets the space bar press buttons only. */
function pressBySpace(event: KeyboardEvent) {
  const target = event.target as HTMLElement;
  if (event.key !== ' ' || target.tagName === 'INPUT' || !PRESSED_BY_SPACE.includes(target.role ?? '')) return;
  event.preventDefault();
  target.click();
}

/** Browsers need no root for gestures; the gesture library comes with the screens that use it. */
export function GestureRoot(props: ViewProps) {
  useEffect(() => followMouseDrags(), []);
  return <View {...props} {...{ onKeyDown: pressBySpace }} />;
}
