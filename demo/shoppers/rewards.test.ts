/*
 * Checks granting and claiming on one known shopper whom both tests share, so coins and grants
 * from the first test are still there in the second.
 */
import { createKnownShopper } from './known';
import { balance } from './ledger';
import { claimCoins, findCoupon, grantForOrders, grantTask } from './rewards';

const DAY = 24 * 60 * 60 * 1000;

const account = createKnownShopper('7000000451', '7000000451@example.com');
const grantOf = (rewardId: string) => account.grants.find(({ reward_id }) => reward_id === rewardId)!;

test('a reward is granted once and paid once', () => {
  const before = balance(account.coins);
  const { id } = grantTask(account, '103')!;
  expect([claimCoins(account, id), claimCoins(account, id)]).toEqual([true, false]);
  expect(balance(account.coins)).toBe(before + 30);

  // The count is taken before grantForOrders, so the known shopper must already hold the rewards
  // that her orders have earned.
  const count = account.grants.length;
  grantTask(account, '103');
  grantForOrders(account);
  expect(account.grants).toHaveLength(count);
});

test('the reward of an order is worth nothing before the order has come and its wait is over', () => {
  // Even 400 days ahead it stays closed: without a delivery date there is no claim time.
  expect(claimCoins(account, grantOf('303').id, Date.now() + 400 * DAY)).toBe(false);
  expect(findCoupon(grantOf('302').coupon_code, account)).toBeUndefined();
  expect(claimCoins(account, grantOf('301').id)).toBe(true);
});
