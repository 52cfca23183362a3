import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import * as events from '@/analytics/events';
import { store } from '@/store';
import { SearchComponentDisplay } from './SearchComponentDisplay';

afterEach(() => jest.useRealTimers());

test.each([
  ['a bar', false, 1],
  ['a listing’s deliver-to line, which has no menu,', true, 0],
])('%s counts the menus that rest closed', async (_, onlyLocation, count) => {
  jest.useFakeTimers();
  const send = jest.spyOn(events, 'sendGenericEvent').mockResolvedValue().mockClear();
  render(
    <Provider store={store}>
      <SearchComponentDisplay onlyLocation={onlyLocation} />
    </Provider>,
  );
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(send.mock.calls.filter(([, name]) => name === 'MenuAction')).toHaveLength(count);
});
