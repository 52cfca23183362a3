/*
 * Draws the coloured labels for the week's lowest gold price, offers, the end of a sale and recent
 * orders. Each component checks its own data and, except for the offer strip, its own setting, and
 * returns null when there is nothing to show, so a card can place them without testing first. They
 * share one base style, which some of them adjust. Hooks run before the early returns, as React
 * needs the same hooks in the same order on every render.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { OfferSegment } from '@/api/productPage';
import { AppText, Span } from '@/components/AppText';
import { BackgroundWrapper } from '@/components/BackgroundWrapper';
import { SvgImage } from '@/components/SvgImage';
import { useStatics } from '@/config/homeStatics';
import { useRemoteConfig } from '@/config/remoteConfig';
import { SaleEndComp } from '@/features/cards/SaleEndComp';
import { getTimerSvg } from '@/icons/library/deliveryAndStores';
import { getLowestPriceSvg } from '@/icons/library/offers';
import { useAppSelector } from '@/store';
import { DARK_GREEN, LINE, PALE_PINK, PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { GOLD_BAND, PALE_GOLD_BAND, ROW } from '../looks';
import { listOf } from '../records';

/** The small labels around a price. Each renders nothing if it has no content. */

export function LowestPrice() {
  // The store says whether the gold price is low, the configuration whether the label may be
  // shown; both must hold.
  const isLow = useAppSelector((state) => state.goldPrice.isGoldLowPrice);
  const isOn = useRemoteConfig().show_lowest_price_pdp === 'yes';
  if (!isLow || !isOn) return null;
  return (
    <BackgroundWrapper gradientColors={['#D5F5E3', 'white']} style={styles.label}>
      <SvgImage svg={getLowestPriceSvg()} width={16} height={16} />
      <AppText font="demi" color={DARK_GREEN} numberOfLines={1}>
        Lowest price of the week!
      </AppText>
    </BackgroundWrapper>
  );
}

/**
 * `colors` has no effect when `isGold` is set.
 */
type OfferStripProps = { segments?: OfferSegment[] | null; colors?: string[] | null; isGold?: boolean };

export function OfferStrip({ segments, colors, isGold = false }: OfferStripProps) {
  if (!listOf(segments).length) return null;
  // Testing the length matters because an empty array is truthy: for `colors` of [] the strip uses
  // PALE_GOLD_BAND instead of a gradient without colours.
  const gradientColors = isGold ? GOLD_BAND : colors?.length ? colors : PALE_GOLD_BAND;
  // The segments carry their own look. An empty colour becomes undefined, so `AppText` applies its
  // default; a missing font becomes 'reg', and an unreadable margin becomes 0 instead of NaN. The
  // index is the key because segments may have equal texts.
  return (
    <BackgroundWrapper gradientColors={gradientColors} style={[styles.label, styles.segments]}>
      {listOf(segments).map((segment, index) => (
        <AppText
          key={index}
          color={segment?.color || undefined}
          style={[styles.segment, { fontFamily: segment?.fontFamily || 'reg', marginBottom: getDynamicWidth(Number(segment?.marginBottom) || 0) }]}>
          {segment?.text}
        </AppText>
      ))}
    </BackgroundWrapper>
  );
}

export function SaleEnd({ date, isGold = false }: { date?: number | null; isGold?: boolean }) {
  // `Date.now` is passed as a function, so React calls it once, on mounting. Later renders compare
  // with that same moment, which keeps rendering free of clock reads.
  const [now] = useState(Date.now);
  const isOn = useRemoteConfig().show_pdp_sale_end_comp === 'yes';
  // A date equal to `now` counts as over.
  if (!isOn || !date || date <= now) return null;
  // Undefined colours leave the choice for gold to `SaleEndComp`.
  return <SaleEndComp timeStamp={date} colors={isGold ? undefined : [LINE, 'white']} containerStyle={[styles.label, styles.sale]} />;
}

export type OrderCounts = { ordersByWeek?: number | null; ordersByMonth?: number | null };

export function WeeklyOrders({ ordersByWeek, ordersByMonth }: OrderCounts) {
  const period = useStatics().pdp_orders_by;
  // The configured period picks the count. With 'week' and 120 weekly orders the label reads "120+
  // orders this week!"; with a period other than 'week' or 'month', or a count of 0, there is no
  // label.
  const count = period === 'week' ? ordersByWeek : period === 'month' ? ordersByMonth : null;
  if (!count) return null;
  return (
    <BackgroundWrapper gradientColors={['#FFF8DC', PALE_PINK]} style={styles.label}>
      <SvgImage svg={getTimerSvg()} width={14} height={14} />
      <AppText>
        <Span font="bold" color={PINK}>{`${count}+`}</Span>
        {` orders this ${period}!`}
      </AppText>
    </BackgroundWrapper>
  );
}

/**
 * `alignSelf` keeps a label as wide as its content instead of stretching it across the card.
 * `segments` and `sale` come after `label` in the style lists and override its gap and padding.
 */
const styles = StyleSheet.create({
  label: { ...ROW, alignSelf: 'flex-start', gap: 6, paddingHorizontal: getDynamicWidth(8), paddingVertical: getDynamicWidth(5), borderRadius: 6 },
  segments: { flexWrap: 'wrap', gap: 0, maxWidth: '100%' },
  segment: { flexShrink: 1 },
  sale: { marginBottom: 0, paddingVertical: getDynamicWidth(3) },
});
