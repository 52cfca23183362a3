/*
 * Shows the first of the three gift card screens: a carousel of card pictures that advances by
 * itself, three numbered steps, and a button that goes on to GiftCardStep2. The carousel's page is
 * kept inside the carousel's own component, so a change of slide renders only that part again, not
 * the steps and the button below it. Nothing is entered here, and the button passes no parameters,
 * so the next screen starts from its own blank form.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { AppText } from '@/components/AppText';
import { BlackButtonCustom } from '@/components/buttons';
import { CustomCarousel } from '@/components/carousel';
import { NewHeader } from '@/components/headers';
import { useScreenFocus } from '@/components/useScreenFocus';
import { GIFT_CARDS } from '@/icons/walletPictures';
import { useGo } from '@/navigation/go';
import { SvgText } from '@/platform/SvgText';
import { GREY, MUTED, PALE_PINK, PINK } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';

/**
 * Counted from the moment a slide becomes the current one, not from the last tick of a fixed
 * clock.
 */
const SLIDE_MS = 5000;

/**
 * The order matters, as each step's number is its index plus one. The heading also serves as the
 * React key, so two steps must not share one.
 */
const STEPS = [
  ['Gifting with Ease', 'Click on create gift card below and get started'],
  ['Instant Gift Card', 'Select phone number or email, send instant card'],
  ['Buy like Debit Card', 'Redeem 100% amount on next order with RUVO.'],
];

/**
 * The picture keeps a 3:2 shape: if the full width is 360, the height is 360 / 1.5 = 240. The
 * function can use `styles` although that is declared further down, because it runs only when a
 * slide is rendered.
 */
const renderCard = (xml: string) => (
  <View style={styles.slide}>
    <SvgText xml={xml} width={responsiveWidth(100)} height={responsiveWidth(100) / 1.5} />
  </View>
);

/**
 * Owns the current page and hands it to the carousel, which reports a swipe back through setPage.
 * Both the timer and the shopper thus change the same state.
 */
function Cards() {
  const [page, setPage] = useState(0);
  const isFocused = useScreenFocus();
  // Each run sets a single timeout. Changing the page, by timer or by swipe, runs the effect
  // again, so the clean-up cancels the old timeout and the new slide gets its full five seconds.
  useEffect(() => {
    // No timer runs while another screen is in front. The page is kept, so the carousel resumes at
    // the same slide.
    if (!isFocused) return;
    // The remainder wraps the last slide to the first: with four pictures, page 3 gives (3 + 1) %
    // 4 = 0.
    const timer = setTimeout(() => setPage((page + 1) % GIFT_CARDS.length), SLIDE_MS);
    return () => clearTimeout(timer);
  }, [page, isFocused]);
  return <CustomCarousel data={GIFT_CARDS} renderItem={renderCard} activeIndex={page} handleManualSnap={setPage} paginationStyle="pinkDotted" />;
}

/** The name of the service that issues the cards. Its size is in design units. */
const PoweredByLogo = ({ width, height }: { width: number; height: number }) => (
  <AppText font="bold" size={height * 0.9} line={height} color={GREY} align="center" style={{ width: getDynamicWidth(width) }}>
    Qwikcilver
  </AppText>
);

export function GiftCardStep1() {
  const go = useGo();
  // The empty list makes this one report per mount, not one per visit: coming back from a later
  // step to the mounted screen doesn't repeat it.
  useEffect(() => addPageOpenAnalytics('GiftCardStep1'), []);
  return (
    <SafeAreaView style={styles.page}>
      <NewHeader showBack titleText="Gift Card" subtitleText="Step 1 / 3" />
      <ScrollView contentContainerStyle={styles.content}>
        <Cards />
        <AppText role="heading" font="demi" size={18} align="center">
          How it works?
        </AppText>
        <View style={styles.steps}>
          {STEPS.map(([heading, text], index) => (
            <View key={heading} style={styles.step}>
              <View style={styles.number}>
                <AppText font="bold" size={16} color={PINK}>
                  {index + 1}
                </AppText>
              </View>
              <AppText font="demi" size={12} align="center">
                {heading}
              </AppText>
              <AppText size={12} line={17} color={GREY} align="center">
                {text}
              </AppText>
            </View>
          ))}
        </View>
        <BlackButtonCustom buttonText="Create a Gift Card" Styles={styles.button} onPress={() => go.to('GiftCardStep2')} />
        <View style={styles.lines}>
          <AppText font="demi">Learn more</AppText>
          <AppText style={styles.link}>RUVO Cards for Corporate</AppText>
          <AppText style={styles.link}>Terms and Conditions</AppText>
        </View>
        <View style={styles.lines}>
          <AppText size={12} color={MUTED}>
            Powered by
          </AppText>
          <PoweredByLogo width={167} height={20} />
        </View>
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { gap: responsiveWidth(5), paddingBottom: responsiveWidth(6) },
  slide: { alignItems: 'center' },
  steps: { flexDirection: 'row', gap: responsiveWidth(2), paddingHorizontal: responsiveWidth(4) },
  step: { flex: 1, alignItems: 'center', gap: 6 },
  number: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center', borderRadius: 18, backgroundColor: PALE_PINK },
  button: { marginBottom: 0 },
  lines: { alignItems: 'center', gap: 6 },
  link: { color: '#FA4169', textDecorationLine: 'underline' },
});
