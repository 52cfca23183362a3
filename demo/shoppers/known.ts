import { createAccount, linkContact } from './accounts';
import { giveOrders } from './knownOrders';
import { credit, spend } from './ledger';
import { grantTask } from './rewards';
import type { Account, Address } from './types';

const DAY = 24 * 60 * 60 * 1000;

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

/** A shopper who has been here before: with a name, addresses, orders in every state, money, coins and rewards. */
export function createKnownShopper(phone: string, email: string): Account {
  const now = Date.now();
  const account = createAccount({ first_name: 'Asha', last_name: 'Rao', gender: 'female', dob: '14-06-1994' });
  linkContact('phone', phone, account);
  linkContact('email', email, account);
  account.addresses = addressesOf(account);

  giveOrders(account);

  // What is left is less than nearly every piece costs, so that there is something to pay.
  credit(account.cash, 1500, { id: 'recharge welcome', title: 'Wallet recharge' }, now - 45 * DAY);
  spend(account.cash, 1200, { id: 'store visit', title: 'Paid in a RUVO store' }, now - 40 * DAY);
  credit(account.coins, 120, { id: 'coins festive', title: 'Festive gift', expiresAt: now - 5 * DAY }, now - 95 * DAY);
  credit(account.coins, 150, { id: 'coins summer', title: 'Summer gift', expiresAt: now + 18 * DAY }, now - 72 * DAY);
  credit(account.coins, 300, { id: 'coins cashback', title: 'Cashback on your order', expiresAt: now + 170 * DAY }, now - 8 * DAY);

  grantTask(account, '102', now - 2 * DAY);
  grantTask(account, '105', now - DAY);
  // A coupon and coins that can be claimed, and two rewards for orders that can't be claimed yet.
  account.grants.filter(({ reward_id }) => ['105', '301', '302', '303'].includes(reward_id)).forEach((earned) => (earned.scratched = true));
  return account;
}
