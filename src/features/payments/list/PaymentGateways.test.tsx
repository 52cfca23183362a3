/*
 * Renders the payment list with the eligibility hook and a reply from Simpl that is held back by
 * hand, to check that rows already on the screen keep their order when the reply comes. Fake
 * timers decide how long the list has waited.
 */
import { act, render, screen } from '@testing-library/react-native';
import { OrderApi } from '@/api/orders';
import { answer } from '@/api/testAnswer';
import { createPaymentChoice } from '../choice';
import { useSimplEligibility } from '../simplEligibility';
import { PaymentGateways } from './PaymentGateways';

jest.mock('@/platform/deviceFacts', () => ({ deviceFacts: async () => ({}) }));
jest.mock('@/platform/position', () => ({ position: { ask: async () => false, isAllowed: async () => false } }));

const choice = createPaymentChoice();

function List() {
  const simpl = useSimplEligibility(1000);
  return <PaymentGateways {...simpl} choice={choice} activeGateways={{ simpl_paylater: true, cod: true }} onPay={jest.fn()} onShowAll={jest.fn()} />;
}

/**
 * The two titles in the order in which they stand on the screen, without the list's other texts.
 */
const rows = () => screen.queryAllByText(/^(Pay Later|Cash on Delivery)$/).map(({ props }) => props.children);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// After 300 ms neither row is shown yet, so Simpl may come first. After 5000 ms cash on delivery
// already stands there, so Simpl must go below it.
test.each([
  [300, [], ['Pay Later', 'Cash on Delivery']],
  [5000, ['Cash on Delivery'], ['Cash on Delivery', 'Pay Later']],
])('Simpl’s answer after %i ms moves no visible row', async (ms, before, after) => {
  // Replaced as soon as the promise below is built, so the test can answer at the moment it
  // chooses.
  let reply = () => {};
  jest.spyOn(OrderApi, 'getSimplEligibility').mockReturnValue(new Promise((resolve) => (reply = () => resolve(answer()))));
  await render(<List />);
  await act(() => jest.advanceTimersByTimeAsync(ms));
  expect(rows()).toEqual(before);
  await act(async () => reply());
  expect(rows()).toEqual(after);
});
