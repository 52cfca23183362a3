/*
 * Chooses the component for a section by its `type` and renders it inside an error boundary. A
 * `custom` section takes a second lookup, by `custom_type`, which mostly leads to product rails.
 * Each component gets the same section, index and host, and takes its props from the helpers in
 * `kindInputs`. Rails with recommended or recently viewed products read their lists from
 * `FeedsContext`, and the cart's rails read theirs from the host.
 */
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorBoundary } from '@/components/alerts';
import { fadeEffectHOC } from '@/components/pictures';
import { go, useGo } from '@/navigation/go';
import type { ProductMini } from '@/records';
import { useAppSelector } from '@/store';
import { responsiveWidth } from '@/utils/sizing';
import type { ActiveReward } from './audience';
import { BestSellerBlockSecond, type BestSellerBlockSecondProps } from './BestSellerBlockSecond';
import { CollectionPageFilter } from './CollectionPageFilter';
import { CouponsBanner } from './CouponsBanner';
import { HorizontalGiftCollection } from './HorizontalGiftCollection';
import type { SectionHost } from './host';
import { banners, rail, tiles, type Kind, type KindProps } from './kindInputs';
import { lazyKind } from './lazyKind';
import { OffersCarousel } from './OffersCarousel';
import { FeedsContext, type ProductFeeds } from './productFeeds';
import { optionsOf, records } from './sectionStyles';
import { TextFlashStrip } from './TextFlashStrip';
import { TitleHeader } from './TitleHeader';
import type { DynamicSection } from './types';

/**
 * The wrapped components are made once, at module level. Made during a render, they would be new
 * component types each time, and React would mount their content again and lose its state.
 */
const FadingTiles = fadeEffectHOC(HorizontalGiftCollection);
const FadingBanners = fadeEffectHOC(OffersCarousel);
const FadingRail = fadeEffectHOC(BestSellerBlockSecond);

// This file has the kinds with which pages begin. The code of the others is loaded when they are first needed.
const later = () => import('./laterKinds');
/**
 * Each `import()` is a chunk of its own, so a page without an after-sell section or a video
 * doesn't load that code. The functions are shared constants, so `lazyKind` passes the same `load`
 * on every render.
 */
const afterSell = () => import('./afterSellKind');
const media = () => import('./mediaKinds');

// Pictures

function Images(props: KindProps) {
  const { route } = props.host;
  const inputs = tiles(props);
  // The comparison matters: `length &&` alone would return 0 for an empty list, and React Native
  // can't render a number outside a text element. `false` renders nothing.
  return inputs.data.length > 0 && <FadingTiles {...inputs} route={route} />;
}

/**
 * Serves both `static` and `static2`; only `isStatic` sets it apart from `Images`.
 */
function StaticImages(props: KindProps) {
  const inputs = tiles(props);
  return inputs.data.length > 0 && <FadingTiles {...inputs} route={props.host.route} isStatic />;
}

function Banners(props: KindProps) {
  const inputs = banners(props);
  return inputs.images.length > 0 && <FadingBanners {...inputs} />;
}

// Texts

const Announcements: Kind = ({ section }) => <TextFlashStrip item={section} />;
const Heading: Kind = ({ section }) => <TitleHeader item={section} />;

// Rewards

/** Hidden while no scratch card is waiting. */
function ScratchCards({ section }: KindProps) {
  const rewards = useAppSelector(({ cache }) => cache.userActiveRewards.rewards);
  // A reward without a `scratched` field counts as waiting, since only an explicit `true` excludes
  // it.
  const waiting = records<ActiveReward>(rewards).filter(({ scratched }) => scratched !== true).length;
  return (
    waiting > 0 && (
      <View style={styles.scratchCards}>
        <CouponsBanner showButton isHome cards={waiting} onPress={() => go.to('LoyaltyScreen')} sectionItem={section} />
      </View>
    )
  );
}

// Products

/** A new list of products gets a new key, so that its rail starts at the first card. */
const listKey = (products: ProductMini[]) => products.map(({ id }) => id).join();

/**
 * Gives a rail its collection and the action that opens the full listing. The route gets the same
 * id and title, but a null id is passed as undefined.
 */
function useCollection({ collection_id: id, title }: DynamicSection) {
  const { push } = useGo();
  const collection = { id, displayTitle: title };
  return { collectionData: collection, seeAll: () => push('CollectionProductPage', { data: { ...collection, id: id ?? undefined } }) };
}

function Products(props: KindProps) {
  const { section } = props;
  const products = records<ProductMini>(section.items);
  const collection = useCollection(section);
  // Only an explicit `false` hides the link; without the option it stays.
  const hideMore = optionsOf(section).viewMore === false;
  return products.length > 0 && <FadingRail key={listKey(products)} {...rail(props)} {...collection} data={products} hideMore={hideMore} />;
}

/**
 * The strip's state belongs to the page: the applied titles and the unconfirmed ticks come from
 * the host, and a choice goes back through `handleShowProducts`.
 */
const ListingFilters: Kind = ({ section, host }) => (
  <CollectionPageFilter
    data={section}
    handleShowProducts={host.handleShowProducts}
    initialNewFilterState={host.initialNewFilterState}
    stripTicks={host.stripTicks}
  />
);

/**
 * Passes the collection without any products, so unlike `Products` it has no list to check for
 * emptiness or to build a key from.
 */
function Collection(props: KindProps) {
  const { section } = props;
  const collection = useCollection(section);
  return <FadingRail {...rail(props)} {...collection} isCollection hideMore={optionsOf(section).viewMore === false} />;
}

/**
 * `feed` picks the list from the feeds or the host, and `inputs` holds props that differ from
 * those of `rail`.
 */
type FedRail = KindProps & { feed: (feeds: ProductFeeds, host: SectionHost) => ProductMini[]; inputs?: Partial<BestSellerBlockSecondProps> };

/** A rail with a list from `ProductFeeds` or from the page; hidden while the list is empty. */
function ListRail({ feed, inputs, ...props }: FedRail) {
  const products = feed(useContext(FeedsContext), props.host);
  // `inputs` is spread after `rail(props)` and so wins. The wishlist relies on this: its `hideOos:
  // false` keeps sold-out pieces visible even if the host's `removeOos` is true. `data` and
  // `hideMore` come last and can't be overridden.
  return products.length > 0 && <FadingRail key={listKey(products)} {...rail(props)} {...inputs} data={products} hideMore />;
}

/**
 * A component of its own, because it needs a hook to read the token that goes with the retail
 * list.
 */
function RetailRecommendations(props: KindProps) {
  const { retailToken } = useContext(FeedsContext);
  return <ListRail {...props} feed={({ retail }) => retail} inputs={{ attributionToken: retailToken }} />;
}

/**
 * The keys are compared with the server's `custom_type` character by character, so a changed space
 * or capital makes the section disappear. The components are created once here, which keeps their
 * identity between renders.
 */
const CUSTOM_KINDS: Record<string, Kind> = {
  'Recommended Items': (props) => <ListRail {...props} feed={({ recommended }) => recommended} />,
  'Recommended Items (MoEngage)': (props) => <ListRail {...props} feed={({ campaign }) => campaign} />,
  'Recommended Items (Google Retail Api)': RetailRecommendations,
  'Recently Viewed': (props) => <ListRail {...props} feed={({ recentlyViewed }) => recentlyViewed} inputs={{ title: 'Recently Viewed' }} />,
  'Wishlist (Cart Only)': (props) => (
    <ListRail {...props} feed={(_, host) => host.wishlistItems} inputs={{ handleOnPressOutside: true, isWish: true, hideOos: false }} />
  ),
  'Addon Section (Cart Only)': (props) => (
    <ListRail {...props} feed={(_, host) => host.addonItems} inputs={{ handleOnPressOutside: true, title: props.host.addonTitle }} />
  ),
  'Frequently Bought Items (Google Retail Api)': lazyKind(later, 'BoughtTogether'),
  'Same Day Delivery': lazyKind(later, 'SameDay'),
  'Next Day Delivery': lazyKind(later, 'NextDay'),
  'Collection Category Carousel': lazyKind(later, 'CategoryRail'),
};

const Custom: Kind = (props) => {
  const name = props.section.custom_type ?? '';
  // A plain lookup would also find inherited members: for the name 'constructor' it would return a
  // function of `Object.prototype`, which React would then try to render. `Object.hasOwn` accepts
  // just the table's own keys.
  const Rail = Object.hasOwn(CUSTOM_KINDS, name) ? CUSTOM_KINDS[name] : null;
  return Rail && <Rail {...props} />;
};

/** The component of each kind of section. Unknown kinds, and those that pages read themselves, render nothing. */
const KINDS: Record<string, Kind> = {
  images: Images,
  static: StaticImages,
  static2: StaticImages,
  banners: Banners,
  banners2: Banners,
  changable_text: Announcements,
  changable_text_pro: Announcements,
  heading: Heading,
  products: Products,
  collection: Collection,
  custom: Custom,
  loyalty_comp: ScratchCards,
  filters_on_collection: ListingFilters,

  carousel: lazyKind(later, 'Carousel'),
  wallet: lazyKind(later, 'Wallet'),
  aftersell_comp: lazyKind(afterSell, 'AfterSell'),
  masonry: lazyKind(later, 'Masonry'),
  video: lazyKind(media, 'Video'),
  webview: lazyKind(media, 'WebStrip'),
  timer: lazyKind(later, 'Timer'),
  timer_new: lazyKind(later, 'NewTimer'),
  offer_unlock: lazyKind(later, 'Offers'),
  multi_collection: lazyKind(later, 'Tabs'),
};

/** Renders one section. Its props are passed separately, so that a page that grows doesn't render the earlier sections again. */
export function Section({ section, sectionIndex, host }: KindProps) {
  const type = section.type ?? '';
  // Checked like the names in `Custom`, since `type` also comes from the server. A missing type
  // becomes '', which is no key of the table.
  const Kind = Object.hasOwn(KINDS, type) ? KINDS[type] : null;
  if (!Kind) return null;
  return (
    <ErrorBoundary resetKey={section}>
      <Kind section={section} sectionIndex={sectionIndex} host={host} />
    </ErrorBoundary>
  );
}

const styles = StyleSheet.create({ scratchCards: { paddingVertical: responsiveWidth(2.5), backgroundColor: '#FFFFFF' } });
