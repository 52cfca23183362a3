/*
 * Lets the shopper switch something by dragging a knob along a track, or by a single press with a
 * keyboard or screen reader. The parent owns the state: it passes `isAtEnd` and learns of each
 * finished swipe or press through `onEnd` or `onCancel`. The track's measured width gives `end`,
 * the furthest offset of the knob, and drags, springs and the hint all move the same `offset`.
 * Whenever `end`, `isAtEnd` or `disabled` changes, an effect brings the knob to its place.
 */
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Animated, Easing, StyleSheet, View, type GestureResponderEvent, type ViewStyle } from 'react-native';
import { RingTickOutlineIcon, UnlockIcon } from '@/icons/features/cart';
import { LockIcon } from '@/icons/features/marks';
import { nativeMotion } from '@/platform/motion';
import { GREEN, PALE_GREEN, PALE_PINK, SOFT_PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';

/**
 * Also the width of the knob's touch area, so the knob travels the track's width less this.
 */
export const HEIGHT = responsiveWidth(11.5);
const DISC = responsiveWidth(8);
/** The share of the track after which a release counts as a full swipe. */
const FAR_ENOUGH = 0.6;

/**
 * All animations of `offset` share this driver setting, as a value that has been handed to the
 * native driver can't be animated from JavaScript afterwards.
 */
const to = (toValue: number) => ({ toValue, useNativeDriver: nativeMotion });

/** Moves the knob to its position. If it can be swiped, it first slides out and back as a hint. */
function settledMotion(offset: Animated.Value, end: number, { isAtEnd, disabled }: Pick<SliderProps, 'isAtEnd' | 'disabled'>) {
  // Comes before the check of `disabled`, so a disabled switch that is on keeps its knob at the
  // end.
  if (isAtEnd) return Animated.timing(offset, { ...to(end), duration: 400 });
  if (disabled) return Animated.timing(offset, { ...to(0), duration: 100, easing: Easing.linear });
  // The hint goes no further than `end`, so on a short track the knob stays inside. Before the
  // layout is known `end` is 0 and nothing moves.
  return Animated.sequence([
    Animated.timing(offset, { ...to(Math.min(end, responsiveWidth(40))), duration: 300, easing: Easing.linear }),
    Animated.spring(offset, { ...to(0), damping: 15, stiffness: 90 }),
  ]);
}

type SliderProps = {
  /** For screen readers. With them and with a keyboard, one press replaces the swipe. */
  label: string;
  /**
   * The knob springs to its new place before the parent reacts. If the parent then leaves this
   * unchanged, the effect doesn't run again and the knob stays where it was released.
   */
  isAtEnd: boolean;
  disabled: boolean;
  /**
   * Can be called while `isAtEnd` is already true: a touch that lifts without moving the knob from
   * the end counts as far enough.
   */
  onEnd: () => void;
  /**
   * Likewise called after a drag from the start that was too short, with nothing to cancel.
   */
  onCancel: () => void;
  children: ReactNode;
};

/** A switch that is swiped from one end of its track to the other. */
export function Slider({ label, isAtEnd, disabled, onEnd, onCancel, children }: SliderProps) {
  const [offset] = useState(() => new Animated.Value(0));
  // Stays 0 until the track is laid out, and no drag is accepted until then. A track 300 wide with
  // a `HEIGHT` of 46 gives 254.
  const [end, setEnd] = useState(0);
  // The `pageX` at which the knob would be at offset 0. A ref is enough, as nothing drawn depends
  // on it.
  const origin = useRef(0);
  useEffect(() => {
    const motion = settledMotion(offset, end, { isAtEnd, disabled });
    motion.start();
    // Stops the old motion before the next one starts, so that two don't pull at the same
    // `offset`.
    return () => motion.stop();
  }, [offset, end, isAtEnd, disabled]);

  // With an origin of 40 and an `end` of 254, a finger at 200 puts the knob at 160. That is past
  // 0.6 × 254 = 152.4, so a release there counts as a swipe.
  const placeOf = ({ nativeEvent }: GestureResponderEvent) => Math.min(end, Math.max(0, nativeEvent.pageX - origin.current));
  const settle = (isFar: boolean) => Animated.spring(offset, { ...to(isFar ? end : 0), overshootClamping: true }).start();
  const finish = (isFar: boolean) => {
    settle(isFar);
    if (isFar) onEnd();
    else onCancel();
  };
  // A press has no distance, so it asks for the opposite of the current state.
  const toggle = () => !disabled && finish(!isAtEnd);

  return (
    <View style={[styles.track, isAtEnd && styles.done]} onLayout={({ nativeEvent }) => setEnd(Math.max(0, nativeEvent.layout.width - HEIGHT))}>
      {children}
      <Animated.View
        testID="free_gift_lock_unlock_slider"
        accessible
        focusable={!disabled}
        role="switch"
        aria-label={label}
        aria-checked={isAtEnd}
        aria-disabled={disabled}
        onAccessibilityTap={toggle}
        {...{ onKeyDown: ({ key }: { key: string }) => (key === 'Enter' || key === ' ') && toggle() }}
        onStartShouldSetResponder={() => !disabled && end > 0}
        onResponderTerminationRequest={() => false}
        onResponderGrant={({ nativeEvent }) => {
          // Taking off the knob's current offset keeps it under the finger: grabbed at 290 while
          // at an `end` of 254, the origin is 36 and the knob doesn't jump.
          origin.current = nativeEvent.pageX - (isAtEnd ? end : 0);
          // Otherwise the list would take over the gesture on Android.
          return true;
        }}
        onResponderMove={(event) => offset.setValue(placeOf(event))}
        onResponderRelease={(event) => finish(placeOf(event) >= FAR_ENOUGH * end)}
        onResponderTerminate={() => settle(isAtEnd)}
        style={[styles.knob, OWN_TOUCHES, { transform: [{ translateX: offset }] }]}>
        <View style={styles.disc}>
          {disabled && <LockIcon width={22} height={22} />}
          {!disabled && (isAtEnd ? <RingTickOutlineIcon width={22} height={22} /> : <UnlockIcon width={24} height={24} />)}
        </View>
      </Animated.View>
    </View>
  );
}

/** Keeps the browser from scrolling the page during the swipe. */
const OWN_TOUCHES = { touchAction: 'none' } as ViewStyle;

/**
 * The knob's `top` and `left` of -1 make up for the track's border of 1, from whose inner edge
 * absolute positions are measured.
 */
const styles = StyleSheet.create({
  track: {
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: HEIGHT,
    borderWidth: 1,
    borderColor: SOFT_PINK,
    borderRadius: HEIGHT,
    backgroundColor: PALE_PINK,
    userSelect: 'none',
  },
  done: { borderColor: GREEN, backgroundColor: PALE_GREEN },
  knob: { position: 'absolute', top: -1, left: -1, width: HEIGHT, height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: DISC,
    height: DISC,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: DISC,
    backgroundColor: 'white',
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.25)',
  },
});
