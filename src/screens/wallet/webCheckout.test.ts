/*
 * Runs payAtWebCheckout with the order API and the gateway's page mocked, once for each pairing of
 * what the page reports with what the shop's pending order says. Each row expects one final
 * status, and the order id must reach both the result and the onStarted callback.
 */
import { RequestError } from '@/api/client';
import { OrderApi } from '@/api/orders';
import { answer } from '@/api/testAnswer';
import { cashfreeWeb } from '@/platform/vendors/cashfreeWeb';
import { payAtWebCheckout } from './webCheckout';

jest.mock('@/platform/WebPage', () => ({}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  // what the page reports, the status of the pending order at the shop, the result
  ['SUCCESS', 'pending', 'undecided'],
  ['FAILED', 'processing', 'paid'],
  ['SUCCESS', 'failed', 'failed'],
  ['FAILED', 'pending', 'undecided'],
  ['CANCELLED', 'pending', 'cancelled'],
  ['SUCCESS', 'there is none', 'paid'],
  ['FAILED', 'there is none', 'failed'],
  ['SUCCESS', 'nothing', 'paid'],
  ['FAILED', 'nothing', 'undecided'],
])('the page says %s and the shop says %s: %s', async (txStatus, payment_status, status) => {
  jest.spyOn(OrderApi, 'generateCFToken').mockResolvedValue(answer({ orderId: 'p1', cftoken: 'token' }));
  jest.spyOn(OrderApi, 'cancelTempOrder').mockResolvedValue(answer());
  // The two missing-order cases differ. 'nothing' makes the request itself fail, which leaves a
  // FAILED report undecided, while 'there is none' is an answer without success, which turns the
  // same report into failed.
  jest.spyOn(OrderApi, 'getTempOrder').mockImplementation(async () => {
    if (payment_status === 'nothing') throw new RequestError('No answer');
    return answer({ payment_status }, payment_status !== 'there is none');
  });
  jest.spyOn(cashfreeWeb, 'start').mockResolvedValue(JSON.stringify({ txStatus }));
  const started = jest.fn();
  const charge = payAtWebCheckout(500, {}, started);
  // Timers are fake here, so any waiting inside the charge passes only when the clock is moved.
  // Awaiting the charge first could hang.
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await charge).toMatchObject({ status, id: 'p1' });
  expect(started).toHaveBeenCalledWith('p1');
});
