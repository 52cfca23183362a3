/*
 * Decides which section keys the page goes through and in what order. The keys are looked up in
 * `SECTIONS`, which also decides whether a section is shown.
 */
import type { RemoteConfig } from '@/config/remoteConfig';
import type { PageState } from '../page';

/**
 * The fallback order. Keys that are in `SECTIONS` but not here, such as 'lgd-faq', appear only if
 * a configured order names them.
 */
const BUILT_IN = [
  'details',
  'personalised-preview',
  'wallet-cashback',
  'swatch',
  'photo-booth',
  'edt',
  'promises',
  'chain-options',
  'mto-size',
  'special-offers',
  'banner',
  'product-specifications',
  'price-breakup',
  'shipping-details',
  'product-description',
  'pair-it-with',
  'lgd-info',
  'lgd-benefits',
  'frequently-bought',
  'promo-coin',
  'google-similar-products',
  'next-day-delivery',
  'recently-viewed',
  'recommended-products',
  'review-section',
];

type Switches = Pick<RemoteConfig, 'product_page_order_type' | 'new_product_page_order'>;

/** The remote configuration's order for one type of product, else the server's, else the built-in one. */
export function getSectionOrder({ product, details }: Pick<PageState, 'product' | 'details'>, config: Switches): string[] {
  const remote = String(config.new_product_page_order ?? '');
  // 'details,edt' gives two sections. A text without a comma counts as no list and gives the
  // built-in order, not the server's. Keys aren't trimmed, so a space after a comma would make a
  // key that matches nothing.
  if (remote && product.product_type === config.product_page_order_type) return remote.includes(',') ? remote.split(',') : BUILT_IN;
  return details.product_page_order?.length ? details.product_page_order : BUILT_IN;
}
