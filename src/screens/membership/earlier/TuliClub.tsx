/*
 * Lays out a fixed membership page from top to bottom: header, benefits, a grid of product kinds,
 * the terms, an amount and a payment button. The one value that can change between renders is the
 * membership percentage, which goes into the first benefit. The grid is built from a constant
 * list, and its tiles share a single picture that is drawn once. The page keeps no state of its
 * own.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { AppText, Span } from '@/components/AppText';
import { BlackButtonCustom, PressableFace } from '@/components/buttons';
import { NewHeader } from '@/components/headers';
import { useZennoPercentage } from '@/config/membership';
import { RingTickDarkIcon } from '@/icons/features/navigation';
import { svgText } from '@/icons/picture';
import { disc, heart, line, solid } from '@/icons/shapes';
import { SvgText } from '@/platform/SvgText';
import { FAINT, GREY, PALE_PINK, PAPER, PINK } from '@/utils/colors';
import { FONT_SIZE_25, getDynamicWidth } from '@/utils/sizing';

/**
 * Ten entries make two full rows of five tiles. "Rings" occurs six times, so a name can't identify
 * a tile, and the grid uses the position as its key.
 */
const KINDS = ['Anklets', 'Rings', 'Bracelets', 'Chains', 'Pendants', ...Array<string>(5).fill('Rings')];
/**
 * Calculated once, when the module loads. The 56 matches the width and height of the drawing, so
 * the picture stays square at any scale.
 */
const TILE = getDynamicWidth(56);

/**
 * Shapes are painted in the order in which they are joined: the pale disc has to come first, or it
 * would cover the chain, the two beads and the heart. The chain's path is two half arcs, from x =
 * 10 to x = 46 and back, which close an ellipse around (28, 25).
 */
const ANKLET = svgText({
  width: 56,
  height: 56,
  body:
    disc([28, 28], 28, PALE_PINK) +
    line('M10 25a18 9 0 1 0 36 0a18 9 0 1 0-36 0', 2.2, FAINT, 'stroke-dasharray=".1 3"') +
    disc([17, 35.5], 2, FAINT) +
    disc([39, 35.5], 2, FAINT) +
    solid(heart(23.5, 35.5, 9), PINK),
});

const Rule = () => <View style={styles.rule} />;

/**
 * The band and the grid read as one box: the band has the rounded upper corners, and the grid
 * below it leaves out its top border.
 */
const Tiles = () => (
  <View>
    <View style={styles.band}>
      <AppText font="demi" size={16} color="white">
        1. Which Products Do You Buy Usually?
      </AppText>
    </View>
    <View style={styles.grid}>
      {KINDS.map((name, at) => (
        <View key={at} style={styles.cell}>
          <PressableFace pressedLook="dim" label={name} style={styles.tile}>
            <SvgText xml={ANKLET} width={TILE} height={TILE} />
            <AppText size={12}>{name}</AppText>
          </PressableFace>
        </View>
      ))}
    </View>
  </View>
);

/** The first draft of the membership's page. Only the gallery shows it, and none of its controls does anything. */
export function TuliClub() {
  // Turns a fraction into a percentage without the noise of floating point: 0.07 * 100 gives
  // 7.000000000000001, `toFixed(2)` makes it "7.00", and `Number` drops the zeros, so the text
  // says 7%. A fraction of 0.125 shows as 12.5%.
  const percent = Number((useZennoPercentage() * 100).toFixed(2));
  return (
    <SafeAreaView style={styles.screen}>
      <NewHeader titleText="BECOME A MEMBER" titleTextStyle={FONT_SIZE_25} containerStyle={styles.header} showClose closeContainer={styles.close} />
      <ScrollView contentContainerStyle={styles.column}>
        <AppText role="heading" font="demi" size={16}>
          Become a Member - Never miss out
        </AppText>
        <Rule />
        {[`Exclusive ${percent}% discount`, 'Get Instant Wallet Money', 'Exclusive Daily and Weekly Deals'].map((benefit) => (
          <View key={benefit} style={styles.benefit}>
            <RingTickDarkIcon size={15} />
            <AppText>{benefit}</AppText>
          </View>
        ))}
        <Rule />
        <View style={styles.treat}>
          <AppText role="heading" font="demi" size={16}>
            RUVO’s special treat
          </AppText>
          <AppText>Answer questions get extra point while</AppText>
        </View>
        <Rule />
        <Tiles />
        <AppText size={12} line={18} color={GREY}>
          By clicking ‘Pay and Become Member’. I agree to the RUVO’s Membership <Span style={styles.underlined}>Terms & Conditions</Span>, we will
          process your personal data in accordance with the RUVO’s <Span style={styles.underlined}>Privacy Policy</Span>
        </AppText>
        <View style={styles.amount}>
          <AppText font="bold">Membership Amount</AppText>
          <AppText>₹ 50.00</AppText>
        </View>
        <BlackButtonCustom buttonText="Pay and Become Member" Styles={styles.button} />
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * A cell takes 20% of the row, so five fill it exactly. That is why the grid sets only `rowGap`: a
 * gap between columns would push the fifth tile onto the next line.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  header: { paddingHorizontal: 15, paddingVertical: 15 },
  close: { backgroundColor: 'white' },
  column: { gap: getDynamicWidth(14), padding: 20 },
  rule: { height: 1, backgroundColor: PAPER },
  benefit: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  treat: { gap: 4 },
  band: { padding: getDynamicWidth(14), borderTopLeftRadius: 10, borderTopRightRadius: 10, backgroundColor: '#FA4169' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12, paddingVertical: 12, borderWidth: 1, borderTopWidth: 0, borderColor: PAPER },
  cell: { width: '20%' },
  tile: { alignItems: 'center', gap: 4 },
  underlined: { textDecorationLine: 'underline' },
  amount: { flexDirection: 'row', justifyContent: 'space-between' },
  button: { width: '100%', marginBottom: 0 },
});
