/*
 * Shows the won coupon above a login form in a full window, with an entrance animation.
 * `useWinAnimation` supplies the animated values for the prize, the form and a coloured circle,
 * while `view` supplies the coupon, the keyboard state and the close handler, and is handed on
 * whole to `LoginForm`. The window itself opens without a transition, so the entrance comes from
 * those values alone.
 */
import { Animated, Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ModalWindow } from '@/components/windows/ModalWindow';
import { KeyAnimation } from '@/icons/animations';
import { CloseIcon } from '@/icons/CloseIcon';
import { Animation } from '@/platform/Animation';
import { AboveKeyboard } from '@/platform/keyboard';
import { Picture } from '@/platform/Picture';
import { MUTED, PINK } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { LoginForm } from './LoginForm';
import type { LoginViewProps, WonCoupon } from './loginView';
import { useWinAnimation } from './useWinAnimation';

/**
 * Without a coupon the trophy and badge still show, with empty texts below. `||` also passes over
 * an empty `desc`, so `description` is used then.
 */
const Prize = ({ coupon }: { coupon: WonCoupon | null }) => (
  <>
    <Picture bare source={require('@/assets/trophy.png')} contentFit="contain" style={styles.trophy} />
    <Text style={styles.badge}>YOU WIN 🥳</Text>
    <Text role="heading" aria-level={2} style={styles.prizeTitle}>
      {coupon?.title}
    </Text>
    <Text style={styles.description}>{coupon?.desc || coupon?.description}</Text>
  </>
);

/** Shown after a game was won. Signing in unlocks the coupon. */
export function GamesLogin(view: LoginViewProps) {
  // The values are held here and not in the prize, which is unmounted while the keyboard is
  // active. When the prize comes back, it takes the opacity and offset that they have by then.
  const { circleScale, circleOpacity, prizeOpacity, prizeOffset, formOpacity, hasCircle } = useWinAnimation();
  // Order matters among the children of the page: the close button comes after the scroll area, so
  // it lies above the content and stays put while that scrolls. The circle comes last and covers
  // everything, the button included, until `hasCircle` turns false.
  return (
    <ModalWindow visible label="Sign up to unlock this offer" onClose={view.onModalClose} animationType="none" backdropColor="white">
      <SafeAreaView style={styles.page}>
        <AboveKeyboard style={styles.page}>
          <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
            {!view.keyboardActive && (
              <Animated.View style={[styles.prize, { opacity: prizeOpacity, transform: [{ translateY: prizeOffset }] }]}>
                <Prize coupon={view.couponData} />
              </Animated.View>
            )}
            <Animated.View style={[styles.form, { opacity: formOpacity }]}>
              <Animation source={KeyAnimation} autoPlay loop style={styles.key} />
              <Text role="heading" aria-level={2} style={styles.title}>
                Sign up to unlock this offer
              </Text>
              <LoginForm view={view} keepsTyping />
            </Animated.View>
          </ScrollView>
        </AboveKeyboard>
        <Pressable
          role="button"
          accessibilityLabel="Close"
          onPress={view.onModalClose}
          hitSlop={14}
          style={({ pressed }) => [styles.close, pressed && styles.pressed]}>
          <CloseIcon clr="black" />
        </Pressable>
        {hasCircle && <Animated.View style={[styles.circle, { opacity: circleOpacity, transform: [{ scale: circleScale }] }]} />}
      </SafeAreaView>
    </ModalWindow>
  );
}

/**
 * The circle is 100 wide and set 50 beyond the right and bottom edges, so its centre sits on the
 * page's corner and scaling makes it grow out of there. `overflow: 'hidden'` on the page cuts off
 * the rest, and `pointerEvents: 'none'` lets taps through to what it covers. The trophy's negative
 * margin pulls the badge 5 up beneath it, and `zIndex` keeps the trophy in front.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  content: { flexGrow: 1, paddingBottom: responsiveWidth(5) },
  close: { position: 'absolute', top: responsiveWidth(5), right: responsiveWidth(5) },
  pressed: { opacity: 0.6 },
  circle: { position: 'absolute', right: -50, bottom: -50, width: 100, height: 100, borderRadius: 50, backgroundColor: PINK, pointerEvents: 'none' },

  prize: { alignItems: 'center', marginTop: responsiveWidth(7.5) },
  trophy: { zIndex: 1, width: responsiveWidth(25), height: responsiveWidth(25), marginBottom: -5 },
  badge: {
    overflow: 'hidden',
    paddingVertical: responsiveWidth(1.5),
    paddingHorizontal: responsiveWidth(4),
    borderRadius: 10,
    backgroundColor: '#D2445F',
    fontFamily: 'demi',
    fontSize: getDynamicWidth(16),
    color: 'white',
  },
  prizeTitle: { marginVertical: responsiveWidth(2.5), fontFamily: 'demi', fontSize: getDynamicWidth(22), textAlign: 'center', color: 'black' },
  description: { maxWidth: responsiveWidth(70), fontFamily: 'demi', fontSize: getDynamicWidth(20), textAlign: 'center', color: MUTED },

  form: { paddingHorizontal: responsiveWidth(5), backgroundColor: 'white' },
  key: {
    alignSelf: 'center',
    width: responsiveWidth(10),
    height: responsiveWidth(10),
    marginTop: responsiveWidth(5),
    marginBottom: responsiveWidth(2.5),
  },
  title: { marginBottom: responsiveWidth(5), fontFamily: 'demi', fontSize: getDynamicWidth(22), textAlign: 'center', color: 'black' },
});
