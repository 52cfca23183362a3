import { updateToken } from '@/api/identity';
import { whileTaking } from '@/features/payments/taking';
import { tabs } from '@/platform/tabs';
import { tokenStore } from '@/platform/tokenStore';
import { followOtherTabs } from './otherTabs';

test('a sign-out on another tab restarts this one only after its payment has ended', async () => {
  jest.useFakeTimers();
  await updateToken('asha');
  const restart = jest.spyOn(tabs, 'restart');
  let change = () => {};
  jest.spyOn(tabs, 'follow').mockImplementation((onChange) => {
    change = onChange;
    return () => undefined;
  });
  let pay = () => {};
  const payment = whileTaking(() => new Promise<void>((resolve) => (pay = resolve)));
  followOtherTabs();
  change();
  jest.spyOn(tokenStore, 'replacement').mockReturnValue('');
  change();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(restart).not.toHaveBeenCalled();
  pay();
  await payment;
  await jest.advanceTimersByTimeAsync(1000);
  expect(restart.mock.calls).toEqual([['home']]);
  jest.useRealTimers();
});
