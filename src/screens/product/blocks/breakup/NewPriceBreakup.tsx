/*
 * Shows a short price breakup on the page and the full one in a sheet, both from the same data.
 * `BreakupRows` makes the difference through `isModal`: on the page it keeps only the marked rows,
 * in the sheet all of them. The diamond details appear in the sheet alone.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { PriceBreakupData } from '@/api/productPage';
import { AppText } from '@/components/AppText';
import { BackgroundWrapper } from '@/components/BackgroundWrapper';
import { getFormatedText } from '@/utils/format';
import { getDynamicWidth } from '@/utils/sizing';
import { InfoSheet } from '../InfoSheet';
import { GUTTER, ROW } from '../looks';
import { listOf } from '../records';
import { BreakupRows } from './BreakupRows';

const LINK = '#8091D9';

function Heading({ size, children }: { size: number; children: string }) {
  return (
    <AppText role="heading" font="demi" size={size} style={styles.heading}>
      {children}
    </AppText>
  );
}

function Total({ texts, isModal = false }: { texts?: string[]; isModal?: boolean }) {
  // Without texts the whole band is left out, as its padding would otherwise show as an empty
  // strip.
  if (!listOf(texts).length) return null;
  return (
    <BackgroundWrapper gradientColors={['#FEF9F1', '#FBF7EF']} style={[styles.total, isModal && styles.deepTotal]}>
      {listOf(texts).map((text, index) => (
        <AppText key={index}>{getFormatedText(text)}</AppText>
      ))}
    </BackgroundWrapper>
  );
}

type PriceBreakupModalProps = { data: PriceBreakupData; visible: boolean; onClose: () => void; title: string };

/**
 * `sheet` gathers `visible`, `title` and `onClose`, which go on to `InfoSheet` unchanged. A prop
 * added to the type reaches it too, unless it is taken out here like `data`.
 */
function PriceBreakupModal({ data, ...sheet }: PriceBreakupModalProps) {
  // The two headings follow different rules: the one for the price needs only a `price_breakup`
  // that is set, even an empty list, while the one for diamonds needs at least one row.
  return (
    <InfoSheet {...sheet}>
      {!!data.price_breakup && <Heading size={16}>Price Breakup</Heading>}
      <BreakupRows rows={data.price_breakup} isModal />
      {listOf(data.diamond_details).length > 0 && <Heading size={16}>Diamond Details</Heading>}
      <BreakupRows rows={data.diamond_details} isModal />
      <Total texts={data.total} isModal />
    </InfoSheet>
  );
}

/** The main parts of a gold product's price. A sheet shows all of them. */
export function NewPriceBreakup({ data, prodTitle = '' }: { data: PriceBreakupData; prodTitle?: string }) {
  // The sheet stays rendered and this state only switches its `visible`, so the link and the
  // sheet's `onClose` are the two places that change it.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.block}>
      <Heading size={14}>{prodTitle}</Heading>
      <BreakupRows rows={data.price_breakup} isModal={false} />
      <Total texts={data.total} />
      <Pressable role="button" onPress={() => setIsOpen(true)} style={styles.link}>
        <AppText font="demi" color={LINK}>
          View in Detail
        </AppText>
        <View style={styles.underline} />
      </Pressable>
      <PriceBreakupModal data={data} title={prodTitle} visible={isOpen} onClose={() => setIsOpen(false)} />
    </View>
  );
}

/**
 * Serves as both negative margin and padding of the total. If it is 8, the band reaches 8 beyond
 * the rows on each side and its texts move back in by 8, so they line up with the rows. Change
 * both together.
 */
const SPACE = getDynamicWidth(8);

const styles = StyleSheet.create({
  block: { paddingHorizontal: GUTTER },
  heading: { marginBottom: getDynamicWidth(12) },
  total: { ...ROW, justifyContent: 'space-between', marginHorizontal: -SPACE, padding: SPACE, borderRadius: 8 },
  deepTotal: { paddingVertical: 2 * SPACE },
  link: { alignItems: 'center', gap: 2, paddingVertical: getDynamicWidth(14) },
  underline: { width: '25%', height: 1, backgroundColor: LINK },
});
