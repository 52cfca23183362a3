import { useEffect, useState } from 'react';
import { AccessibilityInfo, Animated, Modal, StyleSheet, useWindowDimensions } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { LEAVING_MS, type ModalHostProps } from './modalTraits';

/**
 * iOS never removes a modal that is closed while it is still animated in, or while another one is open on top of it. So
 * this component animates modals itself, and shows one on top of another in an overlay above everything. The system's
 * share sheet and photo picker open below that overlay.
 */
export function ModalHost({ visible, label, animationType, isOnTop, onClose, children }: ModalHostProps) {
  const { height } = useWindowDimensions();
  const [progress] = useState(() => new Animated.Value(0));
  const isAnimated = animationType !== 'none';

  useEffect(() => {
    if (!isAnimated) return;
    const animation = Animated.timing(progress, { toValue: visible ? 1 : 0, duration: LEAVING_MS, useNativeDriver: true });
    animation.start();
    return () => animation.stop();
  }, [progress, visible, isAnimated]);
  useEffect(() => {
    AccessibilityInfo.announceForAccessibility(label);
  }, [label]);

  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  const look = { none: null, fade: { opacity: progress }, slide: { transform: [{ translateY }] } }[animationType];
  const content = (
    <Animated.View accessibilityViewIsModal onAccessibilityEscape={onClose} style={[StyleSheet.absoluteFill, look, !visible && styles.leaving]}>
      {children}
    </Animated.View>
  );
  if (isOnTop) return <FullWindowOverlay>{content}</FullWindowOverlay>;
  return (
    <Modal transparent animationType="none" onRequestClose={onClose}>
      {content}
    </Modal>
  );
}

const styles = StyleSheet.create({ leaving: { pointerEvents: 'none' } });
