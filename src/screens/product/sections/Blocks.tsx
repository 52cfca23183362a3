/*
 * Connects the blocks of the product page to its state. Each component selects what its block
 * shows and passes it on as props, so the choice of fields, fallbacks and prices is made here.
 * Where a block can act, the callback goes back to the page, which opens a sheet or starts the
 * purchase.
 */
import { fetchToken } from '@/api/identity';
import { useLoaded } from '@/components/async';
import { useZennoCashbackPercentage } from '@/config/membership';
import { useRemoteConfig } from '@/config/remoteConfig';
import { useAppSelector } from '@/store';
import { getPercentageOf } from '@/utils/format';
import { PriceDetailSwitcher } from '../blocks/breakup/PriceDetailSwitcher';
import { DiamondInfo, DiamondQuestions } from '../blocks/details/diamonds';
import { NewFeatureWebView } from '../blocks/details/FeatureWebView';
import { ProductSpecificationsNew } from '../blocks/details/ProductSpecifications';
import { SpecialOffers } from '../blocks/offers/SpecialOffers';
import { EarnedCoinOnProduct } from '../blocks/wallet/EarnedCoinOnProduct';
import { OldWalletCashBack } from '../blocks/wallet/OldWalletCashBack';
import { WalletCashbackComp } from '../blocks/wallet/WalletCashbackComp';
import { bestPriceOf, isGold, mustBeMade, pagePrice, usePage, usePageState } from '../page';

const useProduct = () => usePageState(({ product }) => product);
const useDetails = () => usePageState(({ details }) => details);

export function WalletPrice() {
  // The page itself serves the button's actions, while the values on show come through
  // usePageState.
  const page = usePage();
  const price = usePageState(pagePrice);
  const bestPrice = usePageState(bestPriceOf);
  const offer = usePageState(({ info }) => info.wallet_offer);
  // Takes both the remote switch and a best price; if either is lacking, the older block is shown,
  // which gets no buy handler.
  const showsBest = useRemoteConfig().show_get_it_for_new_comp === 'yes' && bestPrice;
  // Reads the state at the press instead of at the last render, so the current gift wrap and
  // choices count. A piece that must be made leads to the customise sheet before anything is
  // bought.
  const buy = () => (mustBeMade(page.get()) ? page.open('customise') : page.buyNow({ giftWrap: page.get().giftWrap }));
  if (showsBest) return <WalletCashbackComp config={bestPrice} compare_at_price={price} onBuyNow={buy} />;
  return <OldWalletCashBack config={offer} compare_at_price={price} />;
}

export function Offers() {
  const page = usePage();
  const product = useProduct();
  const price = usePageState(pagePrice);
  const showPromoOffer = usePageState(({ info }) => info.show_promo_offer);
  const profileId = useAppSelector(({ settings }) => settings.userProfile?.id);
  // With this key the token is read again after each sign-in sheet, and whenever the shopper changes.
  const sheet = usePageState((state) => state.sheet);
  const token = useLoaded(`${profileId} ${sheet}`, fetchToken);
  // Once the token has been read, it alone decides, so a shopper with a profile but no token is a
  // guest. While it is loading, or if that fails, the profile id decides.
  const isGuest = token.status === 'ready' ? !token.data : !profileId;
  return (
    <SpecialOffers
      basicDetails={product}
      price={price}
      showPromoOffer={showPromoOffer}
      isGuest={isGuest}
      onLoginPress={() => page.open('offersLogin')}
    />
  );
}

export function Specifications() {
  const rows = usePageState(({ info }) => info.new_ui_specifications);
  return <ProductSpecificationsNew rows={rows} basicDetails={useProduct()} />;
}

export function GoldDetails() {
  const { title } = useProduct();
  // Uses the same specification rows as Specifications does, next to the price breakup, so a
  // change to that field reaches both blocks.
  const breakup = usePageState(({ info }) => info.price_breakup_new);
  const specifications = usePageState(({ info }) => info.new_ui_specifications);
  return <PriceDetailSwitcher prodTitle={title} priceBreakupData={breakup} productSpecDetailData={specifications} newDetails={useDetails()} />;
}

export function Shipping() {
  const product = useProduct();
  // The same web view serves the description, which passes the whole details. Here only the
  // shipping text is wanted, so it is wrapped as a body_html of its own.
  const html = useDetails().shipping_details;
  // Gold pages give the text 0.18 as its visible height, others 0.65.
  const share = usePageState(isGold) ? 0.18 : 0.65;
  return <NewFeatureWebView title="Shipping Details" isShipping moreDetails={{ body_html: html }} visibleHeight={share} basicDetails={product} />;
}

export function Description() {
  return <NewFeatureWebView title="Product Description" newDetails={useDetails()} visibleHeight={0.165} basicDetails={useProduct()} />;
}

export function EarnedCoins() {
  const share = useZennoCashbackPercentage();
  // The share is a fraction, while the helper is given a percentage: 0.05 goes in as 5. The coins
  // are worked out from the page's current price, so they change with it.
  return <EarnedCoinOnProduct coins={getPercentageOf(share * 100, usePageState(pagePrice))} />;
}

export function AboutDiamonds() {
  // Both addresses are passed on as they are, without a fallback.
  const infoUrl = usePageState(({ info }) => info.lgd_info_url);
  const benefitUrl = usePageState(({ info }) => info.lgd_benefits_url);
  return <DiamondInfo infoUrl={infoUrl} benefitUrl={benefitUrl} />;
}

export function Questions() {
  return <DiamondQuestions questions={usePageState(({ info }) => info.lgd_faq_questions)} />;
}
