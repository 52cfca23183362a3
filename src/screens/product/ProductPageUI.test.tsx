/*
 * Tests the frame of the product page, with its scroll, its sheets and the box page mocked away.
 * What remains is the header's back action and the timer that opens the chooser. No sheet is
 * drawn, so the second test changes a page store directly and reads the outcome from its `sheet`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { returnWith } from '@/navigation/navigate';
import { store } from '@/store';
import { pageStore, type Page } from './page';
import { ProductPageUI } from './ProductPageUI';

jest.mock('@/navigation/navigate');
jest.mock('./PageScroll', () => ({ PageScroll: () => null }));
jest.mock('./PageSheets', () => ({ PageSheets: () => null }));
jest.mock('./bundles/box/BuildYourBoxPage', () => ({}));

test('going back from a product that was opened from a video returns to that video', () => {
  const film = { fromModal: true, videoData: { title: 'Her picks' }, fromViewAll: true };
  render(
    <Provider store={store}>
      <ProductPageUI origin={{ ...film, refId: 'r1', navigationPage: 'Home' }} />
    </Provider>,
  );
  fireEvent.press(screen.getByTestId('header_back_ProductPage'));
  expect(returnWith).toHaveBeenCalledWith('Home', { ...film, refFromPdp: 'r1' });
});

test('a page that was opened to choose the stones opens the chooser once, also if its options come late', () => {
  jest.useFakeTimers();
  const page = pageStore({ product: { id: 'P' }, details: {}, variant: { id: 'V' }, isChooseMto: true }) as Page;
  render(
    <Provider store={store}>
      <ProductPageUI page={page} />
    </Provider>,
  );
  // The change and the timers need an `act` each, because the effect that sets the timer has to
  // run before there is a timer to run.
  const sheetWith = (mto_customization?: Record<string, string>) => {
    act(() => page.change({ info: { mto_customization } }));
    act(() => jest.runOnlyPendingTimers());
    return page.get().sheet;
  };
  expect([sheetWith(), sheetWith({ Gold: '14KT' })]).toEqual([null, 'customise']);
  page.closeSheet();
  // Taking the options away and bringing them back runs the effect again, and its memory of the
  // first opening must keep the sheet closed.
  expect([sheetWith(), sheetWith({ Gold: '18KT' })]).toEqual([null, null]);
});
