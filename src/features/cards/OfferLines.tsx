/*
 * Holds the small lines of text that a card can show about offers, the end of a sale, delivery and
 * coupons. Apart from `OfferLine`, each one checks its own data and renders nothing when there is
 * nothing to say, so a card can include them without a test. Colours and fonts mostly come with
 * the data.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SvgImage } from '@/components/SvgImage';
import { getGetItByDeliverySvg } from '@/icons/library/deliveryAndStores';
import { getOffersBlueSvg, getPinkPercentCircle } from '@/icons/library/offers';
import type { ProductMini } from '@/records';
import { GREY, INK } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import type { CardLook } from './cardLook';
import { SaleEndComp } from './SaleEndComp';

/**
 * Any field may be missing. An absent or empty colour or font falls back to `BLUE` or 'demi'.
 */
type Offer = Partial<Record<'title' | 'code' | 'code_font_color' | 'code_font_family' | 'title_font_color' | 'title_font_family', string>>;

/** In the wishlist: the offer that the product is part of. */
export function OfferLine({ offer }: { offer: Offer }) {
  const title = { color: offer.code_font_color || BLUE, fontFamily: offer.code_font_family || 'demi' };
  const code = { color: offer.title_font_color || BLUE, fontFamily: offer.title_font_family || 'demi' };
  return (
    <View style={styles.wrapping}>
      <Text style={[styles.small, title]}>{offer.title}</Text>
      <SvgImage svg={getOffersBlueSvg()} width={responsiveWidth(5)} height={responsiveWidth(5)} />
      <Text style={[styles.small, code]}>{offer.code}</Text>
    </View>
  );
}

/** The time until the sale ends. Shown only if it hasn't ended when the card is first rendered. */
export function SaleEndLine({ product, look }: { product: ProductMini; look: CardLook }) {
  // `Date.now` is passed, not called, so React reads the clock once, on the first render. Later
  // renders compare with that same moment.
  const [now] = useState(Date.now);
  // Must be in milliseconds to be comparable with `now`.
  const end = Number(product.sale_end_date);
  // A missing date becomes NaN, and `!(end > now)` is then true, so the line is hidden. `end <=
  // now` would be false for NaN and let it through.
  if (!look.showsSaleEnd || !(end > now)) return null;
  const text = { color: (product.sale_end_font_color as string) || INK, fontFamily: product.sale_end_font_is_bold ? 'demi' : 'reg' };
  return (
    <SaleEndComp
      timeStamp={end}
      timerTextColor={product.sale_end_timer_font_color as string}
      containerStyle={styles.flush}
      textStyle={[styles.saleEnd, text]}
    />
  );
}

/** How soon the piece arrives. */
export function DeliveryLine({ estimate }: { estimate: ProductMini['get_it_by_data'] }) {
  // Text made up of spaces counts as none.
  if (!estimate?.text?.trim()) return null;
  return (
    <View style={styles.line}>
      <SvgImage svg={getGetItByDeliverySvg()} width={responsiveWidth(5)} height={responsiveWidth(5)} />
      <Text numberOfLines={1} style={[styles.delivery, { color: estimate.color || '#000000', fontFamily: estimate.bold ? 'demi' : 'reg' }]}>
        {estimate.text}
      </Text>
    </View>
  );
}

/** A coupon or another reason to buy. Each part of the text has its own colour. */
export function SecondaryTags({ tags }: { tags: unknown }) {
  // The value is typed as unknown, so anything but a filled array is turned away before `map`
  // runs.
  if (!Array.isArray(tags) || tags.length === 0) return null;
  // Nested Texts flow as one line, which is cut off as a whole. Each part but the first brings a
  // space before it, so "Use" and "SAVE" read "Use SAVE".
  return (
    <View style={styles.line}>
      <SvgImage svg={getPinkPercentCircle()} width={responsiveWidth(4)} height={responsiveWidth(4)} />
      <Text numberOfLines={1} style={styles.small}>
        {(tags as NonNullable<ProductMini['new_secondary_tag']>).map((part, index) => (
          <Text key={index} style={{ color: part?.color, fontFamily: part?.bold ? 'demi' : 'reg' }}>
            {index > 0 && ' '}
            {part?.text}
          </Text>
        ))}
      </Text>
    </View>
  );
}

/**
 * Can stand below `OfferLine`, which reads it only when it renders, after the module has loaded.
 */
const BLUE = '#4F6FB3';

/**
 * React Native doesn't shrink items in a row by default. `flexShrink: 1` lets a long text give way
 * to the icon beside it instead of running out of the card.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  wrapping: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 3 },
  small: { flexShrink: 1, fontFamily: 'reg', fontSize: getDynamicWidth(10), color: GREY },
  delivery: { flexShrink: 1, fontFamily: 'reg', fontSize: getDynamicWidth(12) },
  flush: { marginBottom: 0 },
  saleEnd: { fontSize: getDynamicWidth(12) },
});
