/*
 * Renders server-driven page sections from three sources: pages fetched from the demo shop, a
 * local sample of each kind, and deliberately broken data. For the fetched pages a row of chips
 * sets the page name, `ServerPage` loads that page, and `DynamicHomeContent` draws its sections.
 * The best-seller rail and the coupon banners are also shown by themselves, with their section
 * settings passed in directly. Stories around `DynamicHomeContent` and the rail sit in a Provider
 * with the app's store.
 */
import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Provider } from 'react-redux';
import { fetchPage, type PageSection } from '@/api/home';
import { BestSellerBlockSecond, DynamicHomeContent, QuickFilter, type BestSellerBlockSecondProps } from '@/features/sections';
import { CouponsBanner } from '@/features/sections/CouponsBanner';
import { store } from '@/store';
import { samplePicture } from '../pictures';
import { Stateful, type Stories } from '../story';

/**
 * Each name is both a chip's label and the page to fetch. The first is open at the start.
 */
const PAGES = ['home_page', 'offers', 'gift_page', 'wedding_edit', 'gold_store', 'search_page'];

/** A page from the demo shop, if that is running. */
function ServerPage({ name }: { name: string }) {
  // Undefined means that no answer has come yet, and nothing is drawn. An empty list means that
  // the answer held no sections or the request failed.
  const [page, setPage] = useState<PageSection[]>();
  // Either outcome sets a list, so a shop that isn't running ends in an empty page and not in an
  // unhandled rejection.
  useEffect(() => {
    fetchPage(name).then(
      ({ data }) => setPage(data.data ?? []),
      () => setPage([]),
    );
  }, [name]);
  return page ? <DynamicHomeContent data={page} pageName={name} /> : null;
}

/**
 * `aspect_ratio` comes from the picture's own size, so `tile(300, 400, 30)` has 0.75 and
 * `tile(800, 400, 100)` has 2. `share` goes out separately as the item's width and has no effect
 * on the ratio.
 */
const tile = (width: number, height: number, share: number, tint?: string, itemTitle?: string) => ({
  url: samplePicture(width, height, tint),
  width: share,
  aspect_ratio: width / height,
  itemTitle,
  pageToOpen: 'Cart',
});
const NAMES = ['Rings', 'Earrings', 'Necklaces', 'Bracelets', 'Anklets'];
/**
 * Shared by many sections. Those that need more settings spread it into a new object, which leaves
 * this one unchanged.
 */
const PADDING = { paddingTop: 14, paddingBottom: 14, paddingLeft: 14, paddingRight: 14 };

/**
 * One switch time is a number and the other a string, so both forms get exercised. The order
 * matters at the end: `MALFORMED` takes the last two entries as its valid ones, now the carousel
 * and the heading, so a section appended here would change what that story shows.
 */
const KINDS: PageSection[] = [
  {
    type: 'changable_text',
    background_color: '#FDECEF',
    items: [
      { title: 'First, for two seconds', switch_time: 2000 },
      { title: 'Then this, for one', switch_time: '1000' },
    ],
    additional_data: { paddingTop: 8, paddingBottom: 8 },
  },
  {
    type: 'banners',
    title: 'Banners',
    items: [tile(800, 400, 100), tile(800, 400, 100, '#F4E7D8'), tile(800, 400, 100, '#E6EEF7')],
    border_radius: 12,
    additional_data: PADDING,
  },
  {
    type: 'images',
    title: 'Tiles in two rows',
    numRows: 2,
    items: NAMES.map((name) => tile(200, 200, 30, undefined, name)),
    additional_data: { ...PADDING, item_margin_right: 8 },
  },
  {
    type: 'static',
    title: 'Tiles that share a row',
    items: [tile(300, 400, 33), tile(300, 400, 33, '#F4E7D8'), tile(300, 400, 33, '#E6EEF7')],
    border_radius: 12,
    additional_data: { ...PADDING, item_margin_right: 6 },
  },
  { type: 'carousel', title: 'Carousel', items: [0, 1, 2, 3].map(() => tile(300, 400, 30)), border_radius: 12, additional_data: PADDING },
  { type: 'heading', title: 'A heading', additional_data: { ...PADDING, subTitle: 'and the line under it' } },
];

/** The demo shop's rings, if that is running. */
const RingsRail = (props: BestSellerBlockSecondProps) => (
  <Provider store={store}>
    <BestSellerBlockSecond title="Rings" isCollection collectionData={{ id: '975ae91a-d013-4338-a483-4577b6c816b4' }} {...props} />
  </Provider>
);

/** Sections that a server may send by mistake. Only the last two are valid and shown. */
const MALFORMED = [
  null,
  7,
  { type: 'images', items: 'none' },
  { type: 'static', items: [null] },
  { type: 'unheard of' },
  { type: 'heading', title: { not: 'a text' } },
  ...KINDS.slice(-2),
];

/**
 * `ServerPage` has the page name as its key, so choosing another chip mounts a fresh one and the
 * previous page's sections vanish at once, not only when the new answer arrives. The cast on
 * `MALFORMED` is needed because its entries break the section type on purpose.
 */
export const sections: Stories = {
  DynamicHomeContent: {
    'the demo shop': (
      <Provider store={store}>
        <Stateful initial={PAGES[0]}>
          {(name, show) => (
            <View>
              <ScrollView
                horizontal
                showsHorizontalScrollIndicator={false}
                keyboardShouldPersistTaps="handled"
                contentContainerStyle={{ gap: 6, padding: 10 }}>
                {PAGES.map((page) => (
                  <QuickFilter key={page} title={page} enabled={page === name} showClose={false} onPress={() => show(page)} />
                ))}
              </ScrollView>
              <ServerPage key={name} name={name} />
            </View>
          )}
        </Stateful>
      </Provider>
    ),
    'each kind': (
      <Provider store={store}>
        <DynamicHomeContent data={KINDS} pageName="gallery" />
      </Provider>
    ),
    malformed: (
      <Provider store={store}>
        <DynamicHomeContent data={MALFORMED as PageSection[]} pageName="malformed" />
      </Provider>
    ),
  },
  BestSellerBlockSecond: {
    'led by its title and a picture': (
      <RingsRail
        sectionItem={{
          additional_data: { ...PADDING, titleLeftAligned: true, subTitle: 'For every finger', productImageCard: { image: samplePicture(300, 400) } },
        }}
      />
    ),
    'in two columns': <RingsRail isVertical hideMore />,
  },
  CouponsBanner: {
    'cards that wait': <CouponsBanner cards={3} showButton sectionItem={{ additional_data: PADDING }} />,
    'what earns one': (
      <CouponsBanner isHome={false} subTitle="on adding a review" showButton actiontitle="Add Now" sectionItem={{ additional_data: PADDING }} />
    ),
    'the first recharge': <CouponsBanner isHome={false} isWallet sectionItem={{ additional_data: PADDING }} />,
  },
};
