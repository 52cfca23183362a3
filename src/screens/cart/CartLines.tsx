/*
 * Renders the rows of the cart from one `Cart` record. `CartLines` gathers the props that are the
 * same for all lines in `forAll`, and `Row` adds what depends on the single item before handing
 * both to `EachCartElement`. When the cart has `boxRows`, these take the place of the ordinary
 * lines. `rendered` comes from the caller and limits how many ordinary lines are mounted.
 */
import { skuOf } from '@/features/cart/lineValues';
import type { CartItem } from '@/records';
import { holds, isAmong, isSameId } from '@/utils/ids';
import { getFastDeliveryTextForSku } from './cartExtras';
import { ByobCartElement } from './line/boxItems';
import { DiscountCartItem } from './line/DiscountCartItem';
import { EachCartElement } from './line/EachCartElement';
import type { LineProps } from './line/lineProps';
import type { Cart } from './useCart';

/** About two windows full. The rows below request their stock and promises once the list can be touched. */
const LOADED_AT_ONCE = 6;

type Own = 'item' | 'index' | 'freeItem' | 'isWaiting';
/**
 * The three picked fields are the raw material for the omitted `candleItem`, `fastDeliveryText`
 * and `hideGiftWrap`. A prop added to `LineProps` becomes part of this type too, unless it is
 * listed in `Own`.
 */
type ForAll = Omit<LineProps, Own | 'candleItem' | 'fastDeliveryText' | 'hideGiftWrap'> & Pick<Cart, 'candleProds' | 'fastDelivery' | 'giftExcluded'>;

/** React Compiler skips it while `item` and the fields of `forAll` are the same objects. */
function Row({ forAll, item, index, freeItem, isWaiting }: Pick<LineProps, Own> & { forAll: ForAll }) {
  const { candleProds, fastDelivery, giftExcluded, ...shared } = forAll;
  // Until `giftExcluded` has a value the wrap is hidden on every row, so a variant can't be
  // wrapped before it is known whether it takes a wrap.
  return (
    <EachCartElement
      {...shared}
      item={item}
      index={index}
      freeItem={freeItem}
      isWaiting={isWaiting}
      candleItem={holds(candleProds, item.id)}
      fastDeliveryText={getFastDeliveryTextForSku(skuOf(item), fastDelivery)}
      hideGiftWrap={!giftExcluded || isAmong(item.variant?.id, giftExcluded)}
    />
  );
}

/** The lines, then the free product of the coupon, then the referral gift. */
export function CartLines({ cart, rendered }: { cart: Cart; rendered: number }) {
  const { lines, boxRows, referralGift } = cart;
  const { discountData, freeProduct } = cart.coupon;
  const box = cart.params.byobDiscountData;
  const hideFreeDelivery = cart.billData.shipping > 0;
  const forAll: ForAll = {
    actions: cart.actions,
    is_loyalty_gift: cart.isLoyalty,
    isZennoMember: cart.isZennoMember,
    isLoading: cart.stage === 'covered',
    hasSelection: cart.variant.hasSelection,
    hideFreeDelivery,
    byobDiscountData: box,
    giftMsgs: cart.giftMsgs,
    msgMaxChar: cart.msgMaxChar,
    giftMsgCTA: cart.giftMsgCTA,
    candleProds: cart.candleProds,
    fastDelivery: cart.fastDelivery,
    giftExcluded: cart.giftExcluded,
  };

  const boxRow = ({ image_url, title, variant }: CartItem, index: number) => (
    <ByobCartElement
      key={index}
      index={index}
      imageUrl={image_url}
      title={title}
      variant={variant}
      price={variant?.price}
      compareAtPrice={variant?.compare_at_price}
      isGiftBox={!!box?.code && discountData?.name === box.code && isSameId(box.variant_id, variant?.id)}
    />
  );
  // Selecting moves lines around, so the key is `line_id`; with the index, the state of a row
  // would pass to another line. Indexes 0 to 5 never wait; from 6 on a row waits while
  // `cart.wasOpen` is false.
  const row = (item: CartItem, index: number) => (
    <Row
      key={item.line_id ?? index}
      forAll={forAll}
      item={item}
      index={index}
      freeItem={false}
      isWaiting={index >= LOADED_AT_ONCE && !cart.wasOpen}
    />
  );

  // With 8 lines and a free product the gift gets index 9, as the free product counts as 8. The
  // gift appears once `rendered` is at least 9, so it can't show up above lines that are still to
  // come.
  return (
    <>
      {boxRows ? boxRows.map(boxRow) : lines.slice(0, rendered).map(row)}
      <DiscountCartItem item={freeProduct} />
      {referralGift && rendered > lines.length && (
        <Row forAll={forAll} item={referralGift} index={lines.length + (freeProduct ? 1 : 0)} freeItem isWaiting={false} />
      )}
    </>
  );
}
