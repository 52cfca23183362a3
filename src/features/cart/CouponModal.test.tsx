/*
 * Checks the coupon sheet in two ways. The first tests pass the offers in directly and control
 * when the won coupons arrive, to pin down the order of the list. The later ones connect the sheet
 * to the real bill hook and a test shop, to tell a shop that has no offers from one that hasn't
 * answered properly. Fake timers drive all the waiting.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { ProductApi } from '@/api/products';
import { answer } from '@/api/testAnswer';
import { openTestShop } from '@/shopper/testShop';
import { CouponModal } from './CouponModal';
import { line } from './testLines';
import { useBill } from './useBill';

jest.mock('@/components/headers', () => ({ NewHeader: () => null }));
jest.mock('@/platform/useAppActive', () => ({ useAppActive: () => true }));

const OFFER = { name: 'SAVE', isEligible: true };
const sheet = (visible: boolean, coupons = [OFFER]) => <CouponModal visible={visible} coupons={coupons} onClose={jest.fn()} onSelect={jest.fn()} />;
/**
 * Returns the names in the order in which they are rendered, so that the tests can compare
 * positions and not just presence.
 */
const listed = () => screen.queryAllByText(/^(SAVE|WON)$/).map(({ props }) => props.children);

/**
 * Settles the newest request for won coupons. Each request replaces it, so it must be called after
 * the sheet has opened.
 */
let answerWon: () => void;

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(ProductApi, 'checkDiscount').mockResolvedValue(answer({}));
  jest
    .spyOn(ProductApi, 'getRewardCoupons')
    .mockImplementation(() => new Promise((resolve) => (answerWon = () => resolve(answer([{ name: 'WON' }])))));
});
afterEach(() => jest.useRealTimers());

// The second round shows that reopening starts a new wait: the list is empty again until the new
// answer. The five seconds after the answer show that the order doesn't change later.
test('whenever the sheet opens, the offers wait for the coupons that the shopper has won, which are listed first', async () => {
  await render(sheet(false));
  for (let opening = 0; opening < 2; opening++) {
    await screen.rerender(sheet(true));
    expect(listed()).toEqual([]);
    await act(async () => answerWon());
    await act(() => jest.advanceTimersByTimeAsync(5000));
    expect(listed()).toEqual(['WON', 'SAVE']);
    await screen.rerender(sheet(false));
  }
});

test('if the won coupons load slowly, the offers are shown without them, and they are added at the end', async () => {
  await render(sheet(true));
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(listed()).toEqual(['SAVE']);
  await act(async () => answerWon());
  expect(listed()).toEqual(['SAVE', 'WON']);
});

// Here the time passes while there are no offers to hold back, so the won coupons don't count as
// late and keep the first place.
test('a won coupon that was listed before the offers stays where it is when they come', async () => {
  await render(sheet(true, []));
  await act(() => jest.advanceTimersByTimeAsync(5000));
  await act(async () => answerWon());
  expect(listed()).toEqual(['WON']);
  await screen.rerender(sheet(true));
  expect(listed()).toEqual(['WON', 'SAVE']);
});

const OFFERS = 'apps/discount/eligibleCoupons';
const noOffers = () => screen.queryByText('No Offers Available');

/**
 * `visible` and `onClose` come after the spread, so the sheet is open whatever the hook says.
 */
function OpenSheet() {
  const { couponSheet } = useBill({ lines: [line('ring', 1500)] });
  return <CouponModal {...couponSheet} visible onClose={jest.fn()} />;
}

// These failures say nothing about the offers, so the sheet must keep waiting and the request must
// be repeated.
test.each([
  ['the line is lost', () => Promise.reject(new TypeError('Failed to fetch'))],
  ['the shop answers with a 502', () => ({ status: 502 })],
  ['the shop is asked too often', () => ({ status: 429 })],
])('she isn’t told that there are no offers because %s, and they are listed once the shop answers', async (_why, failure) => {
  // The won coupons are settled as an empty list, so that only the offers can keep the sheet
  // waiting.
  jest.spyOn(ProductApi, 'getRewardCoupons').mockResolvedValue(answer([]));
  const shop = openTestShop();
  shop.instead[OFFERS] = failure;
  await render(<OpenSheet />);
  // Each round waits for one more request and then lets a second pass, in which the empty message
  // must not appear.
  for (let requests = 1; requests <= 2; requests++) {
    await waitFor(() => expect(shop.countRequests(OFFERS)).toBe(requests));
    await act(() => jest.advanceTimersByTimeAsync(1000));
    expect(noOffers()).toBeNull();
  }
  shop.instead[OFFERS] = () => ({ data: { coupons: [{ name: 'SAVE', isEligible: true }] } });
  await waitFor(() => expect(listed()).toEqual(['SAVE']));
});

// Each of these counts as a final answer, unlike the failures above.
test.each([
  ['has none', () => ({ data: { coupons: [] } })],
  ['refuses to list them', () => ({ success: false })],
  ['doesn’t know the request', () => ({ status: 404 })],
  ['answers without data', () => ({})],
])('she is told that there are no offers if the shop %s, and it isn’t asked again', async (_what, refusal) => {
  jest.spyOn(ProductApi, 'getRewardCoupons').mockResolvedValue(answer([]));
  const shop = openTestShop();
  shop.instead[OFFERS] = refusal;
  await render(<OpenSheet />);
  await waitFor(() => expect(noOffers()).not.toBeNull());
  // A whole minute passes, so a repeated request would show up as a count above 1.
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect([shop.countRequests(OFFERS), noOffers()]).toEqual([1, expect.anything()]);
});
