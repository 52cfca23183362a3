/*
 * Draws the current toast in one part of the app and times its life. An active layer joins the
 * shared list in `toastState`; the last one in that list gets the toast from `useToastOf`, and the
 * others get null and draw nothing. The layer that shows it fades it in, holds it, fades it out
 * and then clears it from the shared state with `endToast`.
 */
import { useEffect, useState } from 'react';
import { AccessibilityInfo, Animated, StyleSheet, Text, View } from 'react-native';
import { platform } from '@/platform/device';
import { nativeMotion } from '@/platform/motion';
import { PALE_GREEN, PALE_RED } from '@/utils/colors';
import { getDynamicWidth, responsiveHeight, responsiveWidth } from '@/utils/sizing';
import { addLayer, endToast, useToastOf } from './toastState';

const FADE_MS = 200;
const HOLD_MS = 3000;
const BACKGROUNDS = { success: PALE_GREEN, failure: PALE_RED, plain: '#1E1F20E6' };

/** Where toasts appear. The root has one, and each open modal has its own, as it covers the root's. */
export function ToastLayer({ active = true }: { active?: boolean }) {
  // One symbol per mounted layer, kept across renders, as `addLayer` and `useToastOf` tell layers
  // apart by identity.
  const [layer] = useState(() => Symbol('toast layer'));
  const [opacity] = useState(() => new Animated.Value(0));
  const toast = useToastOf(layer);

  useEffect(() => (active ? addLayer(layer) : undefined), [active, layer]);

  useEffect(() => {
    if (!toast) {
      // The next toast must start out transparent. One that directly replaces another skips this
      // and fades in from the opacity reached so far.
      opacity.setValue(0);
      return;
    }
    const fade = (toValue: number) => Animated.timing(opacity, { toValue, duration: FADE_MS, useNativeDriver: nativeMotion });
    // Counts from when the toast was first shown, so a layer that takes over doesn't start the
    // hold again: after 2000 ms, 1000 of the 3000 are left. Later than 3000 it is 0, and just the
    // two fades remain.
    const left = Math.max(0, toast.shownAt + HOLD_MS - Date.now());
    const run = Animated.sequence([fade(1), Animated.delay(left), fade(0)]);
    run.start(({ finished }) => finished && endToast(toast));
    // A stopped animation doesn't end the toast: either a newer one has replaced it, or another layer now shows it.
    return () => run.stop();
  }, [toast, opacity]);

  useEffect(() => {
    if (toast?.message) AccessibilityInfo.announceForAccessibility(toast.message);
  }, [toast]);

  if (!toast) return null;
  return (
    <View style={styles.place}>
      <Animated.View role="alert" style={[styles.box, { opacity, backgroundColor: BACKGROUNDS[toast.look] }]}>
        {toast.extraContent}
        <Text style={[styles.message, toast.look === 'plain' && styles.plainMessage]}>{toast.message}</Text>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: responsiveHeight(platform === 'ios' ? 12 : 10),
    alignItems: 'center',
    pointerEvents: 'none',
    zIndex: 1000,
    elevation: 1000,
  },
  box: {
    maxWidth: responsiveWidth(90),
    paddingHorizontal: responsiveWidth(5),
    paddingVertical: responsiveWidth(2.5),
    borderRadius: 6,
    boxShadow: '0 4px 14px rgba(30, 31, 32, 0.16)',
  },
  message: { fontFamily: 'reg', fontSize: getDynamicWidth(14), lineHeight: getDynamicWidth(18), color: 'black' },
  plainMessage: { color: 'white' },
});
