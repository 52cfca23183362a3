/*
 * Draws the bar at the foot of the menu, which is one large link. A shopper sees the name and
 * contact from the stored profile and gets to the profile screen, while a guest sees an invitation
 * to sign in. Signing in first changes the state in the store and opens the login screen only
 * after a delay, when the screens for it are there.
 */
import { use, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { isSignedIn } from '@/api/identity';
import { AppText } from '@/components/AppText';
import { CachedImage } from '@/components/pictures';
import { SvgImage } from '@/components/SvgImage';
import { addressIn } from '@/features/profile/profileCard';
import { AvatarPlaceholderIcon } from '@/icons/features/sideMenu';
import { getPinkForwardArrow } from '@/icons/library/controls';
import { go } from '@/navigation/go';
import { store, useAppSelector } from '@/store';
import { setSignedAction, SIGN_IN } from '@/store/actions';
import { GREY } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';

/** By then, the screens of the sign-in are mounted. */
const SWITCH_MS = 500;
/**
 * The diameter of the picture before `getDynamicWidth` scales it.
 */
const AVATAR = 56;

function signIn() {
  // The two services know the event by different spellings.
  sendGenericEvent([GOOGLE_EVENT], 'MenuSiginAction');
  sendGenericEvent([MO_ENGAGE_EVENT], 'MenuSigninAction');
  // The dispatch has to come before the navigation, since "Login" can be opened only once its
  // screens are mounted. The timer isn't bound to the component, so it also fires if the footer
  // has unmounted by then.
  store.dispatch(setSignedAction(SIGN_IN));
  setTimeout(() => go.to('Login'), SWITCH_MS);
}

function openProfile() {
  sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'MenuProfileAction');
  go.to('EditProfile');
}

const Placeholder = () => <AvatarPlaceholderIcon width={AVATAR} height={AVATAR} />;

const Onward = ({ words }: { words: string }) => (
  <View style={styles.onward}>
    <AppText size={13} color={GREY}>
      {words}
    </AppText>
    <SvgImage svg={getPinkForwardArrow()} width={15} height={16} />
  </View>
);

const Guest = () => (
  <>
    <Placeholder />
    <View style={styles.lines}>
      <AppText font="demi">Guest User</AppText>
      <Onward words="Tap to Login/Sign up" />
    </View>
  </>
);

function Shopper() {
  // The profile may be missing, for example before it has loaded, so every field below is read
  // with `?.`.
  const profile = useAppSelector(({ settings }) => settings.userProfile);
  // A phone of 12345 is shown as "+91 - 12345". The email takes its place only if the phone is
  // missing or empty.
  return (
    <>
      <CachedImage uri={addressIn(profile?.dp)} style={styles.avatar} fallback={<Placeholder />} />
      <View style={styles.lines}>
        <AppText font="demi" size={16} numberOfLines={1}>{`${profile?.first_name ?? ''} ${profile?.last_name ?? ''}`}</AppText>
        <AppText size={13} color={GREY} numberOfLines={1}>
          {profile?.phone ? `+91 - ${profile.phone}` : profile?.email}
        </AppText>
      </View>
      <Onward words="My Account" />
    </>
  );
}

/** Opens the profile, or for a guest the sign-in. */
export function MenuFooter() {
  // `isSignedIn` is passed as the initializer, so it is asked once, on mounting. The footer
  // doesn't change its form while `signIn` switches the state.
  const [isShopper] = useState(isSignedIn);
  // The inset is added to the padding, so the background reaches the edge of the screen while the
  // content stays above the system's area.
  const bottom = use(SafeAreaInsetsContext)?.bottom ?? 0;
  return (
    <Pressable role="link" onPress={isShopper ? openProfile : signIn} style={[styles.footer, { paddingBottom: PADDING + bottom }]}>
      {isShopper ? <Shopper /> : <Guest />}
    </Pressable>
  );
}

/**
 * `MenuFooter` reads this only when it renders, after the module has run, so it may stand below
 * it. `styles` reads it at once, so it must stay above that.
 */
const PADDING = responsiveWidth(3);

/**
 * The radius is half of the scaled size, not of `AVATAR`, which keeps the picture a circle at any
 * scale.
 */
const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: PADDING,
    paddingTop: PADDING,
    paddingHorizontal: responsiveWidth(4),
    backgroundColor: '#FFE9ED',
  },
  avatar: { width: getDynamicWidth(AVATAR), height: getDynamicWidth(AVATAR), borderRadius: getDynamicWidth(AVATAR) / 2 },
  lines: { flex: 1, gap: 4 },
  onward: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
