/*
 * Tests the rewards screen and its press handler against the real store, with requests and
 * navigation spied on. The order of the tests matters: the guest test needs a store without a
 * profile, and the next one puts a profile there that stays.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { answer } from '@/api/testAnswer';
import { LoyaltyApi } from '@/api/user';
import { go } from '@/navigation/go';
import * as targets from '@/navigation/openTarget';
import type { CoinTasks } from '@/records/rewards';
import { store } from '@/store';
import { setUserProfileAction } from '@/store/actions';
import { handleRewardPress } from './handleRewardPress';
import { RewardsScreen } from './RewardsScreen';

// This undoes the spies but not the store, whose contents outlast each test.
afterEach(() => jest.restoreAllMocks());

const open = () =>
  render(
    <Provider store={store}>
      <RewardsScreen />
    </Provider>,
  );

test('a guest is sent back, and nothing is requested', async () => {
  // `toTop` is stubbed, while `getRewardList` is merely watched.
  const [toTop, getRewardList] = [jest.spyOn(go, 'toTop').mockImplementation(), jest.spyOn(LoyaltyApi, 'getRewardList')];
  await open();
  expect([toTop.mock.calls.length, getRewardList.mock.calls.length]).toEqual([1, 0]);
});

test('a failed load says so, and a week without open tasks is praised', async () => {
  const data: CoinTasks = { basicInfo: { pointsEarned: 25 }, tasks: [{ type: 'dob', status: 'claimed', title: 'Birthday', promo_coins: 25 }] };
  // The first request fails and later ones succeed, so "Try Again" has to send a second request to
  // reach the data.
  jest.spyOn(LoyaltyApi, 'getRewardList').mockRejectedValueOnce(new Error('offline')).mockResolvedValue(answer(data));
  // This has to precede rendering, or the screen would treat the user as a guest.
  store.dispatch(setUserProfileAction({ id: 7 }));
  await open();
  await fireEvent.press(await screen.findByText('Try Again'));
  await screen.findByText(/^Congrats!/);
  expect(screen.getByText('Earned 25 RUVO Coins')).toBeTruthy();
  expect(screen.queryByText('Complete now')).toBeNull();
});

const RINGS = { pageToOpen: 'CollectionProductPage', pageData: { id: 1 } };

// The second column lists the arguments of each expected call, so `[['EditProfile']]` is one call
// with one argument and `[]` means no call.
test.each([
  ['special_occasion_date', [['EditProfile']]],
  ['video_review', [['MyOrders', { data: { openDetails: true } }]]],
  ['collection_scroll', [[RINGS]]],
  ['unheard_of', []],
])('the task %s is stored and opens %j', (type, calls) => {
  // One mock serves both `openTarget` and `go.to`, so a single list of calls covers both ways of
  // opening a screen.
  const opened = jest.fn();
  jest.spyOn(targets, 'openTarget').mockImplementation(opened);
  handleRewardPress({ type, status: 'pending', redirect_url: RINGS }, { ...go, to: opened });
  expect([opened.mock.calls, store.getState().settings.currentRewardId?.type]).toEqual([calls, type]);
});
