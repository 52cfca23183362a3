/*
 * Shows one picture enlarged in a modal window over a dark backdrop. The caller owns the
 * visibility: the window, the area around the picture and the round button are all given
 * `onClose`, and the modal goes away when `visible` turns false.
 */
import { Pressable, StyleSheet } from 'react-native';
import { CloseIcon } from '@/icons/CloseIcon';
import { getDynamicHeight, getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { ModalWindow } from '../windows/ModalWindow';
import { CachedImage } from './CachedImage';

type PromiseModalProps = {
  visible?: boolean;
  onClose: () => void;
  /** The `modal_config` of the badge that was pressed. */
  selectedPromise?: { url?: string | null } | null;
};

/** The large picture that opens from a trust badge. A tap anywhere closes it. */
export function PromiseModal({ visible = false, onClose, selectedPromise }: PromiseModalProps) {
  // The full-size pressable is kept out of the tab order because the labelled button does the
  // same.
  return (
    <ModalWindow visible={visible} label="Our promise" onClose={onClose} backdropColor="rgba(0, 0, 0, 0.8)">
      <Pressable style={styles.backdrop} onPress={onClose} accessible={false} tabIndex={-1}>
        <CachedImage uri={selectedPromise?.url} contentFit="contain" priority="high" style={styles.picture} />
      </Pressable>
      <Pressable role="button" accessibilityLabel="Close" onPress={onClose} style={({ pressed }) => [styles.close, pressed && styles.pressed]}>
        <CloseIcon clr="black" size={getDynamicWidth(30)} />
      </Pressable>
    </ModalWindow>
  );
}

/**
 * The close button is round because its radius is half its side: 30 for the icon plus 9 on both
 * sides makes 48, half of which is 24.
 */
const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  picture: { width: responsiveWidth(65), height: responsiveWidth(40) },
  close: {
    position: 'absolute',
    bottom: getDynamicHeight(20),
    alignSelf: 'center',
    padding: getDynamicWidth(9),
    borderRadius: getDynamicWidth(24),
    backgroundColor: 'white',
  },
  pressed: { opacity: 0.8 },
});
