/*
 * Links the keys that `getSectionOrder` returns to the components that draw them, with a condition
 * on the page's state where one is needed. The order of the entries has no meaning, since the
 * position on the page comes from the list of keys. Gold products get the price breakup and the
 * coins, others the specifications and the description. Several sections pass their part of `info`
 * straight on, so the condition here is what keeps a missing value away from them.
 */
import type { ComponentType } from 'react';
import { FrequentlyBought, FrequentlyBoughtGold, PairItWith } from '../bundles/sections';
import { MTOComponent } from '../made/MTOComponent';
import { isGold, type PageState } from '../page';
import { PhotoBoothComp } from '../personal/PhotoBoothComp';
import { PreviewEngravedJewellery } from '../personal/PreviewEngravedJewellery';
import { AboutDiamonds, Description, EarnedCoins, GoldDetails, Offers, Questions, Shipping, Specifications, WalletPrice } from './Blocks';
import { Delivery } from './Delivery';
import { Details } from './Details';
import { Banner, Finishes, Promises } from './Extras';
import { NextDay, RecentlyViewed, Recommended, Similar } from './Rails';
import { Reviews } from './Reviews';

/**
 * One entry of the table. `when` gets the whole state, so a condition can combine parts of it:
 * 'pair-it-with' needs both stock and a config. For 'next-day-delivery', a missing list and an
 * empty one both give false. `Recommended` has no condition because its products aren't in the
 * page's state: it hides itself once it learns that there are none.
 */
type Line = {
  /** Takes no props: it reads what it shows with `usePageState`. */
  Section: ComponentType;
  /** When the section is shown; always, if this is missing. */
  when?: (state: PageState) => boolean;
};

/** The section for each key of a section order. A key that isn't listed here renders nothing. */
export const SECTIONS: Record<string, Line> = {
  details: { Section: Details },

  'personalised-preview': { Section: PreviewEngravedJewellery, when: ({ engraving }) => !!engraving },
  'photo-booth': { Section: PhotoBoothComp, when: ({ info }) => !!info.photo_booth_active },
  'mto-size': { Section: MTOComponent, when: ({ info }) => !!info.mto_customization },

  swatch: { Section: Finishes, when: ({ isPersonalised, info }) => !isPersonalised && !!info.swatch },

  edt: { Section: Delivery },
  promises: { Section: Promises, when: ({ info }) => !!info.new_images },

  banner: { Section: Banner, when: ({ info }) => !!info.banner_config },

  'wallet-cashback': { Section: WalletPrice },
  'special-offers': { Section: Offers },
  'promo-coin': { Section: EarnedCoins, when: isGold },
  'price-breakup': { Section: GoldDetails, when: isGold },
  'product-specifications': { Section: Specifications, when: (state) => !isGold(state) },
  'product-description': { Section: Description, when: (state) => !isGold(state) },
  'shipping-details': { Section: Shipping },
  'lgd-info': { Section: AboutDiamonds },
  'lgd-faq': { Section: Questions },

  'pair-it-with': { Section: PairItWith, when: ({ stock, info }) => !stock.isOut && !!info.pair_it_with_config },
  'frequently-bought': { Section: FrequentlyBought, when: ({ info }) => !!info.frequently_bought },
  'frequently-bought_gold': { Section: FrequentlyBoughtGold, when: ({ info }) => !!info.frequently_bought_gold },

  // The backend has confused the names of these two.
  'google-similar-products': { Section: Similar, when: ({ youMayLike }) => youMayLike.length > 0 },
  'recommended-products': { Section: Recommended },
  'next-day-delivery': { Section: NextDay, when: ({ nextDay }) => !!nextDay.products?.length },
  'recently-viewed': { Section: RecentlyViewed, when: ({ recentlyViewed }) => recentlyViewed.length > 0 },

  'review-section': { Section: Reviews },
};
