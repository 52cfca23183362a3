import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { GenericButton } from '@/components/buttons';

/** The looks and states of one component, by name. */
export type Looks = Record<string, ReactNode>;
/** A family of components. */
export type Stories = Record<string, Looks>;

/** Holds what a story's component leaves to its screen. */
export function Held<Value>({ initial, children }: { initial: Value; children: (value: Value, change: (value: Value) => void) => ReactNode }) {
  const [value, setValue] = useState(initial);
  return children(value, setValue);
}

export const Opener = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <GenericButton title={title} customStyles={{ marginHorizontal: 16 }} textColor="white" backgroundColor="#1E1F20" borderRadius={6} onPress={onPress} />
);

/** What lies over the screen, behind a button that opens it. */
export const opened = (title: string, draw: (close: () => void) => ReactNode) => (
  <Held initial={false}>
    {(isOpen, change) => (
      <View>
        <Opener title={title} onPress={() => change(true)} />
        {isOpen && draw(() => change(false))}
      </View>
    )}
  </Held>
);
