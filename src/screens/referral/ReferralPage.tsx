/*
 * Shows a logged-in shopper their referral code and link with ways to pass them on, and shows a
 * guest a request to log in. Loading first checks for a token, then fetches the reward amount and
 * the code, and stores the code in the profile. The page picks its view from the result: a notice
 * while there is none, the guest's view for null and the invitation otherwise. Sharing uses a
 * message made from the code and the amount, while copying takes the link alone.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { dataOf, Refusal } from '@/api/answers';
import { HomeApi } from '@/api/home';
import { fetchToken, sameLogin } from '@/api/identity';
import { AppText } from '@/components/AppText';
import { ScreenNotice, useLoaded } from '@/components/async';
import { GenericButton } from '@/components/buttons';
import { PressableFace } from '@/components/buttons/PressableFace';
import { SimpleHeader } from '@/components/headers';
import { SvgImage } from '@/components/SvgImage';
import { DefaultFooter } from '@/components/tabBar';
import { getCopyXml, getShareButtonSvgXml } from '@/icons/library/contact';
import { useGo } from '@/navigation/go';
import { setReferralCode } from '@/shopper/profile';
import { fetchCartItems } from '@/shopper/sync';
import { store } from '@/store';
import { setSignedAction, SIGN_IN } from '@/store/actions';
import { GREY, INK, LINE, MUTED, PAPER } from '@/utils/colors';
import { getDynamicWidth, width } from '@/utils/sizing';
import { copy, fetchCode, giftMessage, referralLink, share } from './invitation';
import { NETWORKS } from './networks';

/**
 * Either text can be empty: the amount after a refusal, the code if none was given.
 */
type Offer = { amount: string; referCode: string };

/** If the server refuses to name the amount, the page still shows the code; if the request fails, the page offers to try again. */
const fetchAmount = () =>
  dataOf(HomeApi.getReferralAmount(), '').catch((error: unknown) => {
    if (error instanceof Refusal) return '';
    throw error;
  });

/** Null for a guest, whose cart and wishlist aren't fetched, as only the device has them. */
async function loadOffer(): Promise<Offer | null> {
  if (!(await fetchToken())) return null;
  // Taken before the requests start, so that the check further down can tell whether the login has
  // changed while they ran.
  const isSameLogin = sameLogin();
  // Neither call is awaited, so the page doesn't wait for the cart or the wishlist.
  fetchCartItems('cart');
  fetchCartItems('wish');
  const amount = await fetchAmount();
  const referCode = (await fetchCode()).toUpperCase();
  // A code that arrives after a change of login is not stored, as it would end up in the wrong
  // profile. An empty code isn't stored either, but the offer is still returned and the page is
  // drawn without its boxes.
  if (referCode && isSameLogin()) setReferralCode(referCode);
  return { amount: `${amount}`, referCode };
}

const Heading = ({ children }: { children: string }) => (
  <AppText role="heading" aria-level={1} font="demi" size={24} line={31}>
    {children}
  </AppText>
);

/**
 * The label is spoken before the text, as in "Copy the link" followed by the link, so a screen
 * reader tells both the action and its object.
 */
type BoxProps = { text: string; isCode?: boolean; icon: string; label: string; onPress: () => void };

/**
 * The icon is placed absolutely and takes up 16 + 18 = 34 from the right edge, which the box's
 * side padding of 44 keeps free of text.
 */
const Box = ({ text, isCode, icon, label, onPress }: BoxProps) => (
  <PressableFace label={`${label} ${text}`} onPress={onPress} pressedLook="dim" style={styles.box}>
    <AppText font={isCode ? 'bold' : 'reg'} size={isCode ? 18 : 14} align="center">
      {text}
    </AppText>
    <View style={styles.boxIcon}>
      <SvgImage svg={icon} width={18} height={18} />
    </View>
  </PressableFace>
);

/**
 * Without a code both boxes are hidden, and the row of logos stays as the one thing to press,
 * which then loads the offer again.
 */
function Invitation({ amount, referCode, retry }: Offer & { retry: () => void }) {
  const link = referralLink(referCode);
  // An invitation without a code earns nobody anything, so without one the press loads it again.
  const onShare = () => (referCode ? share(giftMessage(referCode, amount)) : retry());
  const copyLink = () => copy(link, 'Referral link copied successfully.');
  // The row of logos is a single button: whichever logo is touched, the same share action runs.
  return (
    <ScrollView contentContainerStyle={styles.column}>
      <Heading>{`Gift ${amount}  RUVO coins to your friends and family`}</Heading>
      <AppText size={15} line={22} color={GREY}>
        Ask your friends to enter the referral code while signing up. They get {amount} coins in their wallet instantly. When they make their first
        purchase, you get Rs. {amount} too!
      </AppText>
      {!!referCode && <Box text={referCode} isCode icon={getShareButtonSvgXml()} label="Share the code" onPress={onShare} />}
      <AppText color={GREY}>or share this link:</AppText>
      {!!referCode && <Box text={link} icon={getCopyXml()} label="Copy the link" onPress={copyLink} />}
      <AppText font="demi">Share Via:</AppText>
      <PressableFace label="Share via another app" onPress={onShare} pressedLook="dim" style={styles.networks}>
        {NETWORKS.map((logo) => (
          <SvgImage key={logo} svg={logo} width={LOGO} height={LOGO} />
        ))}
      </PressableFace>
      <AppText size={12} line={18} color={MUTED}>
        {"You'll see a preview before anything gets posted. Please share the offer only with folks you know would be happy to receive it."}
      </AppText>
    </ScrollView>
  );
}

/**
 * The void drops what dispatch returns, so the press handler gives nothing back.
 */
const login = () => void store.dispatch(setSignedAction(SIGN_IN));

/**
 * The amount is fixed text here, because loading stops for a guest before the amount is requested.
 */
const GuestInvitation = () => (
  <View style={[styles.screen, styles.column]}>
    <Heading>Login and get ₹ 300 for every referral</Heading>
    <View style={styles.guest}>
      <AppText size={16} line={24} color={GREY} align="center">
        {"We're glad that you want to refer RUVO to your dear ones. Please create an account or login to your account before that. "}
      </AppText>
      <GenericButton title="Login" backgroundColor={INK} textColor="white" borderRadius={6} marginTop={20} width={width - 140} onPress={login} />
    </View>
  </View>
);

export function ReferralPage() {
  const go = useGo();
  // Null data with the status "ready" is a valid result that stands for a guest, so the status
  // must be checked before the data. The notice gets the whole object, including the retry that
  // the invitation uses too.
  const offer = useLoaded('offer', loadOffer);
  useEffect(() => addPageOpenAnalytics('ReferralPage'), []);
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <SimpleHeader showBack onPress={go.back} />
      {offer.status !== 'ready' && <ScreenNotice {...offer} />}
      {offer.status === 'ready' && (offer.data ? <Invitation {...offer.data} retry={offer.retry} /> : <GuestInvitation />)}
      <DefaultFooter pageName="ReferralPage" />
    </SafeAreaView>
  );
}

/**
 * An eighth of the width left after 32 is taken off: a width of 392 gives logos of 45.
 */
const LOGO = (width - 32) / 8;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  column: { gap: 16, padding: getDynamicWidth(20) },
  box: {
    justifyContent: 'center',
    minHeight: 52,
    paddingHorizontal: 44,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 6,
    backgroundColor: PAPER,
  },
  boxIcon: { position: 'absolute', right: 16 },
  networks: { flexDirection: 'row', alignSelf: 'flex-start', gap: 16 },
  guest: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 60 },
});
