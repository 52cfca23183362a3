import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { returnWith } from '@/navigation/navigate';
import { store } from '@/store';
import { ProductPageUI } from './ProductPageUI';

jest.mock('@/navigation/navigate');
jest.mock('./PageScroll', () => ({}));
jest.mock('./PageSheets', () => ({}));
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
