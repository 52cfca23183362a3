/*
 * Follows one recharge whose payment succeeded but whose credit request got no answer. Only the
 * payment is replaced as a whole, so what the first call leaves behind is what the later calls
 * find.
 */
import { RequestError } from '@/api/client';
import { OrderApi } from '@/api/orders';
import { answer } from '@/api/testAnswer';
import { payPendingOrder } from '../payments/pay';
import { finishRecharges, rechargeWallet } from './recharges';

jest.mock('@/platform/WebPage', () => ({}));
// The other exports stay real, since the recharge code also builds its token request with this
// module.
jest.mock('../payments/pay', () => ({ ...jest.requireActual('../payments/pay'), payPendingOrder: jest.fn() }));

/**
 * The amount lies above 50000, where a PAN is needed.
 */
const RECHARGE = { amount: 60000, pan_link: 'https://x/pan.png', pan_number: 'ABCDE1234F' };

test.each([
  ['has it already', false, ['₹60000 added'], 0],
  ['needs it again', true, ['PAN missing\nWe have your payment of ₹60,000. Please enter that amount and your PAN again to finish.'], 1],
])(
  'after a lost answer, a large recharge is first requested without its PAN, from a shop that %s',
  async (_shop, needsPan, messages, pressesLeft) => {
    jest.mocked(payPendingOrder).mockReset().mockResolvedValue({ status: 'paid', id: 'p1', order: {} });
    const credit = jest.spyOn(OrderApi, 'walletRecharge').mockRejectedValue(new RequestError('No answer'));
    expect(await rechargeWallet(RECHARGE)).toMatchObject({ status: 'owed' });

    credit.mockImplementation(async ({ pan_number }) =>
      needsPan && !pan_number ? answer(null, false, 'PAN missing') : answer(null, true, '₹60000 added'),
    );
    expect(await finishRecharges()).toEqual(messages);
    // The message is shown once, not at each return to the home page.
    expect(await finishRecharges()).toEqual([]);
    // This press carries the PAN and finishes payment `p1`. The count below shows that nothing was
    // charged again.
    if (pressesLeft) expect(await rechargeWallet(RECHARGE)).toMatchObject({ status: 'delivered', id: 'p1' });
    expect(payPendingOrder).toHaveBeenCalledTimes(1);
  },
);
