/*
 * Checks the home screen's starting values in a single test, first with nothing stored, then with
 * a mix of readable, broken and missing entries.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { readHomeCache, saveHomePageItem } from './homeCache';

test('the home screen starts from what can be read, and from empty lists otherwise', async () => {
  expect(await readHomeCache()).toMatchObject({
    allPresent: false,
    cache: {
      dynamicHomeContent: [],
      recoList: [],
      showReco: true,
      showNewCollection: false,
      showLoader10: true,
      showLoader3: true,
    },
  });

  saveHomePageItem(['RECOMMENDED_ITEMS', '[{"id":1}]', Date.now()]);
  // The JSON text is cut off, so this item comes back as an empty list while the others are still
  // read.
  saveHomePageItem(['DYNAMIC_HOME_CONTENT', '[{"index":0', Date.now()]);
  await AsyncStorage.setItem('NEW_ARRIVALS', '{"collection":{"id":5},"items":[{"id":2}]}');
  expect(await readHomeCache()).toMatchObject({
    allPresent: false,
    cache: { dynamicHomeContent: [], recoList: [{ id: 1 }], showNewCollection: true, newCollectionProducts: [{ id: 2 }] },
  });
});
