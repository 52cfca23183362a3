/*
 * Lays out the sign-in as a full scrolling page, with a carousel on top, the form below and a skip
 * button over the picture. The slides and the logo come from remote slides or the login block,
 * while the form works entirely on `view`. The scroll view's ref serves to bring the end of the
 * page into sight once an OTP was sent.
 */
import { useRef } from 'react';
import { Pressable, type ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { isTablet } from '@/platform/device';
import { FieldScroll } from '@/platform/keyboard';
import { getDynamicWidth, responsiveHeight, responsiveWidth } from '@/utils/sizing';
import { LoginCarousel } from './LoginCarousel';
import { slidesOf, textOf, useLoginBlock, useRemoteSlides } from './loginContent';
import { LoginForm } from './LoginForm';
import { LoginLogo } from './LoginLogo';
import type { LoginViewProps } from './loginView';
import { textSize } from './textSize';

/** The full page: the first screen that a signed-out shopper sees. */
export function LoginUI(view: LoginViewProps) {
  // Remote slides replace those of the block as soon as they aren't null or undefined, so an empty
  // list would count too. The logo follows the same source: with remote slides the address is left
  // undefined and LoginLogo shows the one that ships with the app.
  const remote = useRemoteSlides();
  const block = useLoginBlock();
  const page = useRef<ScrollView>(null);
  // Goes back first and reports the event afterwards.
  const skip = () => {
    view.goBack();
    sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'SkipOnboarding');
  };
  // Showing the OTP boxes makes the content taller, which triggers onContentSizeChange and the
  // scroll to the end. While the keyboard is open that scroll is left out.
  return (
    <SafeAreaView style={styles.page}>
      <FieldScroll
        ref={page}
        // Keeps the button below the field visible.
        clearance={responsiveHeight(14)}
        // On a small phone the OTP boxes would be below the edge of the screen.
        onContentSizeChange={() => view.otpSent && !view.keyboardActive && page.current?.scrollToEnd()}
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}>
        <Pressable role="button" onPress={skip} hitSlop={14} style={({ pressed }) => [styles.skip, pressed && styles.pressed]}>
          <Text style={styles.skipText}>Skip</Text>
        </Pressable>
        <LoginCarousel images={remote ?? slidesOf(block)} keyboardActive={view.keyboardActive} />
        <View style={styles.block}>
          <LoginLogo address={remote ? undefined : textOf(block.app_logo)} />
          <Text role="heading" aria-level={1} style={styles.heading}>
            Login/Sign up
          </Text>
          <LoginForm view={view} />
        </View>
      </FieldScroll>
    </SafeAreaView>
  );
}

/**
 * flexGrow lets short content fill the screen, where `block` centres the form in the remaining
 * height, and taller content still scrolls. The skip button comes before the carousel in the tree,
 * so it needs its zIndex to stay above the pictures.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { flexGrow: 1 },
  block: { flex: 1, justifyContent: 'center', paddingHorizontal: responsiveWidth(5), paddingBottom: responsiveWidth(5) },
  heading: { marginBottom: responsiveWidth(5), fontFamily: 'reg', fontSize: getDynamicWidth(18), color: 'black' },
  // With a background of its own, as the picture may be pale or not loaded yet.
  skip: {
    position: 'absolute',
    zIndex: 1,
    top: responsiveWidth(4),
    right: responsiveWidth(4),
    paddingVertical: 6,
    paddingHorizontal: 14,
    borderRadius: 20,
    backgroundColor: '#00000099',
  },
  skipText: {
    fontFamily: 'demi',
    fontSize: textSize(isTablet ? 22 : 16),
    color: 'white',
    textDecorationLine: 'underline',
  },
  pressed: { opacity: 0.6 },
});
