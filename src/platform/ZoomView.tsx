/*
 * Pinches, drags and double taps change one shared zoom value on the UI thread, and an animated
 * style turns it into a transform, so the picture moves without a render. React state holds just
 * the measured frame and whether the picture is enlarged. That flag goes to the parent too, and
 * switches dragging on and off.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { atRest, GLIDE_MS, movedBy, scaledBy, toggled, WHOLE, type Zoom, type ZoomViewProps } from './zoom';

/** Fills its parent. A pinch or a double tap enlarges the square in its middle. In a modal it needs `ModalGestures` around it. */
export function ZoomView({ side, onZoomed, children }: ZoomViewProps) {
  const zoom = useSharedValue(WHOLE);
  // A square of the given side stands in until the first layout reports the real size.
  const [frame, setFrame] = useState({ width: side, height: side, side });
  const [isZoomed, setZoomed] = useState(false);

  const reportZoomed = (now: boolean) => {
    setZoomed(now);
    onZoomed(now);
  };
  // Gestures count from the top left corner, the zoom from the middle: in a frame 400 wide, x =
  // 300 becomes 100.
  const fromMiddle = (x: number, y: number) => {
    'worklet';
    return { x: x - frame.width / 2, y: y - frame.height / 2 };
  };
  const glideTo = (goal: Zoom) => {
    'worklet';
    zoom.set(withTiming(goal, { duration: GLIDE_MS }));
    // Judged by the goal, so the report comes when the glide starts, not when it ends.
    scheduleOnRN(reportZoomed, goal.scale > 1);
  };

  const pinch = Gesture.Pinch()
    .onStart(() => {
      'worklet';
      // Reported before the scale has changed. If the pinch ends at scale 1, `glideTo` takes it
      // back.
      scheduleOnRN(reportZoomed, true);
    })
    .onChange(({ scaleChange, focalX, focalY }) => {
      'worklet';
      zoom.set(scaledBy(zoom.get(), scaleChange, fromMiddle(focalX, focalY), frame));
    })
    .onEnd(() => {
      'worklet';
      glideTo(atRest(zoom.get()));
    });
  // Disabled at normal size, so that a swipe is left to whatever surrounds the view.
  const drag = Gesture.Pan()
    .enabled(isZoomed)
    .averageTouches(true)
    .onChange(({ changeX, changeY }) => {
      'worklet';
      zoom.set(movedBy(zoom.get(), { x: changeX, y: changeY }, frame));
    });
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .maxDistance(12)
    .onStart(({ x, y }) => {
      'worklet';
      glideTo(toggled(zoom.get(), fromMiddle(x, y), frame));
    });

  // The shift comes before the scale in the list, so x and y are distances on the screen and
  // aren't multiplied by the scale.
  const place = useAnimatedStyle(() => {
    const { x, y, scale } = zoom.get();
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] };
  });
  return (
    <GestureDetector gesture={Gesture.Simultaneous(pinch, drag, doubleTap)}>
      <View
        collapsable={false}
        style={styles.frame}
        onLayout={({ nativeEvent: { layout } }) => setFrame({ width: layout.width, height: layout.height, side })}>
        <Animated.View style={place}>{children}</Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' } });
