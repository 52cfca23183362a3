import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** As long as the second tap of a double tap can take. */
const UNREAD_MS = 400;

type KeyPress = { type: string; key: string; preventDefault(): void; stopPropagation(): void };

function dropPress(event: KeyPress): void {
  if (event.key !== 'Enter' && event.key !== ' ') return;
  event.preventDefault();
  // A button that was pressed in the step before must still hear that the key was released.
  if (event.type === 'keydown') event.stopPropagation();
}

const NO_KEYS = { onKeyDownCapture: dropPress, onKeyUpCapture: dropPress };

/**
 * Ignores taps, and presses by the keyboard, while the step called `name` is new: they were meant for what stood there before. The view stays
 * the same for all steps, so that a button that they share keeps the focus.
 */
export function StepFrame({ name, children }: { name: string; children: ReactNode }) {
  const [read, setRead] = useState<string>();
  const isNew = read !== name;
  useEffect(() => {
    const timer = setTimeout(() => setRead(name), UNREAD_MS);
    return () => clearTimeout(timer);
  }, [name]);
  return (
    // Otherwise React Native would drop this view when it takes taps again, and attach the step anew.
    <View collapsable={false} pointerEvents={isNew ? 'none' : 'auto'} style={styles.frame} {...(isNew && NO_KEYS)}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flexShrink: 1 } });
