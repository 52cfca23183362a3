/*
 * Checks the store locator's ordering and query rules directly, and its searches through
 * createStoreSearch with the position, dialog and server request replaced. The search tests
 * compare the final state, so they also prove that the busy flag is cleared on every path tried.
 */
import { UserApi, type StoreLocation } from '@/api/user';
import { showDialog } from '@/platform/dialog';
import { position } from '@/platform/position';
import { registerToastFunction } from '@/utils/toast';
import { moveItemToTop, nearestFirst, queryOfPlace, queryOfText } from './storeRules';
import { createStoreSearch } from './storeSearch';

// Fixes the platform to Android, because opening takes a different path on iOS.
jest.mock('@/platform/device', () => ({ ...jest.requireActual('@/platform/device'), platform: 'android' }));
jest.mock('@/platform/dialog');
jest.mock('@/platform/position', () => ({ position: { request: jest.fn(), fix: jest.fn() } }));

const HERE = { latitude: 12.9, longitude: 77.6 };
const toast = jest.fn();
const request = jest.spyOn(UserApi, 'getStoresByLoc');
const answer = (body: object) => ({ status: 200, headers: {}, data: body });
const found = (name: string) => answer({ success: true, data: [{ name }] });

// Removes the answers and call counts of the previous test, then restores the usual case:
// permission granted and a position at hand. A test overrides only what it is about.
beforeEach(() => {
  jest.resetAllMocks();
  registerToastFunction((message) => toast(message));
  jest.mocked(position.request).mockResolvedValue('granted');
  jest.mocked(position.fix).mockResolvedValue(HERE);
});

// The linked store is moved up first and sorted afterwards. The stable sort keeps it ahead of
// stores that also lack a distance, but a nearer store still passes it: distances 3 and 9 give 2,
// 12, then 1.
test.each<[string, StoreLocation[], (number | string)[]]>([
  ['first among stores without a distance', [{ location_id: 1 }, { location_id: 2 }, { location_id: '12' }], ['12', 1, 2]],
  ['behind nearer ones', [{ location_id: 1 }, { location_id: 12, distanceNum: 9 }, { location_id: 2, distanceNum: 3 }], [2, 12, 1]],
])('the store that a link names comes %s', (_, stores, order) => {
  expect(nearestFirst(moveItemToTop(stores, 12)).map(({ location_id }) => location_id)).toEqual(order);
});

test.each([
  [queryOfText('560038'), { pincode: '560038' }],
  [queryOfText('560 038'), { custom_input: '560 038' }],
  [queryOfPlace({ pincode: '', district: 'Pune', state: 'Maharashtra' }), { city: 'Pune', state: 'Maharashtra' }],
  [queryOfPlace({ pincode: '411001', city: 'Pune', district: 'Other' }, HERE), { pincode: '411001', city: 'Pune', lat: 12.9, long: 77.6 }],
])('a search sends %j', (query, expected) => expect(query).toStrictEqual(expected));

// Both outcomes list all stores, but only 'refused' opens the dialog; hence the expected counts of
// 1 and 0.
test.each([
  ['refused', 1],
  ['blocked', 0],
] as const)('opening with the location permission %s lists all stores', async (permission, alerts) => {
  jest.mocked(position.request).mockResolvedValue(permission);
  const searches = createStoreSearch(false);
  await searches.open();
  expect(searches.state.get()).toEqual({ shown: 'all', isBusy: false });
  expect(showDialog).toHaveBeenCalledTimes(alerts);
});

// The endings tell the causes apart: a refusal without a message ends in one full stop, an answer
// that holds no list in three.
test.each([
  [{ success: false, message: 'None there' }, 'None there'],
  [{ success: false, message: '' }, 'Unable to fetch the location. Please try again.'],
  [{ success: true, data: {} }, 'Unable to fetch the location. Please try again...'],
])('for the answer %j the message is shown, and all stores return', async (body, message) => {
  request.mockResolvedValue(answer(body));
  const searches = createStoreSearch(false);
  await searches.search({ pincode: '1' });
  expect(toast).toHaveBeenCalledWith(message);
  expect(searches.state.get()).toEqual({ shown: 'all', isBusy: false });
});

test.each(['position', 'answer'])('a slow %s does not replace what she searched for meanwhile', async (slow) => {
  const searches = createStoreSearch(false);
  // Runs a complete second search before handing back the value, so the first step always finishes
  // after a newer search has begun.
  const overtaken =
    <Value>(value: Value) =>
    async () => {
      await searches.search({ custom_input: 'Pune' });
      return value;
    };
  // Only a search by position carries lat, so the store's name shows which query was answered.
  request.mockImplementation(async (query) => found(query.lat ? 'Here' : 'Pune'));
  // The answer is overtaken just once. The inner search for Pune calls the same mock and must
  // reach the ordinary implementation, or it would start itself again without end.
  if (slow === 'position') jest.mocked(position.fix).mockImplementation(overtaken(HERE));
  else request.mockImplementationOnce(overtaken(found('Here')));
  await searches.open();
  expect(searches.state.get()).toEqual({ shown: [{ name: 'Pune' }], isBusy: false });
});
