import { openWire } from '../demo/wire';
import { PATIENCE_MS, press, see, signIn, startApp, takeFaults, untilLoaded } from './phone';

test(
  'a shopper signs in, buys a ring from the listing and finds her order',
  async () => {
    const shopper = openWire().newShopper();
    shopper.account.profile.dob = '';
    const faults: string[] = [];
    async function follow(...names: (string | RegExp)[]) {
      for (const name of names) {
        await press(name);
        await untilLoaded();
        faults.push(...takeFaults().map((fault) => `after ${name}: ${fault}`));
      }
    }

    startApp();
    await signIn(shopper);
    await follow(
      'Rings',
      'CollectionPage_0_product_card',
      'product_add_to_cart_button',
      /^Cart, 1/,
      'Checkout Securely',
      'Cash on Delivery',
      'Place Order',
    );
    await see('Order Placed!');
    await follow('DD / MM / YYYY', 'Confirm', 'Submit');
    const [{ name }] = shopper.holdings().orders;
    await follow('Back', 'Continue Shopping', 'Profile', 'Order History', new RegExp(name));
    await see('Order Confirmed');
    expect(faults).toEqual([]);
  },
  PATIENCE_MS,
);
