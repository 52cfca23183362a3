/*
 * Each function takes one source, such as the cart in the store or a profile, and turns its values
 * into attribute calls. None keeps state or relies on another having run. Gender goes to Firebase
 * as well.
 */
import { quietly } from '@/analytics/quietly';
import type { SecondaryProfile } from '@/api/user';
import { constants } from '@/config/constants';
import { KEYS } from '@/config/storageKeys';
import { platform } from '@/platform/device';
import { keyValue } from '@/platform/keyValue';
import { engagement } from '@/platform/vendors/engagement';
import { firebaseAnalytics } from '@/platform/vendors/firebaseAnalytics';
import type { UserProfile } from '@/records';
import { store } from '@/store';
import { formateDate, getAge, getVersionName } from '@/utils/format';

// Sends the shopper's attributes to the campaign service, which chooses her campaigns by them.

/** The names of the backend's fields, and those of the service's attributes. */
const PROPERTIES = {
  combined_ltv: 'combined_ltv',
  order_count: 'order_count',
  pos_order_count: 'pos_order_count',
  gold_order_count: 'gold_orders_count',
  wallet_recharge_above_999: 'wallet_recharge_above_999_count',
  px_order_count: 'personalised_purchase_count',
};

/**
 * Counts entries, whatever quantity an entry may hold, and sends the numbers as strings. A missing
 * wishlist counts as 0.
 */
export function handleCartAndWishlistCount(): void {
  const { items, wishlistItems } = store.getState().cart;
  engagement.setAttribute('current_cart_qty', `${items.length}`);
  engagement.setAttribute('current_wishlist_qty', `${wishlistItems?.length ?? 0}`);
}

export function sendUserProperties(properties: Record<string, unknown>): void {
  for (const [field, attribute] of Object.entries(PROPERTIES)) {
    // Absent fields are skipped, so a partial record leaves the other attributes as they were. A
    // `gold_order_count` of 4 is sent as `gold_orders_count`.
    if (field in properties) engagement.setAttribute(attribute, properties[field]);
  }
  // Only the boolean `true` gives 'Yes'; a 1 or the text 'true' gives 'No'.
  if ('profile_completed' in properties) engagement.setAttribute('profile_completed', properties.profile_completed === true ? 'Yes' : 'No');
}

export function sendSecondaryProfile(profile: SecondaryProfile): void {
  if (typeof profile.gender === 'string') {
    engagement.setAttribute('user_gender', profile.gender);
    firebaseAnalytics.setUserProperty('user_gender', profile.gender);
  }
  for (const occasion of ['anniversary_date', 'second_occasion_date']) {
    const day = profile[occasion];
    // A missing or empty date is skipped, so it is neither formatted nor sent.
    if (typeof day === 'string' && day) engagement.setAttribute(occasion, formateDate(day));
  }
  engagement.setAttribute('second_occasion', profile.second_occasion);
  engagement.setAttribute('surprise_list', profile.surprise_list);
  engagement.setAttribute('cash_balance', profile.primary_wallet_balance);
  engagement.setAttribute('promo_balance', profile.promotional_wallet_balance);
}

export async function sendIdentity({ id, first_name, last_name, email, phone }: UserProfile): Promise<void> {
  // 'Ann' and 'Lee' give 'Ann Lee', and 'Ann' alone gets no trailing space. If both are missing,
  // the result is empty and no name is set.
  const fullName = `${first_name ?? ''}${last_name ? ` ${last_name}` : ''}`;
  if (fullName) engagement.setUserName(fullName);
  if (id) engagement.setUniqueId(id);
  engagement.setAttribute('logged_in', 'true');
  engagement.setFirstName(first_name ?? '');
  engagement.setLastName(last_name ?? '');
  engagement.setEmail(email ?? '');
  engagement.setPhone(phone ?? '');
  // Not awaited, so reading the version on iOS doesn't delay the birthday below.
  quietly(async () => engagement.setAttribute('app_version', platform === 'ios' ? await getVersionName() : constants.versionNumber));

  // The birthday comes from the device's storage, not from the profile passed in. Without one,
  // neither age nor birthday is sent.
  const birthday = formateDate(await keyValue.get(KEYS.user_dob));
  if (!birthday) return;
  engagement.setAttribute('user_age', getAge(birthday));
  engagement.setBirthday(birthday);
}
