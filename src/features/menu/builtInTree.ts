/*
 * Builds the built-in menu from short tables that map each title to the name of a collection.
 * `leaves` turns a table into rows, `listings` and `edits` choose the page these rows open, and
 * `category` puts rows under a heading. The nodes have no ids of their own: `assignIds` numbers
 * them by position when the menu is rendered, so "Other Categories", the fifth child of the first
 * node, becomes "04". Moving a row therefore changes its id and those of the rows after it.
 */
import type { RouteName } from '@/navigation/routes';
import { types, type DrawerMenuItem } from './tree';

/**
 * The last group of a UUID has twelve characters and ten are given here, so the argument must have
 * exactly two: "01" ends the id in `2f4b7f3a1e01`. It is a string to keep the leading zero.
 */
const numbered = (number: string) => `8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e${number}`;

/** The ids of the backend's collections. Rows without a collection of their own use a similar one. */
const ID = {
  rings: '975ae91a-d013-4338-a483-4577b6c816b4',
  earrings: 'a9fae27c-f292-4d5f-af71-45dbc626f0d7',
  necklaces: '3acd597b-430f-48f0-983c-a105f10b2928',
  anklets: 'f9d745c9-14ce-4b41-86fa-0264d7c08aa8',
  mens: '50b8d648-1ef3-46e6-bae5-b53477f57d8a',
  gold: '3068110d-6609-47ba-b773-1e1c43875c21',
  newArrivals: 'fd2f676f-5384-470c-8c6f-ea9046e19c5f',
  bestsellers: '536c1141-a502-4bf9-b597-0330a30ac684',
  bracelets: numbered('01'),
  mangalsutras: numbered('02'),
  chains: numbered('03'),
  nosePins: numbered('04'),
  personalised: numbered('05'),
  gifts: numbered('07'),
  pearls: numbered('08'),
  evilEye: numbered('09'),
  minimal: numbered('13'),
  birthday: numbered('14'),
  anniversary: numbered('15'),
  wedding: numbered('16'),
  mother: numbered('17'),
  rakhi: numbered('18'),
  under1500: numbered('20'),
  under3000: numbered('21'),
  above3000: numbered('22'),
  all: numbered('23'),
};

/** The collection for each title. */
type Leaves = Record<string, keyof typeof ID>;

/**
 * The rows keep the order of the table, except that a title consisting only of digits would move
 * to the front, as such keys do in every object. Titles must be unique within a table, but several
 * may share a collection: "Just Because" and "Say Thanks" both lead to `gifts`. The title is also
 * passed on as `displayTitle`, so the opened page gets the row's title and not a name that belongs
 * to the collection.
 */
const leaves = (pageToOpen: RouteName, titles: Leaves, type: string = types.collection_without_filter): DrawerMenuItem[] =>
  Object.entries(titles).map(([title, name]) => ({ title, type, navigation: { pageToOpen, pageData: { id: ID[name], displayTitle: title } } }));

/**
 * An omitted `type` is passed on as undefined, which selects the default of `leaves`: rows that
 * open their page at once. With `types.collection`, `isBranch` is true and a tap expands the row
 * instead. The result is a list even for one title, so a single row is spread into its place or
 * taken with `[0]`.
 */
const listings = (titles: Leaves, type?: string) => leaves('CollectionProductPage', titles, type);
/**
 * A category has no `navigation`, as a tap only expands it. Extras such as `isAnimated` are added
 * by spreading the result into a new object.
 */
const category = (title: string, children: DrawerMenuItem[]): DrawerMenuItem => ({ title, type: types.category, children });
/**
 * These rows open another page than those of `listings`, and are always wrapped in a category.
 */
const edits = (title: string, titles: Leaves) => category(title, leaves('CollectionPersonalisedProductPage', titles));

/** The menu that is shown until the backend's has loaded, or if there is none. */
export const BUILT_IN_TREE: DrawerMenuItem[] = [
  category('Shop by Category', [
    ...listings({ Rings: 'rings', Earrings: 'earrings', 'Necklaces and Pendants': 'necklaces', Bracelets: 'bracelets' }, types.collection),
    category(
      'Other Categories',
      listings({
        'Jewellery Sets': 'wedding',
        Anklets: 'anklets',
        Personalised: 'personalised',
        Mangalsutra: 'mangalsutras',
        Chains: 'chains',
        'Toe Rings': 'rings',
        'Nose Pins & Rings': 'nosePins',
        'Men’s': 'mens',
        Kids: 'minimal',
      }),
    ),
    ...listings({ 'Shop All': 'all' }, types.link),
  ]),
  {
    ...category('Gift Store', [
      edits('Shop by Occasion', {
        Birthday: 'birthday',
        Anniversary: 'anniversary',
        Wedding: 'wedding',
        'Just Because': 'gifts',
        'Say Thanks': 'gifts',
      }),
      edits('Shop by Theme', {
        'Evil Eye': 'evilEye',
        'Nature Inspired Butterfly': 'gifts',
        Romantic: 'anniversary',
        Pearl: 'pearls',
        Personalised: 'personalised',
      }),
      edits('Shop by Recipient', {
        'For Him': 'mens',
        'For Her': 'gifts',
        Couple: 'anniversary',
        Mother: 'mother',
        Sister: 'rakhi',
        Friend: 'birthday',
        Kids: 'minimal',
      }),
      edits('Shop by Price ', { 'Under 1500': 'under1500', '1500 to 3000': 'under3000', '3000 to 5000': 'above3000', 'Above 5000': 'gold' }),
    ]),
    isAnimated: true,
  },
  ...listings({ 'Best of RUVO': 'bestsellers', 'New Arrivals': 'newArrivals' }),
  edits('Latest Collections', {
    Unisex: 'minimal',
    'Mother’s Day': 'mother',
    'Love in Paris': 'anniversary',
    Charms: 'bracelets',
    'Colours of Life': 'newArrivals',
  }),
  ...listings({ 'Personalised Jewellery': 'personalised' }),
  { ...listings({ 'Gold Jewellery': 'gold' })[0], tag: 'New!' },
  { title: 'Support & FAQ', type: types.collection_without_filter, navigation: { pageToOpen: 'Support' } },
];
