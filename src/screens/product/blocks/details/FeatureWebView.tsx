/*
 * Presents HTML from the server under a title, either in a card that shows the beginning of the
 * text or in an accordion. Both forms take the text from `fragmentOf` and render nothing if it is
 * empty. Opening or closing goes to the callback that `detailsReport` makes from the title and the
 * product. The card leaves the folding itself to `FoldedHtml`.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { HtmlBox } from '@/components/html/HtmlBox';
import { SvgImage } from '@/components/SvgImage';
import { FAST_DELIVERY } from '@/icons/quickFilterChips';
import { LinearGradient } from '@/platform/LinearGradient';
import type { ProductMini } from '@/records';
import { PALE_PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { Accordion } from '../FeatureAccordion';
import { detailsReport } from '../folding';
import { CARD, GUTTER, ROW } from '../looks';
import type { Described } from '../records';
import { FoldedHtml, fragmentOf } from './FoldedHtml';

/**
 * `newDetails` takes precedence over `moreDetails`; `basicDetails` serves only the report.
 */
type FeatureWebViewProps = { title: string; newDetails?: Described | null; moreDetails?: Described | null; basicDetails?: ProductMini | null };
/**
 * `visibleHeight` is a share, not a length: 0.2 leaves a fifth of the text's height visible while
 * closed.
 */
type NewFeatureWebViewProps = FeatureWebViewProps & { visibleHeight?: number; isShipping?: boolean };

/** A card with the description or the shipping details. */
export function NewFeatureWebView({ title, newDetails, moreDetails, basicDetails, visibleHeight = 0.2, isShipping = false }: NewFeatureWebViewProps) {
  // The order of the arguments is the order of preference. If `newDetails` has only an empty
  // `body_html` and no content, the text of `moreDetails` is used.
  const fragment = fragmentOf(newDetails, moreDetails);
  if (!fragment) return null;
  // Two views are needed: the outer one carries the card's look, the inner one clips the band to
  // the rounded corners. For shipping, a gradient between two equal whites gives a plain band, so
  // both kinds share one component.
  return (
    <View style={CARD}>
      <View style={styles.inside}>
        <LinearGradient colors={isShipping ? ['white', 'white'] : ['#FCE8ED', PALE_PINK]} style={[styles.band, isShipping && styles.centred]}>
          {isShipping && <SvgImage svg={FAST_DELIVERY} width={28} height={22} />}
          <AppText role="heading" font="demi" size={18}>
            {title}
          </AppText>
        </LinearGradient>
        <FoldedHtml
          fragment={fragment}
          title={title}
          visibleHeight={visibleHeight}
          isGrey={isShipping}
          onToggle={detailsReport(title, basicDetails)}
        />
      </View>
    </View>
  );
}

/** Not in use. The text of `NewFeatureWebView` in an accordion, where it is hidden until opened. */
export function FeatureWebView({ title, newDetails, moreDetails, basicDetails }: FeatureWebViewProps) {
  const fragment = fragmentOf(newDetails, moreDetails);
  if (!fragment) return null;
  // No `share` is passed to `HtmlBox` here, since the accordion does the hiding. The negative
  // margins widen the text by GUTTER on both sides.
  return (
    <Accordion title={title} onToggle={detailsReport(title, basicDetails)}>
      <View style={styles.edgeToEdge}>
        <HtmlBox fragment={fragment} title={title} />
      </View>
    </Accordion>
  );
}

/**
 * `inside` repeats the radius of CARD; if the two differed, the clipped content would not follow
 * the card's corners.
 */
const styles = StyleSheet.create({
  // Clipping on the card itself would cut off its shadow on iOS.
  inside: { overflow: 'hidden', borderRadius: CARD.borderRadius },
  band: { ...ROW, gap: getDynamicWidth(8), paddingHorizontal: GUTTER, paddingVertical: getDynamicWidth(12) },
  centred: { justifyContent: 'center' },
  edgeToEdge: { marginHorizontal: -GUTTER },
});
