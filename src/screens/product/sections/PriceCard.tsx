/*
 * Collects what the detail card shows and does. The data come from the page's state, the wish flag
 * from the app's store. Wishing and sharing are actions of the page, while the presses on reviews
 * and on the price scroll to sections further down through `useJumps`.
 */
import { useIsWished } from '@/store/selectors';
import { ProductDetailCard } from '../blocks/card/ProductDetailCard';
import { VariantCard } from '../choosers/VariantCard';
import { showsRing, usePage, usePageState } from '../page';
import { useJumps } from '../useJumps';

/** The detail card with the page's data. Variants are chosen inside it, except for a ring's sizes, which are shown under it. */
export function PriceCard() {
  const page = usePage();
  const { onReviewPress, onPriceInclusivePress } = useJumps();
  const product = usePageState((state) => state.product);
  const details = usePageState((state) => state.details);
  const variant = usePageState((state) => state.variant);
  const info = usePageState((state) => state.info);
  const isPersonalised = usePageState((state) => state.isPersonalised);
  const finalPrice = usePageState((state) => state.finalPrice);
  // True from the start of a share until it has ended or failed, so the card can show that it is
  // busy.
  const isSharing = usePageState((state) => state.isSharing);
  // `Details` uses the same selector to put the chooser under the card. Both must keep using it,
  // or the chooser would show twice or not at all.
  const isRingWithVariants = usePageState(showsRing);
  // Looked up by the product's id, not the variant's, so choosing another variant doesn't change
  // the heart.
  const isWished = useIsWished(product.id);
  return (
    <ProductDetailCard
      details={product}
      moreDetails={details}
      activeVariant={variant}
      isPersonalised={isPersonalised}
      finalPrice={finalPrice}
      addedToWish={isWished}
      addToWishList={page.addToWishList}
      share={page.share}
      shareLoading={isSharing}
      onReviewPress={onReviewPress}
      onPriceInclusivePress={onPriceInclusivePress}
      silverText={info.info_title}
      offerText={info.offer_text_new}
      offerTextGradient={info.offer_text_new_gradient}
      limitedOfferConfig={info.limited_offer_texts}
      chainText={info.chain_text}
      ordersByWeek={info.orders_in_week}
      ordersByMonth={info.orders_in_month}
      saleEndDate={info.sale_end_date}>
      {!isRingWithVariants && <VariantCard />}
    </ProductDetailCard>
  );
}
