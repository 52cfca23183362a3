/*
 * Drives the bill hook through changes of lines, coupon codes and gift cards, and compares totals,
 * loading flags and toasts. Requests for coupon checks and offers are held in lists in the order
 * they were sent, so a test can answer them late, in reverse or not at all. The usual path is to
 * open the cart, act on it, settle a held request by its index and then read the current result.
 * The lists, the toasts and the focus flag are set anew before each test.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { RequestError, type ApiAnswer, type ApiResponse } from '@/api/client';
import { ProductApi } from '@/api/products';
import { plainAnswer } from '@/api/testAnswer';
import { HomeStaticsData } from '@/config/homeStatics';
import type { CartItem } from '@/records';
import type { CouponEntry, DiscountData } from '@/records/purchase';
import { registerToastFunction } from '@/utils/toast';
import { line } from './testLines';
import { useBill } from './useBill';

/**
 * Jest moves `jest.mock` calls above the imports and lets their factories use outer variables only
 * if the names start with "mock". The flag is read at each render, so a change takes effect only
 * after the next one.
 */
let mockIsSeen = true;
jest.mock('@/components/useScreenFocus', () => ({ useScreenFocus: () => mockIsSeen }));
jest.mock('@/platform/useAppActive', () => ({ useAppActive: () => true }));

/**
 * The request's own fields are copied in, so a test can see which code and how many pieces were
 * sent.
 */
type HeldRequest<Data = DiscountData> = {
  name?: string;
  numProducts?: number;
  answer: (body: ApiResponse<Data>) => Promise<void>;
  /** No answer comes. */
  lose: () => Promise<void>;
};

let checks: HeldRequest[];
let offers: HeldRequest<{ coupons?: CouponEntry[] }>[];
let toasts: string[];

/** Holds requests back until the test answers them, in any order. */
const held =
  <Data>(list: HeldRequest<Data>[]) =>
  (request: object) =>
    new Promise<ApiAnswer<Data>>((resolve, reject) =>
      list.push({
        ...request,
        // `act` lets React process the state changes that follow the answer before the test goes
        // on.
        answer: (body) => act(async () => resolve(plainAnswer(body))),
        lose: () => act(async () => reject(new RequestError('Failed to fetch'))),
      }),
    );

/**
 * The answer repeats the requested code. It has no `value_type`, so the value is a fixed amount:
 * 100 off 1000 leaves 900.
 */
const accept = (check: HeldRequest, value = 100) => check.answer({ success: true, data: { name: check.name, value } });
const refuse = (check: HeldRequest) => check.answer({ success: false, message: 'No such coupon' });

async function openCart(lines = [line('PD1', 1000)], options = {}) {
  const { result, rerender } = await renderHook((props: { lines: CartItem[] }) => useBill({ ...props, ...options }), { initialProps: { lines } });
  return {
    // Read anew each time, as `result.current` is replaced when the hook renders again.
    now: () => result.current,
    show: async (next: CartItem[]) => rerender({ lines: next }),
    enter: (code: string | null) => act(async () => result.current.coupon.handleDiscountCode(code)),
    addCard: (code: string, amount: number) => act(async () => result.current.giftCardSheet.onApply({ code, pin: '123456', amount })),
  };
}

beforeEach(() => {
  // The lists must be replaced before the spies are made, because `held` keeps the array that it
  // is given.
  [checks, offers, toasts] = [[], [], []];
  mockIsSeen = true;
  HomeStaticsData.update({});
  registerToastFunction((message) => toasts.push(message));
  jest.spyOn(ProductApi, 'checkDiscount').mockImplementation(held(checks));
  jest.spyOn(ProductApi, 'getCartCoupons').mockImplementation(held(offers));
  jest.spyOn(ProductApi, 'getProductInfo').mockRejectedValue(new Error('offline'));
});
afterEach(() => {
  // One group below uses fake timers, which must not reach the next test.
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('the code entered last counts, whichever answer comes late', async () => {
  const cart = await openCart();
  await cart.enter('WRONG');
  await cart.enter('RIGHT');
  await accept(checks[1]);
  // The refusal of the earlier code arrives last, and must neither remove RIGHT nor show a
  // message.
  await refuse(checks[0]);
  expect(cart.now().billData).toMatchObject({ discount_code: 'RIGHT', totalAmount: 900 });
  expect([toasts, cart.now().coupon.couponLoading]).toEqual([[], false]);

  await cart.enter('LATE');
  await cart.enter(null);
  // The code was removed while its check was under way, so the acceptance has no effect.
  await accept(checks[2]);
  expect(cart.now().billData.totalAmount).toBe(1000);
});

test('a coupon is never billed for lines that it wasn’t checked with', async () => {
  const cart = await openCart();
  await cart.enter('SAVE');
  await cart.show([line('PD1', 1000, 2)]);
  // This acceptance is for one piece, but the cart now has two. The full 2000 is billed, and the
  // coupon still counts as loading until it is checked again.
  await accept(checks[0]);
  expect([cart.now().billData.totalAmount, cart.now().coupon.couponLoading]).toEqual([2000, true]);

  await waitFor(() => expect(checks[1]).toMatchObject({ name: 'SAVE', numProducts: 2 }), { timeout: 20_000 });
  await accept(checks[1], 300);
  // Only the second acceptance counts, as the first was for other lines.
  expect(cart.now()).toMatchObject({ billData: { totalAmount: 1700 }, coupon: { couponLoading: false, acceptedCount: 1 } });

  // The number of pieces is still two, but ER1 wasn't among the checked SKUs, so `isStillValid` is
  // false.
  await cart.show([line('ER1', 1000, 2)]);
  await waitFor(() => expect(checks).toHaveLength(3), { timeout: 20_000 });
  await refuse(checks[2]);
  expect(cart.now()).toMatchObject({ billData: { totalAmount: 2000 }, coupon: { couponLoading: false } });
  expect(toasts).toEqual(['No such coupon']);
});

test('offers are requested once for each selection, and a late answer for an earlier one is ignored', async () => {
  const cart = await openCart();
  // Gift wrap isn't part of `couponPayload`, so this change sends no request. The new quantity
  // after it does.
  await cart.show([line('PD1', 1000, 1, { gift_card: true })]);
  await cart.show([line('PD1', 1000, 2)]);
  expect(offers).toHaveLength(2);
  await offers[1].answer({ success: true, data: { coupons: [{ name: 'NEW', isEligible: true }] } });
  await offers[0].answer({ success: true, data: { coupons: [{ name: 'OLD', isEligible: true }] } });
  expect(cart.now().coupon.couponItem?.name).toBe('NEW');
});

describe('offers that couldn’t be listed', () => {
  /** In small steps, as React renders only after each. */
  async function pass(seconds: number) {
    for (let step = 0; step < seconds * 5; step++) await act(() => jest.advanceTimersByTimeAsync(200));
  }
  const list = (request: (typeof offers)[number], name: string) => request.answer({ success: true, data: { coupons: [{ name }] } });
  const listed = ({ now }: Awaited<ReturnType<typeof openCart>>) => now().couponSheet.coupons.map(({ name }) => name);

  beforeEach(() => void jest.useFakeTimers());

  test('are asked for again, but never while a request is under way, and until then those for earlier lines stay', async () => {
    const cart = await openCart();
    await list(offers[0], 'FIRST');
    await cart.show([line('PD1', 1000, 2)]);
    await offers[1].lose();
    await cart.show([line('PD1', 1000, 3)]);
    await pass(20);
    // The third request is still unanswered after 20 seconds, so no repeat was sent next to it.
    expect(offers).toHaveLength(3);
    await offers[2].lose();
    await waitFor(() => expect(offers[3]).toMatchObject({ numProducts: 3 }), { timeout: 20_000 });
    await cart.show([line('PD1', 1000, 4)]);
    // The change to four pieces has already sent its own request, so this answer for three is
    // ignored and the earlier list stays.
    await list(offers[3], 'LATE');
    expect(listed(cart)).toEqual(['FIRST']);
    await list(offers[4], 'NEW');
    expect(listed(cart)).toEqual(['NEW']);
  });

  test('are asked for ever more rarely, and only while the cart is seen', async () => {
    const request = jest
      .spyOn(ProductApi, 'getCartCoupons')
      .mockImplementation(() => new Promise((_, reject) => setTimeout(() => reject(new RequestError('Failed to fetch')), 500)));
    // The same array is passed again below, so that only the focus flag differs between the
    // renders.
    const lines = [line('PD1', 1000)];
    const cart = await openCart(lines);
    await pass(70);
    const sent = request.mock.calls.length;
    // Each request fails after half a second, so asking again at once would send about 140 in 70
    // seconds. Three to seven show that the pauses grow.
    expect(sent).toBeGreaterThan(2);
    expect(sent).toBeLessThan(8);
    mockIsSeen = false;
    await cart.show(lines);
    await pass(70);
    expect(request).toHaveBeenCalledTimes(sent);
    mockIsSeen = true;
    await cart.show(lines);
    // Coming back to the cart asks at once, without waiting for the rest of a pause.
    expect(request).toHaveBeenCalledTimes(sent + 1);
  });
});

test('offers are awaited after each change of the lines, but not without a selected piece', async () => {
  const cart = await openCart();
  const awaits = () => cart.now().couponSheet.awaitsOffers;
  expect(awaits()).toBe(true);
  // An empty list is an answer too, and ends the wait.
  await offers[0].answer({ success: true, data: { coupons: [] } });
  expect(awaits()).toBe(false);
  await cart.show([line('PD1', 1000, 2)]);
  expect(awaits()).toBe(true);
  await cart.show([line('PD1', 1000, 2, { isSelected: false })]);
  expect(awaits()).toBe(false);
});

test('the free gift is unlocked while its code is the coupon, and locking it doesn’t remove another coupon', async () => {
  const cart = await openCart(undefined, { freeGiftCode: 'GIFT' });
  await act(async () => cart.now().coupon.setOfferUnlocked(true));
  // A value of 0 is still an accepted coupon, and the gift counts as unlocked although the bill
  // doesn't change.
  await accept(checks[0], 0);
  expect(cart.now().coupon).toMatchObject({ offerUnlocked: true, discountData: { name: 'GIFT' } });
  await cart.enter('SAVE');
  await accept(checks[1]);
  await act(async () => cart.now().coupon.setOfferUnlocked(false));
  expect(cart.now().coupon).toMatchObject({ offerUnlocked: false, discountData: { name: 'SAVE' } });
});

test('the coupon of a box is applied once, as soon as the cart has lines', async () => {
  const cart = await openCart([], { byobDiscountData: { code: 'BOX' } });
  await cart.show([line('PD1', 1000)]);
  await cart.show([line('PD1', 1000)]);
  // `toMatchObject` also compares the array's length, so this proves that neither the empty cart
  // nor the second render sent a check.
  expect(checks).toMatchObject([{ name: 'BOX', numProducts: 1 }]);
});

test('a restricted gift card removes the coupon, even while that is being checked', async () => {
  const cart = await openCart();
  await cart.enter('SAVE');
  await cart.addCard('1007090090000001', 250);
  await accept(checks[0]);
  // 1000 less the card's 250. Had the late acceptance counted, it would be 650.
  expect(cart.now()).toMatchObject({ hasRestrictedCard: true, billData: { totalAmount: 750 } });
});

test('gift cards stay when a line is added, and are removed for good with a line that they were applied to', async () => {
  const cart = await openCart();
  const both = [line('PD1', 1000), line('ER1', 500)];
  await cart.addCard('1007090010000001', 300);
  await cart.show(both);
  expect(cart.now().billData.giftCardAmount).toBe(300);
  // Deselecting a piece counts as removing it, and selecting it again doesn't bring the card back.
  await cart.show([line('PD1', 1000, 1, { isSelected: false }), both[1]]);
  await cart.show(both);
  expect([cart.now().giftCardSheet.appliedCards, cart.now().billData.totalAmount]).toEqual([[], 1500]);
  expect(toasts).toEqual([expect.stringContaining('gift cards were taken off')]);
});

test('a coupon never raises the total when gift cards pay for everything, and after its removal they pay as before', async () => {
  const cart = await openCart([line('PD1', 1299)]);
  await cart.addCard('1007090010000001', 500);
  await cart.addCard('1007090010000002', 799);
  const paid = () => [cart.now().billData.totalAmount, ...cart.now().giftCardSheet.appliedCards.map(({ amount }) => amount)];
  expect(paid()).toEqual([0, 500, 799]);
  await cart.enter('SAVE');
  await accept(checks[0], 130);
  // The coupon leaves 1169 to pay. The first card still pays 500, and the last one gives way, from
  // 799 to 669.
  expect(paid()).toEqual([0, 500, 669]);
  await cart.enter(null);
  // The second card's full amount must be remembered, or it would stay at 669 and leave 130 due.
  expect([paid(), toasts]).toEqual([[0, 500, 799], []]);
});

test('with `checksOnce` a coupon stays when another code is refused, and is removed when the lines change', async () => {
  const cart = await openCart(undefined, { checksOnce: true });
  await cart.enter('SAVE');
  await accept(checks[0]);
  await cart.enter('WRONG');
  await refuse(checks[1]);
  expect([cart.now().billData.discount_code, toasts]).toEqual(['SAVE', ['No such coupon']]);

  await cart.show([line('PD1', 1000, 2)]);
  // Going back to the lines that SAVE was accepted for doesn't restore it.
  await cart.show([line('PD1', 1000)]);
  expect(cart.now()).toMatchObject({ billData: { totalAmount: 1000 }, coupon: { couponLoading: false } });
});

test('with `takesAnyCard` a restricted gift card stays next to a coupon and without its piece, and pays no more than is due', async () => {
  const cart = await openCart([line('PD1', 1000), line('ER1', 800)], { takesAnyCard: true });
  await cart.enter('SAVE');
  await accept(checks[0]);
  await cart.addCard('1007090090000001', 600);
  // 1800 less 100 for the coupon and 600 from the card.
  expect(cart.now()).toMatchObject({ hasRestrictedCard: false, billData: { totalAmount: 1100 } });
  await cart.enter(null);
  await cart.show([line('ER1', 800)]);
  expect(cart.now().billData.totalAmount).toBe(200);
  await cart.show([line('ER1', 500)]);
  // The card holds 600, but only 500 is due, so its applied amount is lowered and the total stops
  // at 0.
  expect(cart.now()).toMatchObject({ billData: { giftCardAmount: 500, totalAmount: 0 }, giftCardSheet: { appliedCards: [{ amount: 500 }] } });
});
