/*
 * Lays out a login card over a background picture, with the tab bar below. The remote config
 * chooses which offer goes with the form, and the login block supplies the logo.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { DefaultFooter } from '@/components/tabBar/DefaultFooter';
import { useRemoteConfig } from '@/config/remoteConfig';
import { AboveKeyboard } from '@/platform/keyboard';
import { Picture } from '@/platform/Picture';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { textOf, useLoginBlock } from './loginContent';
import { LoginForm } from './LoginForm';
import { LoginLogo } from './LoginLogo';
import type { LoginViewProps } from './loginView';
import { OfferTags } from './OfferTags';
import { SigninBonusComp } from './SigninBonusComp';

/** The page for a shopper who browses without an account. It keeps the tab bar. */
export function GuestLoginUI(view: LoginViewProps) {
  // Just one of the two offers is used: the bonus goes into the form through `beforeOtp`,
  // otherwise the tags stand above it. Any other config value, or none, means the tags.
  const hasBonus = useRemoteConfig().guest_login_offers === 'promo_coins';
  const logo = textOf(useLoginBlock().app_logo);
  // The footer stands outside the keyboard and safe areas, so only the top edge is inset here.
  // With "handled", a button in the form reacts to the first tap while the keyboard is open,
  // instead of that tap only closing it.
  return (
    <View style={styles.page}>
      <Picture source={require('@/assets/images/login_bg.jpg')} priority="high" style={StyleSheet.absoluteFill} />
      <SafeAreaView edges={['top']} style={styles.page}>
        <AboveKeyboard style={styles.page}>
          <ScrollView bounces={false} showsVerticalScrollIndicator={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
            <View style={styles.card}>
              <View style={styles.head}>
                <LoginLogo address={logo} />
                <Text role="heading" aria-level={1} style={styles.heading}>
                  Login/Sign up
                </Text>
              </View>
              {!hasBonus && <OfferTags />}
              <LoginForm view={view} beforeOtp={hasBonus && <SigninBonusComp />} />
            </View>
          </ScrollView>
        </AboveKeyboard>
      </SafeAreaView>
      <DefaultFooter pageName="Profile" />
    </View>
  );
}

/**
 * `flexGrow` lets the content fill the window, so a short card is centred and a tall one can still
 * scroll. The last two digits of the shadow's colour are its opacity: hex 20 is 32 of 255, about
 * 13%.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'center', padding: responsiveWidth(5) },
  card: {
    gap: responsiveWidth(5),
    padding: responsiveWidth(5),
    borderRadius: responsiveWidth(5),
    backgroundColor: 'white',
    boxShadow: '0 8px 28px #5C243820',
  },
  head: { alignItems: 'center' },
  heading: { fontFamily: 'reg', fontSize: getDynamicWidth(18), color: 'black' },
});
