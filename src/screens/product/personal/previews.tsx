/*
 * Draws the live previews of a personalised piece: names cut out of metal, a name engraved into a
 * bar, or two letter pictures. The typed names come from the page's state, while finish, font and
 * add-on arrive as props. Cut names and the bar hand their body to the same chain wrapper and
 * shrink their text by an estimated width, without measuring it. Until a name is typed, sample
 * text or sample letters take its place, so the text is never empty when its length is used as a
 * divisor.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type TextStyle } from 'react-native';
import type { NameNumber } from '@/api/personalisation';
import { SvgImage } from '@/components/SvgImage';
import { settings } from '@/config/settings';
import { fontFamily } from '@/platform/fonts';
import { LinearGradient } from '@/platform/LinearGradient';
import { Picture } from '@/platform/Picture';
import { MUTED } from '@/utils/colors';
import { responsiveWidth, width } from '@/utils/sizing';
import { usePageState, type Engraving } from '../page';
import { CHAIN, chainXml, getEngravedColor, letterMetal, lighten, plateMetal } from './metals';
import { nameNumbers } from './names';

type PreviewProps = Pick<Engraving, 'addOn' | 'finish'> & { font: string };

const W = width - 72;
const SAMPLE = 'Preview Text';
/**
 * Card heights as shares of W, indexed by the number of names less one: three names give 0.6 * W.
 * The list therefore has to cover every possible count, as a missing entry would make the height
 * NaN. The first entry also sizes the bar's card and the squares of the initials.
 */
const HEIGHTS = [0.39, 0.39, 0.6, 0.8];
/** The width of a letter relative to the font size. It is generous, as some fonts are wide. */
const LETTER_WIDTH = 0.52;
/** Imitates light from above: each veil brightens the letters from their top down to this share of the line. */
const VEILS = [0.4, 0.45, 0.5, 0.55, 0.6];

/**
 * Names are numbered from 1, but the state's array starts at 0: name 2 is names[1].
 */
const useName = (number: NameNumber) => usePageState(({ names }) => names[number - 1]);

/** The font size for a text, so that a long name becomes smaller instead of being cut off. */
const fittingSize = (size: number, text: string, space: number) => Math.min(size, space / (text.length * LETTER_WIDTH));

/** Renders a pendant between the two ends of its chain. They are fixed to it `top` below its upper edge and `inset` inside its sides. */
function OnChain({ metal, top, inset, children }: { metal: string; top: number; inset: number; children: ReactNode }) {
  const chain = <SvgImage svg={chainXml(metal)} {...CHAIN} />;
  // Puts the lower inner corner of the chain's box on the fixing point: with its upper edge at top
  // - CHAIN.height, its lower edge lies exactly at `top`. The right end uses the same distances,
  // counted from the right side.
  const [above, beside] = [top - CHAIN.height, inset - CHAIN.width];
  return (
    <View>
      <View style={[styles.chain, { top: above, left: beside }]}>{chain}</View>
      <View style={[styles.chain, styles.mirrored, { top: above, right: beside }]}>{chain}</View>
      {children}
    </View>
  );
}

/**
 * Only the first two ids depend on whether a name was typed. A filled second name gets no id,
 * while the third and fourth keep theirs either way.
 */
const rowTestId = (number: NameNumber, isEmpty: boolean) =>
  [
    isEmpty ? 'product_page_preview_text_dummy1' : 'product_page_preview_text1',
    isEmpty ? 'product_page_secondary_text' : undefined,
    'product_page_third_text',
    'product_page_fourth_text',
  ][number - 1];

/** One name cut out of metal, made of layers of the same text: its edge with the shadow, its front, and the light on it. */
function CutName({ addOn, finish, font, number, line }: PreviewProps & { number: NameNumber; line: number }) {
  const name = useName(number);
  const text = name || SAMPLE;
  const metal = letterMetal(finish);
  // The add-on may set a size for each name; a missing, zero or unreadable one counts as 7. The
  // text may then fill 0.86 of W, so ten letters get at most 0.86 * W / 5.2, about 0.165 * W.
  const fontSize = fittingSize(responsiveWidth(Number(addOn[`fontSizeText${number}`]) || 7), text, 0.86 * W);
  // In some fonts parts of the letters reach beyond their line.
  const margin = fontSize / 2;
  const letters: TextStyle = { fontFamily: fontFamily(font), fontSize, lineHeight: line, padding: margin };
  // The layers share text, font and padding, so that their letters line up. A testID is passed for
  // the front layer alone, which keeps the copies from being found in its place.
  const layer = (look: TextStyle, testID?: string) => (
    <Text numberOfLines={1} allowFontScaling={false} testID={testID} style={[letters, look]}>
      {text}
    </Text>
  );
  // The negative margin takes back the padding, so rows are spaced by `line` alone, and the
  // falling zIndex keeps a name above the padding of the next one. Positions inside must add the
  // margin again, as they count from the padded edge. Each veil clips a full-height copy of the
  // text: the upper 0.4 of the line lies under all five veils and the part below 0.6 under none,
  // which gives a stepped gradient.
  return (
    <View style={{ zIndex: -number, marginVertical: -margin }}>
      <OnChain metal={metal} top={margin + 0.54 * line} inset={margin + 2}>
        <View aria-hidden style={styles.edge}>
          {layer({ color: lighten(metal, -0.5), ...styles.shadow })}
        </View>
        <View>{layer({ color: lighten(metal, -0.2) }, rowTestId(number, !name))}</View>
        {VEILS.map((share) => (
          <View key={share} aria-hidden style={[styles.veil, { height: margin + share * line }]}>
            {layer({ color: lighten(metal, 0.3), height: line + 2 * margin, flexShrink: 0 })}
          </View>
        ))}
      </OnChain>
    </View>
  );
}

export function CutNames(props: PreviewProps) {
  const numbers = nameNumbers(props.addOn);
  // Several names in Streetwear get lower lines, 12 instead of 14. The names share this line
  // height even when their font sizes differ.
  const line = responsiveWidth(props.font === 'Streetwear' && numbers.length > 1 ? 12 : 14);
  return (
    <View style={[styles.card, { minHeight: HEIGHTS[numbers.length - 1] * W }]}>
      <View style={styles.names}>
        {numbers.map((number) => (
          <CutName key={number} {...props} number={number} line={line} />
        ))}
      </View>
    </View>
  );
}

/** The first name, engraved into a polished bar. */
export function Plate({ finish, font }: PreviewProps) {
  const name = useName(1);
  const text = name || SAMPLE;
  const metal = plateMetal(finish);
  // All the stops are derived from the one metal colour, so the reflections follow the finish.
  const shine = [lighten(metal, 0.1), lighten(metal, 0.72), lighten(metal, 0.35), metal, lighten(metal, 0.45), lighten(metal, -0.1)] as const;
  // The text may fill 0.68 of W, which leaves a rim inside the bar's 0.76. At a size of 0.1 * W
  // thirteen letters fit, and from the fourteenth on the text shrinks.
  return (
    <View style={[styles.card, styles.low]}>
      <OnChain metal={metal} top={9} inset={7}>
        <LinearGradient colors={shine} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0.7 }} style={[styles.plate, { borderColor: lighten(metal, -0.18) }]}>
          <Text
            numberOfLines={1}
            allowFontScaling={false}
            testID={name ? 'product_page_preview_text' : 'product_page_preview_text_dummy'}
            style={[
              styles.groove,
              { fontFamily: fontFamily(font), fontSize: fittingSize(0.1 * W, text, 0.68 * W), color: finish.textColor || MUTED },
            ]}>
            {text}
          </Text>
        </LinearGradient>
      </OnChain>
    </View>
  );
}

export function Initials({ finish }: PreviewProps) {
  const name = (useName(1) || 'DR').toUpperCase();
  // Just the first two characters are shown. A missing or blank one still takes up its square, so
  // the other letter keeps its place.
  return (
    <View style={styles.initials}>
      {[name[0], name[1]].map((letter, place) => (
        <View key={place} style={styles.initial}>
          {!!letter?.trim() && (
            <Picture
              source={`${settings.initialsUrl}${getEngravedColor(finish)}_${encodeURIComponent(letter)}.png`}
              accessibilityLabel={letter}
              style={styles.initial}
            />
          )}
        </View>
      ))}
    </View>
  );
}

/**
 * The zIndex of 0 on `names` gives the rows a stacking context of their own; without it their
 * negative values could put them behind the card's white background.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 15,
    backgroundColor: 'white',
    boxShadow: '0 1px 6px rgba(30, 31, 32, 0.14)',
  },
  names: { alignItems: 'center', paddingTop: 0.09 * W, paddingBottom: 0.03 * W, zIndex: 0 },
  low: { height: HEIGHTS[0] * W, paddingTop: 0.08 * W },
  chain: { position: 'absolute', ...CHAIN },
  mirrored: { transform: [{ scaleX: -1 }] },
  edge: { position: 'absolute', top: 1, left: 0.5, width: '100%' },
  shadow: { textShadowColor: 'rgba(60, 40, 20, 0.3)', textShadowOffset: { width: 1, height: 2.5 }, textShadowRadius: 3 },
  veil: { position: 'absolute', top: 0, left: 0, width: '100%', overflow: 'hidden', opacity: 0.26 },
  plate: {
    width: 0.76 * W,
    height: 0.17 * W,
    justifyContent: 'center',
    borderRadius: 7,
    borderWidth: 1,
    borderBottomWidth: 2.5,
    boxShadow: '1px 5px 8px rgba(60, 40, 20, 0.25)',
  },
  groove: {
    textAlign: 'center',
    lineHeight: 0.155 * W,
    textShadowColor: 'rgba(255, 255, 255, 0.8)',
    textShadowOffset: { width: 0.5, height: 1 },
    textShadowRadius: 0.5,
  },
  initials: { flexDirection: 'row', justifyContent: 'center' },
  initial: { width: HEIGHTS[0] * W, height: HEIGHTS[0] * W },
});
