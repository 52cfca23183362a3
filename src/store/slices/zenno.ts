/*
 * Supplies built-in membership texts, price and phone numbers until an answer brings others, then
 * overlays that answer field by field on the current state.
 */
import { settings } from '@/config/settings';
import type { ZennoData } from '@/records';
import type { AppAction } from '../actions';

const initial: ZennoData = {
  points: [
    'Additional discount of 10% on every purchase',
    'Get Free Gift worth Rs.1299 on Birthdays',
    'Exclusive access to weekly deals',
    'Get 10% cashback on Wallet Recharge',
    '₹50 will be credited back in the wallet',
    'Membership validity - 2 years',
  ],
  price: 50,
  inbound_numbers: {
    inbound_line: settings.supportPhone,
    ostra: settings.membersPhone,
    marketplace: settings.marketplacePhone,
    ebo: settings.storesPhone,
  },
  support_chat_link: null,
  show_locator: false,
  show_locator_on_profile: false,
  promo_cashback_percentage: 20,
};

export function zenno(state = initial, action: AppAction): ZennoData {
  if (action.type !== 'SET_ZENNO_POINTS') return state;
  const given = action.payload;
  // With ??, null and undefined both keep the current value, which a spread would overwrite with
  // null; false and 0 still count as given. Lists and objects are replaced whole, and a field that
  // isn't named here is dropped.
  return {
    points: given.points ?? state.points,
    price: given.price ?? state.price,
    inbound_numbers: given.inbound_numbers ?? state.inbound_numbers,
    support_chat_link: given.support_chat_link ?? state.support_chat_link,
    show_locator: given.show_locator ?? state.show_locator,
    show_locator_on_profile: given.show_locator_on_profile ?? state.show_locator_on_profile,
    promo_cashback_percentage: given.promo_cashback_percentage ?? state.promo_cashback_percentage,
  };
}
