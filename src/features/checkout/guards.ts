import { INDIA, isIndian } from '@/features/addresses/addressHelpers';
import { emailValidation } from '@/features/addresses/sharedRules';
import type { CheckoutParams } from '@/navigation/routeParams';
import type { UserAddress } from '@/records';
import { hasErrors, validateAndParseAddress } from './addressCheck';
import { billingOf, type AddressKind, type DeliveryErrors, type DeliveryState } from './delivery';
import { staysInIndia } from './orderRules';

/** Why the order can't be placed. `message` and `notices` are toasts, `errors` are shown at the fields, and `at` is the address with the first error. */
export type Objection = { message?: string; notices?: string[]; errors?: DeliveryErrors; at?: AddressKind };

const NO_EMAIL = { objection: { errors: { email: 'Please enter a valid email' }, at: 'shipping' } } as const;

const inIndiaUnlessNamed = (address: UserAddress) => ({ ...address, country: address.country || INDIA });

/** Checks everything before the first request. Returns the addresses for the order, or the first objection. */
export function checkOrder(
  { data, isLoyalty }: CheckoutParams,
  state: DeliveryState,
  email: string,
): Record<AddressKind, UserAddress> | { objection: Objection } {
  const abroad = !isIndian(state.shipping);
  if (abroad && staysInIndia(data, isLoyalty))
    return { objection: { message: 'Oops! Your cart contains items that cannot be shipped outside India.' } };

  // A saved address is shown as a card without fields, so its e-mail is corrected in the page's e-mail field.
  const isEmailTyped = state.typedEmail !== null;
  if (isEmailTyped && emailValidation(email)) return NO_EMAIL;
  const withEmail = (address: UserAddress) => (isEmailTyped && address.id ? { ...address, email } : address);
  const check = (address: UserAddress) => validateAndParseAddress(inIndiaUnlessNamed(withEmail(address)), state.isGuest);
  const shipping = check(state.shipping);
  const billing = state.isBillingSame ? shipping : check(billingOf(state));
  if (hasErrors(shipping) || hasErrors(billing)) {
    const at = hasErrors(shipping) ? 'shipping' : 'billing';
    const message = `Please fill in the required fields in ${at === 'shipping' ? 'Shipping' : 'Billing'} Address`;
    const errors = { shipping: shipping.errors, billing: billing.errors };
    return { objection: { message, notices: (at === 'shipping' ? shipping : billing).notices, errors, at } };
  }
  if (shipping.address.id && billing.address.id && emailValidation(email)) return NO_EMAIL;
  if (data.internationalDiscountApplied && !abroad) {
    const message =
      'Oops! Your discount code is only eligible for orders shipped outside India. Please remove the discount or change your shipping address to proceed.';
    return { objection: { message } };
  }
  return { shipping: shipping.address, billing: billing.address };
}
