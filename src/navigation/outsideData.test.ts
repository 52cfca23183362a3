/*
 * Runs page data through `routeOf` and compares what is left for the screen: invalid fields
 * vanish, and data of the wrong shape becomes null.
 */
import { routeOf } from './openTarget';

// One bad entry drops the whole `points` list, while `Cart` loses only its null entry and the
// other's invalid `title`.
test.each([
  ['CollectionProductPage', { id: 7, displayTitle: { en: 'Rings' }, filter: { metal: ['Gold'] } }, { id: 7, filter: { metal: ['Gold'] } }],
  ['BulletScreen', { title: 'Warranty', points: ['One', {}] }, { title: 'Warranty' }],
  ['OrderDetails', { id: 7, name: 1042 }, { id: 7, name: '1042' }],
  ['Checkout', 'rings', null],
  ['SearchPage', 'rings', 'rings'],
  ['Cart', [null, { id: 1, title: [] }], [{ id: 1 }]],
  ['SearchPage', 925, '925'],
  [
    'FaqCategory',
    [
      { id: 1, name: 'Orders' },
      { title: 'Sizes', detail: {} },
    ],
    [{ id: 1, name: 'Orders' }, { title: 'Sizes' }],
  ],
  ['FaqSubCategory', [{ id: 1, name: 'Orders' }], [{ id: 1, name: 'Orders' }]],
  ['DynamicSectionPage', { displayTitle: null, tab_name: null }, { tab_name: null }],
  ['Wallet', [{ id: 1 }], null],
])('%s gets only the valid part of %j', (pageToOpen, pageData, data) => {
  // If no route is found, `?.` gives undefined, which fails here.
  expect(routeOf({ pageToOpen, pageData })?.params).toEqual({ data });
});
