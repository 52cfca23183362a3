/*
 * Checks when a refused request leads to the dialog about being logged out. Importing `./RuvoApp`
 * is enough, as that registers the handler for forbidden answers; nothing is rendered. Each test
 * sets a token, lets `askInVain` run into a 403 and counts the dialogs.
 */
import { getResponse } from '@/api/client';
import { isSignedIn, updateToken } from '@/api/identity';
import { CommonStateData } from '@/config/commonState';
import { showDialog } from '@/platform/dialog';
import { tokenStore } from '@/platform/tokenStore';
import { logout } from '@/shopper/logout';
import { appInSight } from '@/utils/appInSight';
import './RuvoApp';

jest.mock('@/platform/dialog');
jest.mock('./App', () => ({ App: () => null }));

/** Sends a request that the shop refuses. */
async function askInVain(meanwhile = () => {}) {
  // `meanwhile` runs after the request is sent and before its answer arrives, which is where a
  // sign-out can overtake it.
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    meanwhile();
    return Response.json({}, { status: 403 });
  });
  await expect(getResponse('v2/features/cart/fetch')).rejects.toMatchObject({ response: { status: 403 } });
}

afterEach(() => {
  // Restoring ends the spies, such as the one on `fetch`; clearing forgets the dialog's calls,
  // which would otherwise count in the next test.
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

test('whoever is signed out by the shop reads so once, as soon as she sees the app', async () => {
  await updateToken('asha');
  appInSight.set(false);
  // Of two refusals at once, only the first finds her signed in, so only one dialog is queued.
  await Promise.all([askInVain(), askInVain()]);
  expect([isSignedIn(), jest.mocked(showDialog).mock.calls]).toEqual([false, []]);
  for (const isSeen of [true, false, true]) appInSight.set(isSeen);
  expect(showDialog).toHaveBeenCalledTimes(1);
});

test.each([
  ['a guest in her checkout', '', () => {}],
  ['who has signed out herself before the answer', 'asha', () => logout()],
  ['whom another tab has already signed out', 'asha', () => void jest.spyOn(tokenStore, 'replacement').mockReturnValue('')],
])('nothing of a sign-out reads %s', async (_who, token, meanwhile) => {
  await updateToken(token);
  CommonStateData.updateKey('guestToken', 'guest');
  await askInVain(meanwhile);
  expect(showDialog).not.toHaveBeenCalled();
});
