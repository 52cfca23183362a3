/*
 * Draws the page on which a shopper gets a referral code and passes it on. The loaded value steers
 * the whole page: undefined shows the skeleton, null shows the login prompt, and a string shows
 * the code box and the share button. An empty string is a failed load, and then a press on either
 * button loads again instead of copying or sharing. The code and the ready texts come from the
 * invitation module, which also reports to the shopper, so this screen keeps no error state of its
 * own.
 */
import { useEffect } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { fetchToken } from '@/api/identity';
import { AppText } from '@/components/AppText';
import { useLoaded } from '@/components/async';
import { GenericButton } from '@/components/buttons';
import { PressableFace } from '@/components/buttons/PressableFace';
import { NewHeader } from '@/components/headers';
import { CachedImage } from '@/components/pictures';
import { ProductPageSkeleton } from '@/components/spinners';
import { SvgImage } from '@/components/SvgImage';
import { setPageToOpen } from '@/config/pageToOpen';
import { settings } from '@/config/settings';
import { getCopyXml, getWhatsappWhiteXml } from '@/icons/library/contact';
import { useGo } from '@/navigation/go';
import { isTablet } from '@/platform/device';
import { store } from '@/store';
import { setSignedAction, SIGN_IN } from '@/store/actions';
import { GREY, INK, LIGHT_PINK, PALE_PINK } from '@/utils/colors';
import { responsiveHeight, responsiveWidth } from '@/utils/sizing';
import { copy, fetchCode, share, trustMessage } from './invitation';

/**
 * The texts double as React keys, so no two may be the same. Position matters too: the last one
 * gets the hollow dot and no line below it.
 */
const STEPS = ['Refer your friends and family to RUVO', 'They buy RUVO Jewellery', 'You get a free gift on your next order, post return window'];
const POLICY = { url: `${settings.brandInfoUrl}/refferal-tnc`, title: 'Ruvo Referral Policy' };

/**
 * The styles are declared at the end of the module. Reading them here works because the body runs
 * at render, when the module has finished loading.
 */
const Point = ({ pendingState }: { pendingState: boolean }) => <View style={pendingState ? styles.pendingPoint : styles.point} />;

/**
 * The space between steps is padding inside the row, not a gap between rows. The rail is stretched
 * with its row, so the connecting line covers that space too.
 */
const PointText = ({ text, isLast }: { text: string; isLast: boolean }) => (
  <AppText size={16} color="black" style={[styles.pointText, !isLast && styles.followed]}>
    {text}
  </AppText>
);

/** The steps as dots on a line. The last dot is always hollow, whatever the shopper's friends have done. */
const HowItWorks = () => (
  <View style={styles.steps}>
    {STEPS.map((text, place) => {
      // With three steps, place 2 is the last. It draws no line, as there is no dot below to
      // reach.
      const isLast = place === STEPS.length - 1;
      return (
        <View key={text} style={styles.step}>
          <View style={styles.rail}>
            {!isLast && <View style={styles.line} />}
            <Point pendingState={isLast} />
          </View>
          <PointText text={text} isLast={isLast} />
        </View>
      );
    })}
  </View>
);

/**
 * The "Copy" sign is positioned absolutely at the right edge, so it takes no room and the code
 * stays centred in the box. For an empty code the box is still drawn and can still be pressed,
 * which is how the shopper gets a second try.
 */
const ReferralCode = ({ code, onPress }: { code: string; onPress: () => void }) => (
  <PressableFace label={`Copy the code ${code}`} onPress={onPress} pressedLook="dim" style={styles.code}>
    <AppText font="bold" size={16}>
      {code}
    </AppText>
    <View style={styles.copy}>
      <SvgImage svg={getCopyXml()} width={14} height={16} />
      <AppText size={13}>Copy</AppText>
    </View>
  </PressableFace>
);

const ReferAction = ({ onPress }: { onPress: () => void }) => (
  <PressableFace onPress={onPress} style={styles.refer}>
    <SvgImage svg={getWhatsappWhiteXml()} width={GUTTER} height={GUTTER} />
    <AppText font="demi" color="white">
      Refer now
    </AppText>
  </PressableFace>
);

/**
 * The page to open is stored before the action is dispatched, so that whatever reacts to the
 * action can already read it.
 */
function login() {
  setPageToOpen('ReferralScreen');
  store.dispatch(setSignedAction(SIGN_IN));
}

const GuestPrompt = () => (
  <>
    <AppText color={GREY} align="center">
      Login to get your referral code
    </AppText>
    <GenericButton title="Login" backgroundColor={INK} textColor="white" borderRadius={6} onPress={login} />
  </>
);

/** Null for a guest, who has none. */
const loadCode = async () => ((await fetchToken()) ? fetchCode() : null);

export function ReferralScreen() {
  const go = useGo();
  // fetchCode turns its own failures into an empty string, so a failed request for the code still
  // ends the skeleton and leads to the code box.
  const { data: code, retry } = useLoaded('code', loadCode);
  // The arrow function hands the call's result to React as the effect's cleanup, so
  // addPageOpenAnalytics has to return a function or nothing.
  useEffect(() => addPageOpenAnalytics('ReferralScreen'), []);

  // Without a code there is nothing to share, so both buttons load it again.
  const copyCode = () => (code ? copy(code, 'Code has been copied to clipboard') : retry());
  // The event is sent only with a real code, and before the share sheet opens. It therefore counts
  // presses on the button, not invitations that were really sent.
  const refer = () => {
    if (!code) return retry();
    sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], 'REFERRAL_SHARE', { code });
    share(trustMessage(code));
  };

  // Both checks on the code must stay strict. A loose test such as !code would treat the empty
  // string of a failed load like a guest and ask a signed-in shopper to log in.
  return (
    <SafeAreaView style={styles.screen}>
      <NewHeader showBack titleText="Refer and Earn" page="ReferralScreen" />
      {code === undefined ? (
        <ProductPageSkeleton />
      ) : (
        <ScrollView contentContainerStyle={styles.page}>
          <View style={styles.upper}>
            <CachedImage priority="high" uri={settings.referralBackground} contentFit="cover" style={StyleSheet.absoluteFill} />
          </View>
          <View style={styles.lower}>
            <HowItWorks />
            {code === null ? (
              <GuestPrompt />
            ) : (
              <>
                <ReferralCode code={code} onPress={copyCode} />
                <ReferAction onPress={refer} />
              </>
            )}
            <AppText font="demi" align="center">
              The excellent time to bring your friends to RUVO is now
            </AppText>
            <Pressable role="link" hitSlop={12} onPress={() => go.push('SimpleWebPage', { data: POLICY })}>
              <AppText align="center" style={styles.link}>
                All about referral program
              </AppText>
            </Pressable>
          </View>
        </ScrollView>
      )}
    </SafeAreaView>
  );
}

/**
 * GUTTER and MIDDLE have to stand above the style sheet, which reads them while the module loads.
 * The components above read GUTTER only at render.
 */
const GUTTER = responsiveWidth(5);
/** From the top of a step to the middle of its first line. */
const MIDDLE = responsiveWidth(2.5);

/**
 * Dots, line and text share one centre, MIDDLE below the top of a row. If MIDDLE were 10, the
 * small dot would span 7.5 to 12.5, the hollow one 5 to 15, and the text line would be 20 high.
 * The line starts at 10 and ends 10 below its row, at the centre of the next dot. That holds only
 * while the rows have no gap between them. The hollow dot is filled white to cover the end of the
 * line.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: 'white' },
  page: { flexGrow: 1 },
  upper: { flexGrow: 1, minHeight: responsiveHeight(30), backgroundColor: PALE_PINK },
  lower: { minHeight: isTablet ? '33%' : '50%', gap: 14, padding: GUTTER },
  steps: { flexGrow: 1 },
  step: { flexDirection: 'row', gap: 12 },
  rail: { width: 10, alignItems: 'center' },
  line: { position: 'absolute', top: MIDDLE, bottom: -MIDDLE, width: 1, backgroundColor: 'black' },
  point: { width: 5, height: 5, marginTop: MIDDLE - 2.5, borderRadius: 3, backgroundColor: 'black' },
  pendingPoint: { width: 10, height: 10, marginTop: MIDDLE - 5, borderWidth: 1, borderRadius: 5, backgroundColor: 'white' },
  pointText: { flex: 1, lineHeight: 2 * MIDDLE },
  followed: { paddingBottom: 16 },
  code: { minHeight: 50, alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderStyle: 'dashed', borderRadius: 4 },
  copy: { position: 'absolute', right: 14, flexDirection: 'row', alignItems: 'center', gap: 6 },
  refer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    minHeight: 48,
    borderRadius: responsiveWidth(1.25),
    backgroundColor: LIGHT_PINK,
  },
  link: { textDecorationLine: 'underline' },
});
