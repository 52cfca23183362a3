import { act, render, screen } from '@testing-library/react-native';
import { ProductApi } from '@/api/products';
import { answer } from '@/api/testAnswer';
import { CouponModal } from './CouponModal';

jest.mock('@/components/headers', () => ({ NewHeader: () => null }));

const sheet = (visible: boolean) => (
  <CouponModal visible={visible} coupons={[{ name: 'SAVE', isEligible: true }]} onClose={jest.fn()} onSelect={jest.fn()} />
);
const listed = () => screen.queryAllByText(/^(SAVE|WON)$/).map(({ props }) => props.children);

let answerWon: () => void;

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(ProductApi, 'checkDiscount').mockResolvedValue(answer({}));
  jest
    .spyOn(ProductApi, 'getRewardCoupons')
    .mockImplementation(() => new Promise((resolve) => (answerWon = () => resolve(answer([{ name: 'WON' }])))));
});
afterEach(() => jest.useRealTimers());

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
