/*
 * Builds the tree of rows for the app's side menu. Small helpers make the two kinds of row: a leaf
 * opens a target, and a group holds more rows. `sideMenu` nests them into the whole menu, and
 * `withIds` then walks the finished tree once and numbers it. The origin is needed only for the
 * addresses of the pictures, which are the same collection tiles that the gallery draws.
 */
import { GIFT_BOX } from '../catalogue/box';
import { collection } from '../catalogue/collections';
import { TO_FAQ } from './faq';
import { toCollection, toPage, toRoute, type Target } from './sections';

/**
 * Rows are written without an id, because an id depends on the place in the tree and is added by
 * `withIds`.
 */
type MenuItem = {
  title: string;
  type: 'category' | 'collection' | 'collection_without_filter' | 'link';
  /**
   * Set on rows made by `leaf`; those made by `group` have `children` in its place.
   */
  navigation?: Target;
  children?: MenuItem[];
  image?: string;
  tag?: string;
  isAnimated?: boolean;
};

/** An id is the path to its row, one segment and a colon for each level. */
const withIds = (items: MenuItem[], path = ''): (MenuItem & { id: string })[] =>
  items.map((item, index) => {
    // The prefix appears only at the top, where the path is still empty. The first row is
    // `menu-1:`, its fifth child `menu-1:5:`, and the first row in there `menu-1:5:1:`. Inserting
    // a row changes the ids of those after it and of everything below them.
    const id = `${path}${path ? '' : 'menu-'}${index + 1}:`;
    // The numbered children have to come after `...item`, or the plain ones would replace them. A
    // leaf gets no `children` key at all.
    return { ...item, id, ...(item.children && { children: withIds(item.children, id) }) };
  });

/**
 * `more` is spread last, so it can replace the type or the target as well as add a picture or a
 * tag.
 */
const leaf = (title: string, navigation: Target, more?: Partial<MenuItem>): MenuItem => ({
  title,
  type: 'collection_without_filter',
  navigation,
  ...more,
});

const group = (title: string, children: MenuItem[], more?: Partial<MenuItem>): MenuItem => ({ title, type: 'category', children, ...more });

export const WITH_YOUR_NAME = toRoute('CollectionPersonalisedProductPage', { displayTitle: 'With Your Name' });

export function sideMenu(origin: string) {
  // Returns an object and not just the address, so that it can be passed as `more` or spread into
  // it.
  const tile = (handle: string) => ({ image: `${origin}/pictures/tiles/${handle}.webp` });
  // Without a title of its own, a row bears the collection's name.
  const listed = (handle: string, title = collection(handle).name) => leaf(title, toCollection(handle), tile(handle));
  // The row and the screen it opens can have different titles: the row "Sister" passes "For
  // Sister" to its target.
  const giftsFor = (handle: string, title: string, displayTitle = title) => leaf(title, toCollection(handle, { displayTitle }), tile(handle));
  // The type follows the spread, because `listed` has already set one.
  const filtered = (handle: string): MenuItem => ({ ...listed(handle), type: 'collection' });
  // The arrow function matters: `map` also passes an index, which `listed` would take for the
  // title.
  const each = (...handles: string[]) => handles.map((handle) => listed(handle));

  return withIds([
    group('Shop by Category', [
      ...['rings', 'earrings', 'necklaces', 'bracelets'].map(filtered),
      group('Other Categories', each('anklets', 'mangalsutras', 'chains', 'nose-pins', 'mens', 'personalised'), tile('anklets')),
      { ...listed('all', 'Shop All'), type: 'link' },
    ]),
    group(
      'Gift Store',
      [
        group(
          'Shop by Occasion',
          [
            listed('birthday-gifts', 'Birthday'),
            listed('anniversary-gifts', 'Anniversary'),
            listed('wedding-jewellery', 'Wedding'),
            listed('rakhi-gifts', 'Rakhi'),
          ],
          tile('anniversary-gifts'),
        ),
        group('Shop by Theme', each('evil-eye', 'pearls', 'minimal', 'oxidised-silver'), tile('evil-eye')),
        group(
          'Shop by Recipient',
          [
            giftsFor('gifts', 'For Her'),
            giftsFor('mens', 'For Him'),
            listed('gifts-for-mother', 'Mother'),
            giftsFor('anklets', 'Sister', 'For Sister'),
          ],
          tile('gifts-for-mother'),
        ),
        group('Shop by Price', each('under-999', 'under-1499', 'from-1500-to-2999', 'above-3000'), tile('under-1499')),
        leaf(GIFT_BOX.title, toRoute('ProductPage', { id: GIFT_BOX.id }), tile('birthday-gifts')),
        leaf('All Gifts', toPage('gift_page', 'Gift Store'), tile('gifts')),
      ],
      { isAnimated: true },
    ),
    leaf('Best of RUVO', toCollection('bestsellers')),
    leaf('New Arrivals', toCollection('new-arrivals')),
    group('Latest Collections', [
      ...each('jhumkas', 'rose-gold', 'lab-grown-diamonds'),
      leaf('The Wedding Edit', toPage('wedding_edit', 'The Wedding Edit'), { ...tile('wedding-jewellery'), tag: 'New' }),
    ]),
    leaf('Gold Jewellery', toCollection('gold-jewellery'), { tag: 'New!' }),
    leaf('With Your Name', WITH_YOUR_NAME),
    leaf('Offers', toRoute('NewArrivalsScreen', { id: collection('new-arrivals').id, name: 'New Arrivals' })),
    group('My RUVO', [
      leaf('Account', toRoute('SettingsNew')),
      leaf('Orders', toRoute('MyOrders')),
      leaf('Wallet', toRoute('Wallet')),
      leaf('Rewards', toRoute('LoyaltyScreen')),
      leaf('Invite a Friend', toRoute('ReferralPage')),
      leaf('Gift Cards', toRoute('GiftCardStep1')),
      leaf('RUVO Ostra', toRoute('RuvoZenno'), { tag: 'Club' }),
    ]),
    leaf('Our Stores', toRoute('StoreLocator')),
    group('Quick Help', [leaf('Common Questions', TO_FAQ), leaf('Write to Us', toRoute('SupportTicket'))]),
    leaf('Support & FAQ', toRoute('Support')),
  ]);
}
