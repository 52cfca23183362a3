import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { MembershipApi } from '@/api/user';
import { KEYS } from '@/config/storageKeys';
import { go } from '@/navigation/go';
import { keyValue } from '@/platform/keyValue';
import { store } from '@/store';
import { clearUserProfileAction, setUserProfileAction } from '@/store/actions';
import type { UserProfile } from '@/records';
import { ZennoBanner } from './ZennoBanner';

const open = jest.spyOn(go, 'to').mockImplementation();
jest.spyOn(MembershipApi, 'getZennoImages').mockReturnValue(new Promise(() => {}));

async function draw(profile: UserProfile) {
  await keyValue.set(KEYS.zenno_membership_images, JSON.stringify({ zennoImage: 'member.png', nonZennoImage: 'join.png' }));
  store.dispatch(clearUserProfileAction());
  store.dispatch(setUserProfileAction(profile));
  await render(<Provider store={store}><ZennoBanner testID="banner" /></Provider>);
}

test.each([
  [{}, ['RuvoZenno']],
  [{ is_tuli_member: true, all_question_answered: false, dob: '1-1-1990' }, ['Zenno2', { data: { openQuestions: true } }]],
  [{ is_tuli_member: true, all_question_answered: true, dob: '' }, ['EditProfile']],
  [{ is_tuli_member: true, all_question_answered: true, dob: '1-1-1990' }, ['Zenno2']],
])('the stored picture leads %o on', async (profile, target) => {
  await draw(profile);
  await fireEvent.press(await screen.findByTestId('banner'));
  expect(open).toHaveBeenLastCalledWith(...target);
});

test('the countdown gives way to the picture when its time is up', async () => {
  jest.useFakeTimers();
  await draw({ paymentPendingFinishesIn: Date.now() + 5000 });
  expect(screen.getByText('00:05')).toBeTruthy();
  await act(() => jest.advanceTimersByTimeAsync(6000));
  expect(screen.getByTestId('banner')).toBeTruthy();
  jest.useRealTimers();
});
