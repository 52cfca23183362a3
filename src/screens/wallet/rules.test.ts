/*
 * Pins down the wallet's rules as tables of input and expected result, without drawing a screen or
 * calling the server.
 */
import type { WalletTransaction } from '@/api/user';
import { giftCardFaults, splitBeforeLastWord } from './giftCard/rules';
import { rechargeFault } from './recharge/rules';
import { getLeftText, getTitle, isListed } from './transactions';

// The PAN limit lies between 50000, which needs none, and 50001. The photo is asked for before the
// number, and a wrong length has its own message: "ABCDE1234" has nine characters, while
// "ABCDE12345" has ten but ends in a digit. Small letters pass.
test.each([
  [0, '', '', 'Please select amount to continue.'],
  [1, '', '', undefined],
  [50000, '', '', undefined],
  [50001, '', 'ABCDE1234F', 'Please upload your Pan card photo'],
  [50001, 'link', 'ABCDE1234', 'Please enter a valid 10 digit PAN Number'],
  [50001, 'link', 'ABCDE12345', 'Please enter a valid PAN Number'],
  [50001, 'link', 'abcde1234f', undefined],
])('a recharge of %d with the photo "%s" and the PAN "%s": %s', (amount, pan_link, pan_number, fault) => {
  expect(rechargeFault({ amount, pan_link, pan_number })).toBe(fault);
});

/**
 * A card without faults; each row below replaces only the fields that it tests.
 */
const CARD = { amount: 500, title: 'Hi', message: 'For you', recipientsName: 'Meera', recipientsPhoneNumber: '9000012345', recipientsEmail: 'a@b' };
const TOO_LITTLE = 'Please enter amount more than 100';

// Both limits are themselves allowed. The lists are compared whole and in order: a blank amount
// gives two faults, a blank title and message only the one for the title.
test.each([
  [{ amount: '100' }, []],
  [{ amount: '50000' }, []],
  [{ amount: '250.75' }, []],
  [{ amount: '99' }, [TOO_LITTLE]],
  [{ amount: '1,000' }, [TOO_LITTLE]],
  [{ amount: '50000.5' }, ['Please enter amount less than 50000']],
  [{ amount: '' }, ['Amount should not be blank', TOO_LITTLE]],
  [{ title: '', message: '' }, ['Title should not be blank']],
  [{ recipientsPhoneNumber: '+919000012345', recipientsEmail: 'a' }, ['Invalid Phone Number']],
  [{ recipientsEmail: 'a @b' }, ['Invalid Email Address']],
])('a gift card with %j: %j', (change, faults) => {
  expect(giftCardFaults({ ...CARD, ...change })).toEqual(faults);
});

// A single word serves as both names, and a space at the end adds no empty last name.
test.each([
  ['Meera', 'Meera', 'Meera'],
  ['Meera K Iyer', 'Meera K', 'Iyer'],
  ['Meera ', 'Meera', 'Meera'],
])('"%s" is %s, %s', (name, firstName, lastName) => {
  expect(splitBeforeLastWord(name)).toEqual({ firstName, lastName });
});

test('only movements of a rupee or more are listed', () => {
  // 0.5 is cut to 0 and left out, and a missing amount counts as 0. "gift" isn't a number, and
  // `NaN <= 0` is false, so it stays listed.
  const amounts = [0, 0.5, '0.5', -3, undefined, 1, '12.5', 'gift'];
  expect(amounts.filter((amount) => isListed({ amount }))).toEqual([1, '12.5', 'gift']);
});

// A refund shows its order's name on the left instead of as the title. A subtitle wins over
// everything else there, even for expired coins, which otherwise show nothing.
test.each<[WalletTransaction, boolean, string, string]>([
  [{ title: 'ZX1042', is_credited: true }, false, 'Order refund', 'Order ID: ZX1042'],
  [{ title: 'Recharge', is_credited: true }, false, 'Recharge', ''],
  [{ order_id: 7 }, false, '', 'Order ID: 7 '],
  [{ order_id: 7 }, true, '', 'ORDER ID: 7'],
  [{ is_credited: true }, true, '', 'Earned on'],
  [{ is_credited: true, is_expired: true }, true, '', ''],
  [{ is_credited: true, is_expired: true, subtitle: 'Expired' }, true, '', 'Expired'],
])('%j, of coins: %s, reads "%s" and "%s"', (row, promoMode, title, left) => {
  expect([getTitle(row), getLeftText(row, promoMode)]).toEqual([title, left]);
});
