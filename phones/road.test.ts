/*
 * Walks one shopper through the whole purchase: sign-in, listing, product, cart, order, birthday
 * form and order history. Nearly all presses go through `follow`, which gathers faults on the way,
 * and the list must be empty at the end. What the shop has stored is read from the shopper's own
 * account.
 */
import { PAGE_SIZE } from '../demo/lookup';
import { openWire } from '../demo/wire';
import { PATIENCE_MS, pickDay, press, scrollDownTo, see, seeInWindow, signIn, startApp, takeFaults, untilLoaded } from './phone';

/** A piece from the middle of the listing's second page. */
const LATER_PIECE = `CollectionPage_${1.5 * PAGE_SIZE}_product_card`;

test(
  'a shopper signs in, buys a ring from the listing and finds her order',
  async () => {
    const shopper = openWire().newShopper();
    // She enters her birthday after the order, so the account starts without one. The later check
    // then proves that the form has saved it.
    shopper.account.profile.dob = '';
    const faults: string[] = [];
    // `takeFaults` empties the log, so each fault is named after the latest press. What was logged
    // during the sign-in or a scroll appears under the press that follows.
    async function follow(...names: (string | RegExp)[]) {
      for (const name of names) {
        await press(name);
        await untilLoaded();
        faults.push(...takeFaults().map((fault) => `after ${name}: ${fault}`));
      }
    }

    startApp();
    await signIn(shopper);
    await follow('Rings');
    await scrollDownTo('You have won a scratch card');
    await follow('Back');
    await scrollDownTo(LATER_PIECE);
    await follow(LATER_PIECE, /^Show \w+ 2/);
    // The button counts from one and the test ids from zero, so the second item ends in `_1`.
    await seeInWindow(/^carousel_item_\w+_1$/);
    await follow('product_add_to_cart_button', /^Cart, 1/, 'Checkout Securely', 'Cash on Delivery', 'Place Order');
    await see('Order Placed!');
    await follow('DD / MM / YYYY');
    // Months count from zero: 4 is May, hence 17-05-1994 below.
    await pickDay(new Date(1994, 4, 17));
    await follow('Confirm', 'Submit');
    expect(shopper.account.profile.dob).toBe('17-05-1994');
    const [{ name }] = shopper.holdings().orders;
    await follow('Back', 'Continue Shopping', 'Profile', 'Order History', new RegExp(name));
    await see('Order Confirmed');
    expect(faults).toEqual([]);
  },
  PATIENCE_MS,
);
