/*
 * Shows the checkout bar and the coupon card with made-up amounts. `card` lays a story's fields
 * over one base coupon, so a variant states just what differs. The box story alone keeps state:
 * `Stateful` holds the chosen pieces, and removing one draws the bar again with the rest.
 */
import { View } from 'react-native';
import { settings } from '@/config/settings';
import { CheckoutActionButton } from '@/features/cart/CheckoutActionButton';
import { CouponCard } from '@/features/cart/CouponCard';
import type { CouponEntry } from '@/records/purchase';
import { Stateful, type Stories } from '../story';

const coupon: CouponEntry = {
  name: 'RUVO10',
  isEligible: true,
  new_info_text: 'Get 10% off',
  new_info_description: 'On orders of <strike> ₹1,499 </strike> <b> ₹999 </b> and more',
};

/**
 * `more` is spread last and so overrides the base: 'out of reach' turns `isEligible` to false. The
 * total of 499.5 is exactly half of the 999 which that story sets as its range.
 */
const card = (more: CouponEntry, isApplied = false) => (
  <View style={{ marginHorizontal: 20 }}>
    <CouponCard coupon={{ ...coupon, ...more }} total={499.5} isApplied={isApplied} onPress={() => undefined} />
  </View>
);

/**
 * The path is joined on without a slash, so `settings.baseUrl` has to end in one.
 */
const boxed = ['silver-crescent-studs', 'silver-forever-ring'].map((id) => ({
  id,
  image_url: `${settings.baseUrl}pictures/pieces/${id}/front.webp`,
}));

/**
 * The box starts with two pieces of at most five. `removeProduct` compares by identity, so it
 * drops a piece when it is handed the very object from `chosen`; an equal copy would remove
 * nothing.
 */
export const cart: Stories = {
  CheckoutActionButton: {
    'of the cart, all gift-wrapped': <CheckoutActionButton total={124598} mrp={139998} allGift />,
    busy: <CheckoutActionButton total={1598} mrp={2398} loading />,
    'a prize': <CheckoutActionButton isLoyalty title="Place Order" showIcon={false} />,
    'a pair': (
      <CheckoutActionButton
        total={1598}
        mrp={2398}
        title="Buy Now"
        showIcon={false}
        showViewDetails={false}
        isPairItWithModal
        totalSelectedItems={2}
      />
    ),
    'a box': (
      <Stateful initial={boxed}>
        {(chosen, change) => (
          <View style={{ paddingTop: 80 }}>
            <CheckoutActionButton
              isByob
              total={1598}
              mrp={2398}
              title="Buy Now"
              selectedProds={chosen}
              boxConfig={{ max_prod: 5 }}
              removeProduct={(gone) => change(chosen.filter((product) => product !== gone))}
            />
          </View>
        )}
      </Stateful>
    ),
  },
  CouponCard: {
    applied: card({}, true),
    'won in the jackpot': card({ is_exclusive: true, type: 'jackpot' }),
    'out of reach': card({ isEligible: false, prerequisite_subtotal_range: 999 }),
  },
};
