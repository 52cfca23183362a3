/*
 * Walks a shopper from the sign-in to her finished order by single presses, each of which waits
 * for its button. Faults are taken once, at the end: logged errors and warnings then cover the
 * whole walk, but the layout is judged on the last screen alone.
 */
import { latestPassword } from '../demo/shoppers/passwords';
import { openWire } from '../demo/wire';
import { press, see, startApp, takeFaults, type, until } from './phone';

/** Loading the whole app takes a while beside other builds. */
const PATIENCE_MS = 600_000;

test(
  'a shopper signs in, buys a ring from the listing and finds her order',
  async () => {
    const { login, holdings } = openWire().newShopper();
    const { phone } = login.userProfile;
    startApp();
    await type('login_phone_input', phone);
    await press('Request OTP');
    // The password exists only after the demo shop has handled the request.
    await until(() => latestPassword(phone), 'her one-time password');
    await type('otp_box_1', latestPassword(phone)!);
    await press('Verify');

    await press('Rings');
    await press('CollectionPage_0_product_card');
    await press('product_add_to_cart_button');
    await press(/^Cart, 1/);
    await press('Checkout Securely');
    await press('Cash on Delivery');
    await press('Place Order');
    await see('Order Placed!');
    // The order's name is read after the purchase, to find its row in the history.
    const [{ name }] = holdings().orders;

    await press('Back');
    await press('Continue Shopping');
    await press('Profile');
    await press('Order History');
    await press(new RegExp(name));
    await see('Order Confirmed');
    expect(takeFaults()).toEqual([]);
  },
  PATIENCE_MS,
);
