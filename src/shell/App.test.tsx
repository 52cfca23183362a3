/*
 * Mounts the whole `App` on the real store with fake timers, while every request fails and the
 * launch options carry a push. The navigators and the preloading of screens are replaced, so the
 * test sees only the outcome of the start-up: the chosen stack and the call to `navigate`.
 */
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { navigate } from '@/navigation/navigate';
import { engagement } from '@/platform/vendors/engagement';
import { store } from '@/store';
import { MAIN } from '@/store/actions';
import { App } from './App';

jest.mock('@/navigation/navigate');
jest.mock('./navigators', () => ({ HomeNavigation: () => null, LoginNavigation: () => null }));
jest.mock('./routeTable', () => ({ preloadScreens: async () => undefined }));

test('a push that starts a fresh install on iOS opens its screen in the shop, not behind the sign-in', async () => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('Offline'));
  // `pageData` is a JSON string, but `navigate` is expected to get it parsed, under `data`.
  const app_extra = { screenName: 'OrderDetails', screenData: { pageData: '{"name":"#R7"}' } };
  jest.spyOn(engagement, 'launchOptions').mockResolvedValue({ UIApplicationLaunchOptionsRemoteNotificationKey: { app_extra } });
  render(
    <Provider store={store}>
      <App />
    </Provider>,
  );
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(store.getState().signed).toBe(MAIN);
  expect(navigate).toHaveBeenCalledWith('OrderDetails', { data: { name: '#R7' } });
});
