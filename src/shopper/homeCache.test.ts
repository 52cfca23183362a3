/*
 * Checks how the stored home screen items are read back: from empty storage, then with one valid
 * and one truncated entry, then with text under every key that counts.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { HOMEPAGE_ITEMS } from '@/config/storageKeys';
import { readHomeCache, saveHomePageItem } from './homeCache';

test('the home screen starts from what can be read, and from empty lists otherwise', async () => {
  expect(await readHomeCache()).toEqual({ dynamicHomeContent: [], recoList: [], showLoader10: true });

  saveHomePageItem(['RECOMMENDED_ITEMS', '[{"id":1}]']);
  saveHomePageItem(['DYNAMIC_HOME_CONTENT', '[{"index":0']);
  expect(await readHomeCache()).toEqual({ dynamicHomeContent: [], recoList: [{ id: 1 }], showLoader10: true });

  const others = Object.values(HOMEPAGE_ITEMS).filter((name) => name !== 'PERSONALISED_COLLECTION' && name !== 'RECOMMENDED_ITEMS');
  // The text 'null' is not empty, so it counts as present and ends the loader, yet it parses to no
  // list.
  await AsyncStorage.multiSet(others.map((name) => [name, 'null']));
  expect(await readHomeCache()).toEqual({ dynamicHomeContent: [], recoList: [{ id: 1 }], showLoader10: false });
});
