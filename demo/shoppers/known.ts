import { products, returnStock, stockOf, type JewelleryType, type Product } from '../catalogue';
import { createAccount, linkContact } from './accounts';
import { priceOf } from './lines';
import { placeOrder } from './orders';
import { credit } from './purse';
import { grantTask } from './rewards';
import type { Account, Address, Order } from './types';

const HOUR = 60 * 60 * 1000;
const DAY = 24 * HOUR;

const addressesOf = (account: Account): Address[] => {
  const shared = {
    customer_id: account.id,
    first_name: 'Asha',
    last_name: 'Rao',
    company: '',
    phone: account.profile.phone,
    country: 'India',
    country_name: 'India',
    country_code: '+91',
  };
  return [
    {
      ...shared,
      id: `${account.id}-1`,
      shopify_id: '8100000000001',
      address1: 'Flat 402, Lakeview Residency',
      address2: '12th Main Road, Indiranagar',
      city: 'Bengaluru',
      province: 'Karnataka',
      zipcode: '560038',
      default: true,
    },
    {
      ...shared,
      id: `${account.id}-2`,
      shopify_id: '8100000000002',
      address1: '3rd Floor, Sapphire Tower',
      address2: 'Linking Road, Bandra West',
      city: 'Mumbai',
      province: 'Maharashtra',
      zipcode: '400050',
      default: false,
    },
  ];
};

/** Different pieces that the shop has on hand, so that orders of them can be placed. */
function onHand(kind: JewelleryType): Product[] {
  const pieces = products.filter((product) => product.jewelleryType === kind && stockOf(product.variants[0].id) > 0);
  return pieces.filter((piece, index) => pieces.findIndex(({ productType }) => productType === piece.productType) === index);
}

/** The order as the checkout writes it, paid online. */
function checkoutOf(pieces: Product[], address: Address) {
  const lines = pieces.map(({ id, title, variants: [variant] }) => ({
    product_id: id,
    title,
    variant_id: variant.id,
    sku: variant.sku,
    price: priceOf(variant),
    quantity: 1,
  }));
  const total = lines.reduce((sum, { price }) => sum + price, 0);
  const mrp = pieces.reduce((sum, { variants }) => sum + variants[0].compare_at_price, 0);
  const bill = {
    items: lines.length,
    mrp,
    discountMrp: total - mrp,
    zennoClubDiscount: 0,
    shipping: 0,
    normalPrice: total,
    totalAmount: total,
  };
  return {
    total,
    data: {
      line_items: lines,
      items: lines.map(({ product_id, title, price }) => ({ id: product_id, title, price })),
      shipping_address: address,
      billing_address: address,
      checkoutFinalAmount: total.toFixed(1),
      user_values: {
        items: lines.length,
        total_mrp: mrp,
        discount_on_mrp: total - mrp,
        zenno_club_discount: 0,
        coupon_discount: 0,
        shipping: 0,
        total_amount: total,
        bill_data: bill,
      },
    },
  };
}

/** An order of some days ago, in the state that it has reached since. */
function orderedBefore(account: Account, days: number, pieces: Product[], status: string) {
  const now = Date.now() - days * DAY - 3 * HOUR;
  const { total, data } = checkoutOf(pieces, account.addresses[0]);
  const order: Order | string = pieces.length ? placeOrder(account, data, total, now) : '';
  if (typeof order === 'string') return;
  // The shelf has been filled again since.
  order.lines.forEach((line) => returnStock(line.variant_id, line.quantity));
  order.order_status = status;
  order.lines.forEach((line) => {
    line.item_status = status;
    line.fulfillment_id = status === 'received' || status === 'cancelled' ? null : `F${line.order_item_id}`;
    line.delivered_on = ['delivered', 'archived', 'closed'].includes(status) ? now + 4 * DAY : null;
  });
}

/** A shopper who has been here before: with a name, addresses, orders in every state, money, coins and rewards. */
export function createKnownShopper(phone: string, email: string): Account {
  const now = Date.now();
  const account = createAccount({ first_name: 'Asha', last_name: 'Rao', gender: 'female', dob: '14-06-1994' });
  linkContact('phone', phone, account);
  linkContact('email', email, account);
  account.addresses = addressesOf(account);

  const silver = onHand('silver');
  const gold = onHand('gold');
  orderedBefore(account, 240, silver.slice(0, 1), 'closed');
  orderedBefore(account, 150, silver.slice(1, 2), 'cancelled');
  orderedBefore(account, 60, silver.slice(2, 3), 'archived');
  orderedBefore(account, 20, gold.slice(0, 1), 'delivered');
  orderedBefore(account, 12, silver.slice(3, 5), 'delivered');
  orderedBefore(account, 3, silver.slice(5, 6), 'in transit');
  orderedBefore(account, 0, silver.slice(1, 2), 'received');

  credit(account.cash, 1500, { id: 'recharge welcome', title: 'Wallet recharge' }, now - 45 * DAY);
  credit(account.coins, 120, { id: 'coins festive', title: 'Festive gift', expiresAt: now - 5 * DAY }, now - 95 * DAY);
  credit(account.coins, 150, { id: 'coins summer', title: 'Summer gift', expiresAt: now + 18 * DAY }, now - 72 * DAY);
  credit(account.coins, 300, { id: 'coins cashback', title: 'Cashback on your order', expiresAt: now + 170 * DAY }, now - 8 * DAY);

  grantTask(account, '102', now - 2 * DAY);
  const coupon = grantTask(account, '105', now - DAY);
  if (coupon) coupon.scratched = true;
  return account;
}
