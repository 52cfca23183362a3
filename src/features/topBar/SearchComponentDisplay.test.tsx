/*
 * Checks which analytics events the top bar sends, with the real store and a spy in place of the
 * sending function. The spy stays in place between tests, so each one clears the calls before it
 * renders.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import * as events from '@/analytics/events';
import { store } from '@/store';
import { SearchComponentDisplay } from './SearchComponentDisplay';
import { VoiceModal } from './VoiceModal';

afterEach(() => jest.useRealTimers());

test.each([
  ['a bar reports its closed menu', false, 1],
  ['a listing’s deliver-to line has no menu to report', true, 0],
])('%s', async (_, onlyLocation, count) => {
  jest.useFakeTimers();
  const send = jest.spyOn(events, 'sendGenericEvent').mockResolvedValue().mockClear();
  render(
    <Provider store={store}>
      <SearchComponentDisplay onlyLocation={onlyLocation} />
    </Provider>,
  );
  // Lets a second of timers and promises run, so that a delayed report is counted too. Other
  // events may be sent as well, hence the filter by name.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(send.mock.calls.filter(([, name]) => name === 'MenuAction')).toHaveLength(count);
});

test('a voice search is reported with its text', async () => {
  const send = jest.spyOn(events, 'sendGenericEvent').mockResolvedValue().mockClear();
  jest.useFakeTimers();
  render(
    <Provider store={store}>
      <SearchComponentDisplay />
    </Provider>,
  );
  // Calls the handler directly. The closed modal renders nothing, so there is no sheet to speak
  // to.
  await act(async () => screen.UNSAFE_getByType(VoiceModal).props.onResult('jhumkas'));
  expect(send).toHaveBeenCalledWith([events.GOOGLE_EVENT], 'user_search', {
    user_search: 'user_search',
    page_name: 'home_page',
    additional_data: { text: 'jhumkas', clicked: true },
  });
});
