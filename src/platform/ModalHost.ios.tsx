import { useEffect, useState } from 'react';
import { AccessibilityInfo, Animated, Modal, StyleSheet, useWindowDimensions } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { LEAVING_MS, type ModalHostProps } from './modalTraits';

/**
 * iOS leaves a modal standing that is closed while it is animated in, or while it presents another. So the motion is
 * ours, and what lies over a modal takes the overlay above all of them (the share sheet and the photo picker open below that).
 */
export function ModalHost({ visible, label, animationType, liesOver, onClose, children }: ModalHostProps) {
  const { height } = useWindowDimensions();
  const [level] = useState(() => new Animated.Value(0));
  const isAnimated = animationType !== 'none';

  useEffect(() => {
    if (!isAnimated) return;
    const motion = Animated.timing(level, { toValue: visible ? 1 : 0, duration: LEAVING_MS, useNativeDriver: true });
    motion.start();
    return () => motion.stop();
  }, [level, visible, isAnimated]);
  useEffect(() => {
    AccessibilityInfo.announceForAccessibility(label);
  }, [label]);

  const translateY = level.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  const look = { none: null, fade: { opacity: level }, slide: { transform: [{ translateY }] } }[animationType];
  const content = (
    <Animated.View accessibilityViewIsModal onAccessibilityEscape={onClose} style={[StyleSheet.absoluteFill, look, !visible && styles.leaving]}>
      {children}
    </Animated.View>
  );
  if (liesOver) return <FullWindowOverlay>{content}</FullWindowOverlay>;
  return (
    <Modal transparent animationType="none" onRequestClose={onClose}>
      {content}
    </Modal>
  );
}

const styles = StyleSheet.create({ leaving: { pointerEvents: 'none' } });
