/*
 * Shows full-screen intro slides above a fixed block of buttons and leads out of the intro. Every
 * button ends in finishIntro, which updates the store, reports the first opening and writes to
 * device storage. Guests are then switched to the main state, while login and signup both navigate
 * to the Login route. Storage failures are swallowed, so they hold nobody back.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { GOOGLE_EVENT, sendGenericEvent } from '@/analytics/events';
import { quietly } from '@/analytics/quietly';
import { addButtonAction } from '@/analytics/reports';
import { KEYS } from '@/config/storageKeys';
import { Indicator } from '@/features/signin/Indicator';
import { IntroBlock } from '@/features/signin/IntroBlock';
import { go } from '@/navigation/go';
import { keyValue } from '@/platform/keyValue';
import { LinearGradient } from '@/platform/LinearGradient';
import { Picture } from '@/platform/Picture';
import { engagement } from '@/platform/vendors/engagement';
import { store } from '@/store';
import { MAIN, setSignedAction, setUserFirstEntryAction } from '@/store/actions';
import { makeRandomId } from '@/utils/randomId';
import { exactHeight, exactWidth, getDynamicHeight } from '@/utils/sizing';

const PAGE = 'landing_page';
const ignored = () => undefined;

type IntroSlide = { image: number | string; text1: string };
const SLIDES: IntroSlide[] = [];

/** Records that the intro was seen, and gives the device a new visitor id. */
function finishIntro() {
  // The store changes at once, while the two storage writes below run unawaited. Code that follows
  // must not assume that they have finished.
  store.dispatch(setUserFirstEntryAction(false));
  const values = { name: 'name' };
  sendGenericEvent([GOOGLE_EVENT], 'firstTimeOpen', values);
  quietly(() => engagement.track('firstTimeOpen', values));
  keyValue.set(KEYS.random_id, makeRandomId(30)).catch(ignored);
  keyValue.set(KEYS['@showIntro'], '1').catch(ignored);
}

/**
 * Needs no navigation call: the dispatched MAIN state is what marks the guest as let in.
 */
function enterAsGuest() {
  finishIntro();
  store.dispatch(setSignedAction(MAIN));
  addButtonAction('continue_as_guest', PAGE);
}

/**
 * The write is awaited before navigating, so that the flag is already stored when the login page
 * opens. Since a rejection is caught first, a failed write still leads to the page. Both buttons
 * take this path and differ only in the reported name.
 */
async function openLoginPage(button: 'login' | 'signup') {
  addButtonAction(button, PAGE);
  await keyValue.set(KEYS.openLoginPage, 'yes').catch(ignored);
  finishIntro();
  go.to('Login');
}

/**
 * Layers depend on their order: the picture lies at the bottom, the gradient darkens its lower
 * part, and the white text and indicator are drawn last to stay readable.
 */
const Slide = ({ slide, index }: { slide: IntroSlide; index: number }) => (
  <View style={styles.slide}>
    <Picture source={slide.image} style={StyleSheet.absoluteFill} />
    <LinearGradient colors={['#FFFFFF00', '#00000014', '#00000059', '#000000']} locations={[0, 0.53, 0.65, 1]} style={StyleSheet.absoluteFill} />
    <Text style={styles.headline}>{slide.text1}</Text>
    <Indicator itemCount={SLIDES.length} currentIndex={index} indicatorActiveColor="#DB7093" />
  </View>
);

/** The intro slides, with buttons to sign up, to log in and to go on as a guest. */
export default function Launcher() {
  return (
    <View style={styles.page}>
      <ScrollView horizontal pagingEnabled showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled">
        {SLIDES.map((slide, index) => (
          <Slide key={slide.text1} slide={slide} index={index} />
        ))}
      </ScrollView>
      <IntroBlock isLast goToSkip={enterAsGuest} goToLogin={() => openLoginPage('login')} goToSignup={() => openLoginPage('signup')} />
    </View>
  );
}

/**
 * A slide is as wide as the screen because paging stops at multiples of the scroll view's width;
 * another width would leave slides resting off centre.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'black' },
  slide: { width: exactWidth(100), height: exactHeight(100), paddingTop: exactHeight(62), alignItems: 'center', gap: 24 },
  headline: { fontFamily: 'demi', fontSize: getDynamicHeight(24), lineHeight: getDynamicHeight(32), textAlign: 'center', color: 'white' },
});
