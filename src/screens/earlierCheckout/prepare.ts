/*
 * Turns what the shopper entered into a frozen order that is ready to be paid. Checks that need no
 * server come first, then the guest's account, the typed addresses and a gift's stock, and last
 * the bill, the gateway and the payload built from them. A problem that is already shown on the
 * screen ends in undefined, while other refusals are thrown as a `Refusal` with the message to
 * show. The saved billing address is remembered between attempts, so the function belongs to one
 * checkout.
 */
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { Refusal, TRY_AGAIN } from '@/api/answers';
import { ProductApi } from '@/api/products';
import { addAddress } from '@/features/addresses/addAddress';
import { isIndian, nameOf, splitAfterFirstWord } from '@/features/addresses/addressHelpers';
import { emailValidation } from '@/features/addresses/sharedRules';
import { emailOf, type DeliveryState } from '@/features/checkout/delivery';
import { switchesOf, type FrozenOrder } from '@/features/checkout/frozenOrder';
import { staysInIndia } from '@/features/checkout/orderRules';
import type { Preparation } from '@/features/checkout/placement';
import { gatewayOf } from '@/features/payments/options';
import type { CartItem, UserAddress } from '@/records';
import { store } from '@/store';
import { showAlert } from '@/utils/toast';
import { billingFault, recordOf, shippingErrors } from './addressRules';
import { billOf } from './amounts';
import { getSezzleCheckoutPayload, SEZZLE } from './payload';

/**
 * Replaces whatever error a request failed with by a refusal that asks the shopper to try again.
 */
const unanswered = () => Promise.reject(new Refusal(TRY_AGAIN));

async function handleNewAddress(typed: UserAddress): Promise<UserAddress> {
  // The split name is spread last, so its parts win over those in the record.
  const record = { ...recordOf(typed), ...splitAfterFirstWord(typed.full_name ?? '') };
  const { data: answer } = await addAddress(record).catch(unanswered);
  const { address1, address2, zipcode: pincode, city } = record;
  sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], 'AddAddress', {
    fullName: nameOf(record),
    address1,
    address2,
    pincode,
    city,
    page: 'New Address',
  });
  // An empty message also falls back to the general one.
  if (answer.success !== true || !answer.data) throw new Refusal(answer.message || TRY_AGAIN);
  if (answer.message) showAlert(answer.message, true);
  // The backend's answer has neither the full name nor the e-mail address.
  return { ...typed, ...record, ...answer.data, email: typed.email };
}

async function outOfStock(lines: CartItem[]): Promise<CartItem[]> {
  // A line without a variant is sent with an empty variant id, and `onlyStock` is added only for
  // lines that have a `type`.
  const check = ({ id, variant, quantity, type }: CartItem) =>
    ProductApi.checkStock({ id, variant_id: variant?.id ?? '', quantity, ...(type ? { onlyStock: 'yes' } : null) });
  // Promise.all keeps the order of the lines, so `answers[at]` belongs to `lines[at]`. If one
  // request fails, the whole check is refused, rather than that line being reported as out of
  // stock.
  const answers = await Promise.all(lines.map(check)).catch(unanswered);
  return lines.filter((_, at) => answers[at].data.success !== true);
}

/** Checks the e-mail address and the forms before anything is saved, and shows what is wrong. */
function hasFault({ delivery, showErrors }: Preparation, { shipping, billing, isBillingSame }: DeliveryState, email: string): boolean {
  // An address gets its id when it is saved, so one without an id was typed just now. Only a typed
  // one goes through `shippingErrors`; for a saved one just the e-mail is checked here.
  const isTyped = !shipping.id;
  const errors = isTyped ? shippingErrors(shipping) : {};
  const lacksEmail = !isTyped && emailValidation(email);
  if (lacksEmail || Object.keys(errors).length) {
    delivery.setErrors({ shipping: errors, email: lacksEmail ? 'Enter a valid email' : '' });
    if (errors.province) showAlert('Please select your state before continue.');
    showErrors?.('shipping');
    return true;
  }
  // The shipping address is passed for comparison only if it was typed too. A billing form is
  // therefore not compared with a saved address.
  const fault = !isBillingSame && billingFault(billing, isTyped ? shipping : undefined);
  if (fault) showAlert(fault);
  return !!fault;
}

type Screen = { showLoader: (isShown: boolean) => void; showOutOfStock: (lines: CartItem[]) => void };

/** Returns the function that prepares an order: it checks the forms, signs a guest up, saves typed addresses and checks the stock of a gift. */
export function preparing(screen: Screen) {
  /** The billing form that was saved last, so that a second attempt doesn't save it again unless it was edited. */
  let savedBilling: UserAddress | undefined;

  return async function proceedWithCheckout(preparation: Preparation): Promise<FrozenOrder | undefined> {
    const { delivery, params, details, guestAccount } = preparation;
    const { data, reward_usage_id } = params;
    const state = delivery.get();
    const { isGuest } = state;
    const profile = isGuest ? null : store.getState().settings.userProfile;
    const email = emailOf(state, profile);
    const abroad = !isIndian(state.shipping);
    if (abroad && staysInIndia(data)) throw new Refusal('Oops! Your cart contains items that cannot be shipped outside India.');
    if (!data.cartItems.length) throw new Refusal("You don't have anything in your cart. Please add some items before continue.");
    if (hasFault(preparation, state, email)) return undefined;

    // Compared by reference: only the very object that the last save returned counts as saved.
    const savesBilling = !state.isBillingSame && state.billing !== savedBilling;
    screen.showLoader(!state.shipping.id || savesBilling);
    // A saved address can't be edited here, so the e-mail address typed above the list replaces its own.
    const chosen = state.shipping.id && state.typedEmail !== null ? { ...state.shipping, email } : state.shipping;
    // The account comes before the addresses, so that a guest's are saved once the account exists.
    const customer = isGuest ? await guestAccount(chosen, email) : profile;
    const shipping = chosen.id ? chosen : await delivery.save('shipping', chosen, handleNewAddress);
    if (savesBilling) savedBilling = await delivery.save('billing', state.billing, handleNewAddress);
    // If the shopper switched back to one address, a billing address saved in an earlier attempt
    // is ignored and the shipping address is used.
    const billing = (!state.isBillingSame && savedBilling) || shipping;

    const missing = data.isGift ? await outOfStock(data.cartItems) : [];
    // Returning undefined stops the order before any payment. Addresses saved above stay saved.
    if (missing.length) return void screen.showOutOfStock(missing);

    const billData = billOf(data, abroad);
    // The gateway depends on the bill's total, which in turn depends on whether the order goes
    // abroad, so the bill must be computed first.
    const gateway = gatewayOf(details.option, billData.totalAmount, switchesOf(data));
    // Sezzle gets its own gateway name in the payload unless `gatewayOf` settled on 'cod', which
    // then stands. The frozen order keeps the plain gateway.
    const payload = await getSezzleCheckoutPayload({
      ...{ data, billData, reward_usage_id, userProfile: customer, shipping_address: shipping, billing_address: billing },
      gateway: gateway !== 'cod' && details.option === SEZZLE ? 'sezzle_app' : gateway,
      billingEmail: billing.email || shipping.email || email,
    });
    return { params, details, gateway, shipping, billing, email, isGuest, customer, payload };
  };
}
