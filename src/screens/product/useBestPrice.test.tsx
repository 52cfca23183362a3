/*
 * Runs `useBestPrice` against a page store and the app's store, and checks which amount is shown
 * while requests are under way. The mocked request stays open until the test answers it, so the
 * moments between a change and its answer can be examined. The steps build on each other: first
 * answer, new balance, new variant.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { ProductApi } from '@/api/products';
import { answer } from '@/api/testAnswer';
import { store } from '@/store';
import { setUserProfileAction } from '@/store/actions';
import { bestPriceOf, PageContext, pageStore, type Page } from './page';
import { useBestPrice } from './useBestPrice';

test('"Get It For" shows no amount of another price, but keeps its own while a new balance is taken into account', async () => {
  // Holds one resolver per request, in the order they were made, so the length also counts the
  // requests.
  const answers: ((price: number) => void)[] = [];
  jest
    .spyOn(ProductApi, 'getNewWalletBestPrice')
    .mockImplementation(() => new Promise((resolve) => answers.push((final_price) => resolve(answer({ final_price })))));
  const page = pageStore({ product: { id: 'P' }, details: {}, variant: { id: 'V1', price: 1000 } }) as Page;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <PageContext value={page}>{children}</PageContext>
    </Provider>
  );
  renderHook(useBestPrice, { wrapper });
  const shown = () => bestPriceOf(page.get())?.final_price;
  await act(async () => answers[0](900));
  expect(shown()).toBe(900);

  act(() => void store.dispatch(setUserProfileAction({ primary_wallet_balance: 50 })));
  // The second request is out, but the price is still 1000, so the 900 found for it stays.
  expect([answers.length, shown()]).toEqual([2, 900]);
  await act(async () => answers[1](850));
  expect(shown()).toBe(850);

  act(() => page.change({ variant: { id: 'V2', price: 2000 } }));
  // The stored deal is for a price of 1000 and the variant now costs 2000, so nothing is shown
  // until the third answer.
  expect(shown()).toBeUndefined();
  await act(async () => answers[2](1700));
  expect(shown()).toBe(1700);
});
