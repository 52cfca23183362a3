/*
 * Lays out the main product card and decides which parts a piece gets. The remote configuration,
 * the product and the chosen variant are combined into a price and a few flags, and the child
 * components receive these and draw the parts. Gold and other pieces share the layout but differ
 * in the title, the lowest-price label and the places of the offer strip and the sale countdown.
 * The card keeps no state: presses go back to the page through the callbacks in the props.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { LimitedOffer, OfferSegment } from '@/api/productPage';
import { AppText } from '@/components/AppText';
import { useRemoteConfig } from '@/config/remoteConfig';
import { ReviewBox } from '@/features/cards/ReviewBox';
import type { ProductMini, Variant } from '@/records';
import { GREY } from '@/utils/colors';
import { capitalizeWords } from '@/utils/format';
import { getDynamicWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import { GUTTER, ROW } from '../looks';
import { LowestPrice, OfferStrip, SaleEnd, WeeklyOrders, type OrderCounts } from './labels';
import { LimitedOfferScroller } from './LimitedOfferScroller';
import { PriceLine } from './PriceLine';
import { WishAndShare, type WishAndShareProps } from './WishAndShare';

type ProductDetailCardProps = WishAndShareProps &
  OrderCounts & {
    /**
     * Supplies the title, the rating and `jewellery_type`, which selects the gold layout.
     */
    details?: ProductMini | null;
    /**
     * Read only for the number of variants, which decides whether `chainText` is shown.
     */
    moreDetails?: { variants?: Variant[] } | null;
    /**
     * Source of the former price, and of the current price unless the piece is personalised.
     */
    activeVariant?: Variant | null;
    /** A personalised piece costs `finalPrice`. */
    isPersonalised?: boolean;
    /**
     * Ignored unless `isPersonalised` is set.
     */
    finalPrice?: number;
    onReviewPress?: () => void;
    /**
     * Handed to `PriceLine` as `onDetails`, so it can fire only for gold.
     */
    onPriceInclusivePress?: () => void;
    /** The product's material, also if it is gold. */
    silverText?: string | null;
    offerText?: OfferSegment[] | null;
    /**
     * Used only for pieces that are not gold; the gold strip has fixed colours.
     */
    offerTextGradient?: string[] | null;
    limitedOfferConfig?: LimitedOffer[] | null;
    chainText?: string | null;
    /**
     * In milliseconds, since `SaleEnd` compares it with `Date.now()`.
     */
    saleEndDate?: number | null;
    /** The variant chooser, unless the page shows it under the card. */
    children?: ReactNode;
  };

/** The card under the pictures: price, name, offers, rating and number of orders. */
export function ProductDetailCard(props: ProductDetailCardProps) {
  const { details, activeVariant, silverText, offerText, chainText, saleEndDate, onReviewPress, ordersByWeek, ordersByMonth } = props;
  const remote = useRemoteConfig();
  const isGold = details?.jewellery_type === 'gold';
  // `??` replaces only null and undefined, so a real price of 0 is kept. Without a chosen variant
  // an ordinary piece gets 0, which gives `PriceLine` an amount to format.
  const price = (props.isPersonalised ? props.finalPrice : activeVariant?.price) ?? 0;
  // `Number` makes texts count by their value: "0.0" becomes 0 and a missing value NaN, and both
  // hide the box. An average without a review count is hidden too.
  const showsRating = remote.show_rating_above_picture === 'no' && !!Number(details?.avg_review) && !!Number(details?.review_count);
  // One non-zero count is enough here; `WeeklyOrders` then picks the one that fits the configured
  // period.
  const showsOrders = remote.show_items_sold === 'yes' && !!(ordersByWeek || ordersByMonth);
  // The offer strip and the sale countdown trade places: gold has the countdown in the middle and
  // the strip at the end, other pieces the reverse. `chainText` appears with at most one variant,
  // and a missing list counts as 0 variants.
  return (
    <View style={styles.card}>
      {isGold && <LowestPrice />}
      <View style={styles.top}>
        <PriceLine product={details} price={price} mrp={activeVariant?.compare_at_price} onDetails={props.onPriceInclusivePress} />
        <WishAndShare addedToWish={props.addedToWish} addToWishList={props.addToWishList} share={props.share} shareLoading={props.shareLoading} />
      </View>
      <LimitedOfferScroller data={props.limitedOfferConfig} />
      {!isGold && (
        <AppText role="heading" size={18} numberOfLines={2} testID="product_page_title">
          {details?.title}
        </AppText>
      )}
      {!!silverText && (
        <AppText color={GREY} testID="product_page_silver_text">
          {capitalizeWords(silverText)}
        </AppText>
      )}
      {isGold ? <SaleEnd date={saleEndDate} isGold /> : <OfferStrip segments={offerText} colors={props.offerTextGradient} />}
      {(showsRating || showsOrders) && (
        <View style={styles.proof}>
          {showsRating && (
            <Pressable role="button" onPress={() => onReviewPress?.()} {...testProps('small_review_box')} accessibilityLabel="Reviews">
              <ReviewBox ratingObj={{ ratings: details?.avg_review, views: details?.review_count }} />
            </Pressable>
          )}
          {showsOrders && <WeeklyOrders ordersByWeek={ordersByWeek} ordersByMonth={ordersByMonth} />}
        </View>
      )}
      {!!chainText && (props.moreDetails?.variants?.length ?? 0) <= 1 && (
        <AppText size={12} color={GREY}>
          {chainText}
        </AppText>
      )}
      {props.children}
      {isGold ? <OfferStrip segments={offerText} isGold /> : <SaleEnd date={saleEndDate} />}
    </View>
  );
}

/**
 * The children are spaced by `gap`, so a label that renders null leaves no empty space behind.
 */
const styles = StyleSheet.create({
  card: { gap: getDynamicWidth(8), paddingHorizontal: getDynamicWidth(20), paddingTop: GUTTER, paddingBottom: getDynamicWidth(6) },
  top: { flexDirection: 'row', alignItems: 'flex-start' },
  proof: { ...ROW, flexWrap: 'wrap', gap: getDynamicWidth(8) },
});
