import { routeOf } from './openTarget';

test.each([
  ['CollectionProductPage', { id: 7, displayTitle: { en: 'Rings' }, filter: { metal: ['Gold'] } }, { id: 7, filter: { metal: ['Gold'] } }],
  ['BulletScreen', { title: 'Warranty', points: ['One', {}] }, { title: 'Warranty' }],
  ['Checkout', 'rings', null],
  ['SearchPage', 'rings', 'rings'],
  ['Cart', [null, { id: 1, title: [] }], [{ id: 1 }]],
  ['Wallet', [{ id: 1 }], null],
])('%s is handed of %j only what it can draw', (pageToOpen, pageData, data) => {
  expect(routeOf({ pageToOpen, pageData })?.params).toEqual({ data });
});
