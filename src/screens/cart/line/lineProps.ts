import type { CartItem } from '@/records';
import type { BoxCoupon } from '@/records/purchase';
import type { CartActions } from '../cartActions';

/** Nothing here changes unless the row has to: it knows only its own line. */
export type LineProps = {
  actions: CartActions;
  item: CartItem;
  index: number;
  /** The referral gift. */
  freeItem: boolean;
  is_loyalty_gift: boolean;
  isZennoMember: boolean;
  /** The prices are being brought up to date. */
  isLoading: boolean;
  hasSelection: boolean;
  /** Its stock and its promises are not asked for yet. */
  isWaiting: boolean;
  /** An add-on, which has no page of its own. */
  candleItem: boolean;
  hideFreeDelivery: boolean;
  fastDeliveryText: string;
  byobDiscountData?: BoxCoupon | null;
  hideGiftWrap: boolean;
  giftMsgs: Record<string, string[]>;
  msgMaxChar: number;
  giftMsgCTA: string;
};
