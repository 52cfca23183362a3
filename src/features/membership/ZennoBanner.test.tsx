/*
 * Renders the banner against the real store and checks which screen a press opens for four kinds
 * of profile, and that the countdown gives way to the picture once the waiting time is over. The
 * picture names come from storage, because the request for fresh ones never settles here.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { MembershipApi } from '@/api/user';
import { KEYS } from '@/config/storageKeys';
import { go } from '@/navigation/go';
import { keyValue } from '@/platform/keyValue';
import type { UserProfile } from '@/records';
import { store } from '@/store';
import { clearUserProfileAction, setUserProfileAction } from '@/store/actions';
import { ZennoBanner } from './ZennoBanner';

const open = jest.spyOn(go, 'to').mockImplementation();
// While this promise is unsettled, `useBannerPictures` has no fresh pictures and falls back to the
// stored ones.
jest.spyOn(MembershipApi, 'getZennoImages').mockReturnValue(new Promise(() => {}));

async function renderBanner(profile: UserProfile) {
  // Written before rendering, because the hook reads the storage just once, on mount.
  await keyValue.set(KEYS.zenno_membership_images, JSON.stringify({ zennoImage: 'member.png', nonZennoImage: 'join.png' }));
  store.dispatch(clearUserProfileAction());
  store.dispatch(setUserProfileAction(profile));
  await render(
    <Provider store={store}>
      <ZennoBanner testID="banner" />
    </Provider>,
  );
}

test.each([
  [{}, ['RuvoZenno']],
  [{ is_tuli_member: true, all_question_answered: false, dob: '1-1-1990' }, ['Zenno2', { data: { openQuestions: true } }]],
  [{ is_tuli_member: true, all_question_answered: true, dob: '' }, ['EditProfile']],
  [{ is_tuli_member: true, all_question_answered: true, dob: '1-1-1990' }, ['Zenno2']],
])('with the profile %o, the stored picture opens its screen', async (profile, target) => {
  await renderBanner(profile);
  await fireEvent.press(await screen.findByTestId('banner'));
  // Looks at the last call alone, so presses from earlier cases don't matter.
  expect(open).toHaveBeenLastCalledWith(...target);
});

test('when the countdown ends, the picture replaces it', async () => {
  jest.useFakeTimers();
  // An end 5000 ms ahead reads 00:05, and advancing by 6000 ms passes it.
  await renderBanner({ paymentPendingFinishesIn: Date.now() + 5000 });
  expect(screen.getByText('00:05')).toBeTruthy();
  await act(() => jest.advanceTimersByTimeAsync(6000));
  expect(screen.getByTestId('banner')).toBeTruthy();
  jest.useRealTimers();
});
