import type { CartItem } from '@/records';
import type { BoxCoupon } from '@/records/purchase';
import type { CartActions } from '../cartActions';

/** Contains only what this row shows, so that a change of another line doesn't re-render it. */
export type LineProps = {
  actions: CartActions;
  item: CartItem;
  index: number;
  /** This is the referral gift. */
  freeItem: boolean;
  is_loyalty_gift: boolean;
  isZennoMember: boolean;
  /** The prices are being refreshed. */
  isLoading: boolean;
  hasSelection: boolean;
  /** The row must not request its stock and promises yet. */
  isWaiting: boolean;
  /** This is an add-on, which has no product page. */
  candleItem: boolean;
  hideFreeDelivery: boolean;
  fastDeliveryText: string;
  byobDiscountData?: BoxCoupon | null;
  hideGiftWrap: boolean;
  giftMsgs: Record<string, string[]>;
  msgMaxChar: number;
  giftMsgCTA: string;
};
