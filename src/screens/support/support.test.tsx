/*
 * Checks which phone line the call button dials for members and others, and which message an FAQ
 * list shows before it closes itself.
 */
import { fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { SupportDeskApi } from '@/api/supportDesk';
import { go } from '@/navigation/go';
import { links } from '@/platform/links';
import { store } from '@/store';
import { clearUserProfileAction, setUserProfileAction } from '@/store/actions';
import { registerToastFunction } from '@/utils/toast';
import { SupportActionComp } from './SupportActionComp';
import { useFaqEntries } from './useFaqEntries';

afterEach(() => jest.restoreAllMocks());

// The const assertion keeps the line names as literals, so they can index inbound_numbers below.
test.each([
  [{ is_tuli_member: true }, 'ostra'],
  [{ is_tuli_member: false }, 'inbound_line'],
  [null, 'inbound_line'],
] as const)('the shopper %j calls the line "%s"', (profile, line) => {
  const open = jest.spyOn(links, 'open').mockResolvedValue();
  // The store outlives each case and restoring mocks doesn't reset it, so the guest case has to
  // clear the profile left by the one before.
  store.dispatch(profile ? setUserProfileAction(profile) : clearUserProfileAction());
  render(<SupportActionComp />);
  fireEvent.press(screen.getByTestId('Call'));
  expect(open).toHaveBeenCalledWith(`tel://${store.getState().zenno.inbound_numbers[line]}`);
});

test.each<[Parameters<typeof useFaqEntries>[0], string]>([
  [{ data: [] }, 'No Categories found in this section.'],
  [{ data: { id: 1, name: 'Care' } }, 'No Categories found in this section.'],
  [{ data: { id: 1, name: 'Care' }, mode: 'Detail' }, 'No Articles found in this section.'],
])('an FAQ list opened with %j says why it closes', async (params, message) => {
  // Only the 'Detail' case gets this far. Its message has no contents array, which counts as no
  // articles.
  jest.spyOn(SupportDeskApi, 'getFaqContent').mockResolvedValue({ status: 200, headers: {}, data: { message: {} } });
  const back = jest.spyOn(go, 'back').mockReturnValue();
  const toast = jest.fn();
  registerToastFunction((message) => toast(message));
  renderHook(() => useFaqEntries(params));
  // The 'Detail' fault arrives after a promise settles, hence the wait.
  await waitFor(() => expect(back).toHaveBeenCalledTimes(1));
  expect(toast).toHaveBeenCalledWith(message);
});
