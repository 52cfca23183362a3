/*
 * Shows what a product costs after a wallet recharge, as a strip that opens a sheet with the
 * details. `rechargeDeal` works out the price and the saving from the offer and the compare price,
 * and without a deal neither strip nor sheet exists. The outer component holds the open state,
 * which the strip sets and the sheet clears.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OfferPoint, WalletOffer } from '@/api/productPage';
import { AppText, Span } from '@/components/AppText';
import { SimpleHeader } from '@/components/headers/SimpleHeader';
import { CHARCOAL, DARK_GREEN, MUTED, PALE_PINK } from '@/utils/colors';
import { getFormatedText, rupees } from '@/utils/format';
import { getDynamicWidth } from '@/utils/sizing';
import { GUTTER } from '../looks';
import { listOf } from '../records';
import { DealStrip } from './DealBand';
import { DealSheet, type SheetState } from './DealSheet';
import { rechargeDeal } from './walletRules';

/**
 * A missing text becomes an empty one, as `String(undefined)` would print the word "undefined".
 */
const marked = (text?: string | number) => getFormatedText(String(text ?? ''), 'bold');

/**
 * The second line appears if either of its texts is given. The left text takes the free width even
 * when empty, so a lone `subTitleValue` still stands at the right edge.
 */
function TextItem({ title, value, subTitle, subTitleValue }: OfferPoint) {
  return (
    <View style={styles.point}>
      <View style={styles.line}>
        <AppText size={16} color={CHARCOAL} style={styles.left}>
          {marked(title)}
        </AppText>
        <AppText font="demi" size={16}>
          {marked(value)}
        </AppText>
      </View>
      {!!(subTitle || subTitleValue) && (
        <View style={styles.line}>
          <AppText size={12} style={styles.left}>
            {marked(subTitle)}
          </AppText>
          <AppText size={12} color={MUTED}>
            {marked(subTitleValue)}
          </AppText>
        </View>
      )}
    </View>
  );
}

/**
 * Without points the padded pink box would be left standing empty, so it is dropped.
 */
function PointsComp({ config }: { config: OfferPoint[] }) {
  if (!config.length) return null;
  return (
    <View style={styles.points}>
      {config.map((point, index) => (
        <TextItem key={index} {...point} />
      ))}
    </View>
  );
}

type OldWalletCashbackModalProps = SheetState & { points: OfferPoint[]; price: number; compare_at_price: number };

/**
 * `state` gathers `showModal` and `setShowModal` and goes to the sheet unchanged. No `onBuyNow` is
 * passed, so the sheet's button reads "Recharge Now" and opens the wallet.
 */
function OldWalletCashbackModal({ points, price, compare_at_price, ...state }: OldWalletCashbackModalProps) {
  const title = (
    <AppText font="demi" size={22} line={30}>
      {'Get it for  '}
      <AppText font="demi" size={24} color={DARK_GREEN}>
        {rupees(price)}
      </AppText>
      <AppText size={16} color={MUTED}>
        {'  Price '}
        <Span style={styles.struck}>{rupees(compare_at_price)}</Span>
      </AppText>
    </AppText>
  );
  return (
    <DealSheet {...state} header={<SimpleHeader title={title} showClose close={() => state.setShowModal(false)} closeBg="white" />}>
      <PointsComp config={points} />
      <AppText size={12} color={MUTED}>
        Discount coupons can be applied during checkout
      </AppText>
    </DealSheet>
  );
}

/** The price after a recharge of the wallet, the same for every shopper. */
export function OldWalletCashBack({ config, compare_at_price }: { config?: WalletOffer | null; compare_at_price: number }) {
  const [showModal, setShowModal] = useState(false);
  // An effective price of 900 against a compare price of 1000 gives a price of 900 and an extra
  // 100 off. An offer without an effective price gives null.
  const deal = rechargeDeal(config, compare_at_price);
  if (!deal) return null;
  return (
    <>
      <DealStrip deal={deal} onOpen={() => setShowModal(true)} />
      <OldWalletCashbackModal
        points={listOf(config?.offer_points)}
        price={deal.price}
        compare_at_price={compare_at_price}
        showModal={showModal}
        setShowModal={setShowModal}
      />
    </>
  );
}

const styles = StyleSheet.create({
  points: { gap: GUTTER, padding: GUTTER, borderRadius: 12, backgroundColor: PALE_PINK },
  point: { gap: 3 },
  line: { flexDirection: 'row', gap: getDynamicWidth(12) },
  left: { flex: 1 },
  struck: { textDecorationLine: 'line-through' },
});
