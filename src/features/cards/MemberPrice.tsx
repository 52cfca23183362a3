/*
 * Derives the members' price from the product's price and the current discount share, then leaves
 * the drawing to `OstraAnimation`.
 */
import { useZennoPercentage } from '@/config/membership';
import { getDynamicWidth } from '@/utils/sizing';
import { OstraAnimation } from './OstraAnimation';
import { memberPrice } from './prices';
import type { Card } from './productActions';

/** The price for members. Hidden while the product is out of stock. */
export function MemberPrice({ card: { product, props, state }, size = 12 }: { card: Card; size?: number }) {
  const share = useZennoPercentage();
  if (state.isOutOfStock || !share) return null;
  const price = memberPrice(product.price, share);
  // The size is scaled here because `OstraAnimation` uses it unchanged as a font size.
  return <OstraAnimation price={price} size={getDynamicWidth(size)} isZennoMember={props.isZennoMember} marginTop={0} justifyContent="flex-start" />;
}
