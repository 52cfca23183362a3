/*
 * Slides the menu in from the left over a dimmed page, and out again. The parent owns `visible`,
 * while `DrawerModal` only remembers whether the menu is on its way out. Closing therefore takes
 * two steps: `slideOut` sets `isOut`, and when the animation in `Panel` has ended, `onClose` tells
 * the parent. A row that opens a screen takes another path: it calls `onLeave` through the
 * `MenuLeaving` context, without starting the slide.
 */
import { use, useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { Animated, Easing, Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { ModalWindow } from '@/components/windows';
import { StorePinIcon } from '@/icons/features/sideMenu';
import { nativeMotion } from '@/platform/motion';
import { width } from '@/utils/sizing';
import { DrawerContent } from './DrawerContent';
import { MenuLeaving } from './openFromMenu';

type DrawerModalProps = {
  visible: boolean;
  /** Called when the shopper has closed the menu and it has slid out. */
  onClose: () => void;
  /** Called when a row has opened its screen. */
  onLeave: () => void;
  /** The height of the header's top row, without the safe area above it. */
  rowHeight: number;
  /**
   * The areas are lined up from the right edge, so a flag that differs from the header's own
   * buttons would shift the areas to its left.
   */
  showStore?: boolean;
  showWish?: boolean;
  showCart?: boolean;
  onStorePress?: () => void;
  onWishPress?: () => void;
  onCartPress?: () => void;
};

/**
 * The time for either direction. A slide that is reversed halfway takes just as long for the
 * shorter distance.
 */
const SLIDE_MS = 200;

/** A transparent area over a button of the header, which handles the taps on it. */
const Area = ({ label, onPress, children }: { label: string; onPress?: () => void; children?: ReactNode }) => (
  <Pressable role="button" aria-label={label} onPress={onPress} style={styles.area}>
    {children}
  </Pressable>
);

type PanelProps = DrawerModalProps & { isOut: boolean; slideOut: () => void };

function Panel({ isOut, slideOut, onClose, onLeave, rowHeight, ...buttons }: PanelProps) {
  // Read from the context because `useSafeAreaInsets` throws if there is no provider. Here the
  // inset is then 0.
  const top = use(SafeAreaInsetsContext)?.top ?? 0;
  // 0 is out and 1 is in. The same value moves the panel and sets the opacity of the dimmed area,
  // so the two can't drift apart.
  const [shown] = useState(() => new Animated.Value(0));
  // An effect event calls the latest `onClose` without being a dependency, so a new function from
  // the parent doesn't restart the slide.
  const onAway = useEffectEvent(onClose);
  useEffect(() => {
    const slide = Animated.timing(shown, { toValue: isOut ? 0 : 1, duration: SLIDE_MS, easing: Easing.linear, useNativeDriver: nativeMotion });
    // `finished` is false if the slide was stopped by a change of `isOut` or by unmounting, so the
    // parent is told only after a complete slide out.
    slide.start(({ finished }) => finished && isOut && onAway());
    return () => slide.stop();
  }, [isOut, shown]);

  // With a width of 400, the panel is at -400 when out, at -200 halfway and at 0 when in.
  const translateX = shown.interpolate({ inputRange: [0, 1], outputRange: [-width, 0] });
  return (
    <>
      <View style={[styles.row, { height: top + rowHeight }]}>
        <Area label="Close menu" onPress={slideOut} />
        <View style={styles.fill} />
        {buttons.showStore && (
          <Area label="Stores" onPress={buttons.onStorePress}>
            <StorePinIcon width={22} height={22} />
          </Area>
        )}
        {buttons.showWish && <Area label="Wishlist" onPress={buttons.onWishPress} />}
        {buttons.showCart && <Area label="Cart" onPress={buttons.onCartPress} />}
      </View>
      <View style={styles.below}>
        <Animated.View style={[StyleSheet.absoluteFill, styles.dim, { opacity: shown }]} />
        <Animated.View style={[styles.panel, { transform: [{ translateX }] }]}>
          <MenuLeaving value={onLeave}>
            <DrawerContent />
          </MenuLeaving>
        </Animated.View>
      </View>
    </>
  );
}

/** The side menu. It covers the whole screen except the top row of the header. */
export function DrawerModal(props: DrawerModalProps) {
  const { visible } = props;
  const [slide, setSlide] = useState({ visible, isOut: false });
  // Adjusts the state while rendering, so `Panel` doesn't get a value that belongs to the previous
  // `visible`. Opening clears `isOut`, which makes the menu slide in. Hiding keeps it: if it were
  // cleared then, a panel that is still mounted would start to slide back in.
  if (slide.visible !== visible) setSlide({ visible, isOut: slide.isOut && !visible });
  const slideOut = () => setSlide({ visible, isOut: true });
  return (
    <ModalWindow visible={visible} label="Menu" onClose={slideOut}>
      <Panel {...props} isOut={slide.isOut} slideOut={slideOut} />
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', paddingHorizontal: 3 },
  area: { width: 44, height: 48, alignItems: 'center', justifyContent: 'center' },
  fill: { flex: 1 },
  below: { flex: 1, overflow: 'hidden' },
  dim: { backgroundColor: '#00000080' },
  panel: { flex: 1, backgroundColor: 'white' },
});
