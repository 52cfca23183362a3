/*
 * Draws a centred panel over a dimmed screen inside a modal window. The backdrop is a full-size
 * pressable placed before the panel, so the panel lies over it and a tap on the panel doesn't
 * reach the close handler.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ModalWindow } from '@/components/windows';
import { CloseIcon } from '@/icons/CloseIcon';
import { getDynamicWidth, width } from '@/utils/sizing';

/**
 * With a width of 390 this is 358, which leaves 16 on each side of the centred panel.
 */
export const PANEL_WIDTH = Math.round(width) - 32;

type DialogProps = {
  visible: boolean;
  label: string;
  animationType?: 'fade' | 'slide';
  backdropID?: string;
  onClose: () => void;
  children: ReactNode;
};

function Backdrop({ backdropID, onClose }: Pick<DialogProps, 'backdropID' | 'onClose'>) {
  // The inset keeps the cross clear of a notch or status bar: an inset of 47 puts it at 57.
  const { top } = useSafeAreaInsets();
  return (
    <Pressable role="button" aria-label="Close" testID={backdropID} onPress={onClose} style={StyleSheet.absoluteFill}>
      <View style={[styles.cross, { top: top + 10 }]}>
        <CloseIcon clr="white" size={getDynamicWidth(32)} />
      </View>
    </Pressable>
  );
}

/** A white panel in the middle of the dimmed screen. A tap outside closes it. */
export function Dialog({ backdropID, children, ...modal }: DialogProps) {
  return (
    <ModalWindow {...modal} backdropColor="#00000099" style={styles.window}>
      <Backdrop backdropID={backdropID} onClose={modal.onClose} />
      <View style={styles.panel}>{children}</View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  window: { alignItems: 'center', justifyContent: 'center' },
  cross: { position: 'absolute', right: 10 },
  panel: { width: PANEL_WIDTH, maxHeight: '80%', overflow: 'hidden', borderRadius: 14, backgroundColor: 'white', boxShadow: '0 2px 8px #00000033' },
});
