/*
 * Shows a strip with how many coins the shopper can use on a product and what is then left to pay.
 * The balance and the percentage come from the store and the price from the parent, and
 * `coinOffer` turns the three into an offer or null. Without an offer nothing is drawn, not even
 * the "More Offers" line.
 */
import { StyleSheet } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { BackgroundWrapper } from '@/components/BackgroundWrapper';
import { SvgImage } from '@/components/SvgImage';
import { getRuvoCoinRatingXml } from '@/icons/library/coins';
import { useAppSelector } from '@/store';
import { useCoins } from '@/store/selectors';
import { GREY, PALE_PINK, SOFT_PINK } from '@/utils/colors';
import { rupees } from '@/utils/format';
import { getDynamicWidth } from '@/utils/sizing';
import { PALE_GOLD_BAND, ROW } from '../looks';
import { coinOffer } from './offerRules';

type PromoDiscountCompProps = { price: number; showMoreText?: boolean; isGold?: boolean };

/** What the product costs if the shopper uses her coins. */
export function PromoDiscountComp({ price, showMoreText = false, isGold = false }: PromoDiscountCompProps) {
  const balance = useCoins();
  const percentage = useAppSelector((state) => state.zenno.promo_cashback_percentage);
  // Coins are capped by both the balance and the percentage of the price. At 20% of 1499 the cap
  // is 299.8, so a balance of 500 shows 300 coins and 1199 left to pay.
  const offer = coinOffer(price, balance, percentage);
  if (!offer) return null;
  return (
    <>
      <BackgroundWrapper gradientColors={isGold ? PALE_GOLD_BAND : [SOFT_PINK, PALE_PINK]} style={styles.strip}>
        <AppText font="italic">Use</AppText>
        <SvgImage svg={getRuvoCoinRatingXml()} width={18} height={18} />
        <AppText font="italic" style={styles.words}>
          {offer.coins} RUVO coins to get this product for <Span font="demiItalic">{rupees(offer.rest)}</Span>
        </AppText>
      </BackgroundWrapper>
      {showMoreText && (
        <AppText font="demi" color={GREY}>
          More Offers
        </AppText>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  strip: { ...ROW, gap: 4, paddingHorizontal: getDynamicWidth(8), paddingVertical: getDynamicWidth(10), borderRadius: 8 },
  words: { flex: 1 },
});
