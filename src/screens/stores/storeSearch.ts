import { accepted, Refusal } from '@/api/answers';
import { UserApi, type StoreLocation, type StoreQuery } from '@/api/user';
import { basicCallToActionAlert } from '@/components/alerts';
import { platform } from '@/platform/device';
import { links } from '@/platform/links';
import { position, type Permission, type Position } from '@/platform/position';
import { holder } from '@/utils/holder';
import { newestOnly } from '@/utils/newest';
import { showAlert } from '@/utils/toast';
import { nearestFirst, queryOfPosition, storesIn } from './storeRules';

const NO_LOCATION = 'Unable to fetch the location. Please try again';

export type StoreSearch = {
  /** What the list shows: nothing yet, all stores, or those that the last search found. */
  shown: 'nothing' | 'all' | StoreLocation[];
  isBusy: boolean;
};

const handlePermissionDeniedState = () =>
  basicCallToActionAlert(
    'Location Permission Denied',
    'Please enable location permission in the app settings.',
    'Cancel',
    'Open Settings',
    undefined,
    () => links.openSettings().catch(() => showAlert('The settings couldn’t be opened')),
  );

const requestLocationPermission = (): Promise<Permission> => position.request().catch(() => 'blocked');

/** The store locator's searches. A slow position or answer is ignored once a newer search has started. */
export function createStoreSearch(startsWithAll: boolean) {
  const state = holder<StoreSearch>({ shown: startsWithAll ? 'all' : 'nothing', isBusy: false });
  let device: Position | undefined;
  const beginSearch = newestOnly();
  const markBusy = () => state.set({ ...state.get(), isBusy: true });
  const finish = (shown = state.get().shown) => state.set({ shown, isBusy: false });
  const finishWithSomeList = () => finish(state.get().shown === 'nothing' ? 'all' : undefined);

  async function search(query: StoreQuery) {
    const isLatest = beginSearch();
    markBusy();
    try {
      const found = nearestFirst(storesIn((await accepted(UserApi.getStoresByLoc(query))).data));
      if (isLatest()) finish(found);
    } catch (error) {
      if (!isLatest()) return;
      showAlert(error instanceof Refusal ? error.message || `${NO_LOCATION}.` : `${NO_LOCATION}...`);
      finish('all');
    }
  }

  async function searchNearDevice(isLatest: () => boolean) {
    markBusy();
    const fix = await position.fix().catch(() => undefined);
    device = fix ?? device;
    if (!isLatest()) return;
    if (fix) return search(queryOfPosition(fix));
    showAlert(`${NO_LOCATION}.`);
    finishWithSomeList();
  }

  // No spinner while the permission prompt is open: a browser's may never be answered, and the shopper can type meanwhile.
  async function locate() {
    const isLatest = beginSearch();
    finish();
    const permission = await requestLocationPermission();
    if (!isLatest()) return;
    if (permission === 'granted') return searchNearDevice(isLatest);
    handlePermissionDeniedState();
    if (platform !== 'ios') finishWithSomeList();
  }

  /** Without permission Android lists all stores, with no message if it was refused for good earlier; iOS leaves the list as it is. */
  async function open() {
    if (platform === 'ios') return startsWithAll ? void requestLocationPermission() : locate();
    const isLatest = beginSearch();
    const permission = await requestLocationPermission();
    if (!isLatest()) return;
    if (permission === 'refused') handlePermissionDeniedState();
    if (permission !== 'granted') finish('all');
    else if (!startsWithAll) await searchNearDevice(isLatest);
  }

  return { state, open, locate, search, device: () => device, close: () => void beginSearch() };
}
