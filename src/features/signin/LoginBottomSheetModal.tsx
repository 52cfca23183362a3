/*
 * Shows the sign-in form in a bottom sheet, with a logo, a heading and a banner above it. The
 * state and the handlers of the sign-in arrive in `view` and go on to the form, while this
 * component adds only the banner, the corner button and the analytics events. The sheet is visible
 * for as long as it is mounted, so the parent closes it by no longer rendering it.
 */
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { AdaptiveImage } from '@/components/pictures/AdaptiveImage';
import { BottomSheet } from '@/components/windows/BottomSheet';
import { useRemoteConfig } from '@/config/remoteConfig';
import { settings } from '@/config/settings';
import { CloseIcon } from '@/icons/CloseIcon';
import { FAINT } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { textOf, useLoginBlock } from './loginContent';
import { LoginForm } from './LoginForm';
import { LoginLogo } from './LoginLogo';
import type { LoginViewProps } from './loginView';
import { textSize } from './textSize';

/** The sign-in as a sheet, over the screen that requires it. */
export function LoginBottomSheetModal(view: LoginViewProps) {
  // Both hooks run on each render, before any choice between their values, as React needs the same
  // order of hooks every time.
  const remoteBanner = textOf(useRemoteConfig().bottom_sheet_banner);
  const block = useLoginBlock();
  // The remote config comes first, then the banner of the login block, then the default. With
  // neither of the first two set, the address is settings.mediaUrl followed by login-banner.svg.
  const banner = remoteBanner || (textOf(block.bottom_sheet_banner) ?? `${settings.mediaUrl}login-banner.svg`);

  // Builds a press handler that runs the action first and reports the event afterwards, so an
  // action that throws leaves no event.
  const leave = (action: () => void, event: string) => () => {
    action();
    sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], event);
  };
  // A close that comes from the sheet itself calls onModalClose directly, without the event that
  // the corner button sends. The corner holds Skip in checkout mode and a close icon otherwise,
  // each with its own action and event. Taps are "handled" so that a button works at the first tap
  // while the keyboard is open.
  return (
    <BottomSheet visible label="Login/Sign up" onClose={view.onModalClose} staysOnTap>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {view.checkoutMode ? (
          <Pressable
            role="button"
            onPress={leave(view.onSkip, 'LoginBottomSheetSkip')}
            hitSlop={12}
            style={({ pressed }) => [styles.corner, pressed && styles.pressed]}>
            <Text style={styles.skip}>Skip</Text>
          </Pressable>
        ) : (
          <Pressable
            role="button"
            accessibilityLabel="Close"
            onPress={leave(view.onModalClose, 'LoginBottomSheetClose')}
            hitSlop={12}
            style={({ pressed }) => [styles.corner, pressed && styles.pressed]}>
            <CloseIcon clr="black" size={responsiveWidth(6)} />
          </Pressable>
        )}
        <View style={styles.head}>
          <LoginLogo address={textOf(block.app_logo)} />
          <Text role="heading" aria-level={2} style={styles.heading}>
            {view.subtitle}
          </Text>
        </View>
        <AdaptiveImage image={banner} width={responsiveWidth(90)} styles={styles.banner} />
        <LoginForm view={view} keepsTyping verifyTitle="Login" />
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { padding: responsiveWidth(5) },
  corner: { alignSelf: 'flex-end' },
  skip: { fontFamily: 'reg', fontSize: textSize(16), color: FAINT, textDecorationLine: 'underline' },
  head: { alignItems: 'center', marginTop: responsiveWidth(2.5), marginBottom: responsiveWidth(5) },
  heading: { fontFamily: 'reg', fontSize: getDynamicWidth(16), textAlign: 'center', color: 'black' },
  banner: { marginBottom: responsiveWidth(5), borderRadius: 10 },
  pressed: { opacity: 0.6 },
});
