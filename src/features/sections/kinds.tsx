import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorBoundary } from '@/components/alerts';
import { fadeEffectHOC } from '@/components/pictures';
import { CouponsBanner } from './CouponsBanner';
import { go, useGo } from '@/navigation/go';
import { useAppSelector } from '@/store';
import type { ProductMini } from '@/records';
import { responsiveWidth } from '@/utils/sizing';
import type { ActiveReward } from './audience';
import { BestSellerBlockSecond, type BestSellerBlockSecondProps } from './BestSellerBlockSecond';
import { CollectionPageFilter } from './CollectionPageFilter';
import { fetchedKind } from './fetchedKind';
import { HorizontalGiftCollection } from './HorizontalGiftCollection';
import type { SectionHost } from './host';
import { banners, rail, tiles, type Kind, type KindProps } from './kindInputs';
import { OffersCarousel } from './OffersCarousel';
import { FeedsContext, type ProductFeeds } from './productFeeds';
import { optionsOf, records } from './sectionStyles';
import { TextFlashStrip } from './TextFlashStrip';
import { TitleHeader } from './TitleHeader';
import type { DynamicSection } from './types';

const FadingTiles = fadeEffectHOC(HorizontalGiftCollection);
const FadingBanners = fadeEffectHOC(OffersCarousel);
const FadingRail = fadeEffectHOC(BestSellerBlockSecond);

// What a page begins with is here; the code of the other kinds comes when they are first needed.
const later = () => import('./laterKinds');
const afterSell = () => import('./afterSellKind');
const media = () => import('./mediaKinds');

// Pictures

function Images(props: KindProps) {
  const { route } = props.host;
  const inputs = tiles(props);
  return inputs.data.length > 0 && <FadingTiles {...inputs} route={route} />;
}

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

/** Away while no scratch card waits. */
function ScratchCards({ section }: KindProps) {
  const rewards = useAppSelector(({ cache }) => cache.userActiveRewards.rewards);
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

/** Other products make another rail, which begins at its first card. */
const listKey = (products: ProductMini[]) => products.map(({ id }) => id).join();

function useCollection({ collection_id: id, title }: DynamicSection) {
  const { push } = useGo();
  const collection = { id, displayTitle: title };
  return { collectionData: collection, seeAll: () => push('CollectionProductPage', { data: { ...collection, id: id ?? undefined } }) };
}

function Products(props: KindProps) {
  const { section } = props;
  const products = records<ProductMini>(section.items);
  const collection = useCollection(section);
  const hideMore = optionsOf(section).viewMore === false;
  return products.length > 0 && <FadingRail key={listKey(products)} {...rail(props)} {...collection} data={products} hideMore={hideMore} />;
}

const ListingFilters: Kind = ({ section, host }) => (
  <CollectionPageFilter
    data={section}
    handleShowProducts={host.handleShowProducts}
    initialNewFilterState={host.initialNewFilterState}
    stripTicks={host.stripTicks}
  />
);

function Collection(props: KindProps) {
  const { section } = props;
  const collection = useCollection(section);
  return <FadingRail {...rail(props)} {...collection} isCollection hideMore={optionsOf(section).viewMore === false} />;
}

type FedRail = KindProps & { feed: (feeds: ProductFeeds, host: SectionHost) => ProductMini[]; inputs?: Partial<BestSellerBlockSecondProps> };

/** A rail of a list that the page or its owner has; away while the list is empty. */
function ListRail({ feed, inputs, ...props }: FedRail) {
  const products = feed(useContext(FeedsContext), props.host);
  return products.length > 0 && <FadingRail key={listKey(products)} {...rail(props)} {...inputs} data={products} hideMore />;
}

function RetailRecommendations(props: KindProps) {
  const { retailToken } = useContext(FeedsContext);
  return <ListRail {...props} feed={({ retail }) => retail} inputs={{ attributionToken: retailToken }} />;
}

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
  'Frequently Bought Items (Google Retail Api)': fetchedKind(later, 'BoughtTogether'),
  'Same Day Delivery': fetchedKind(later, 'SameDay'),
  'Next Day Delivery': fetchedKind(later, 'NextDay'),
  'Collection Category Carousel': fetchedKind(later, 'CategoryRail'),
};

const Custom: Kind = (props) => {
  const name = props.section.custom_type ?? '';
  const Rail = Object.hasOwn(CUSTOM_KINDS, name) ? CUSTOM_KINDS[name] : null;
  return Rail && <Rail {...props} />;
};

/** What draws each kind of section. Page owners read some sections themselves; those and unknown ones take no room. */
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

  carousel: fetchedKind(later, 'Carousel'),
  wallet: fetchedKind(later, 'Wallet'),
  aftersell_comp: fetchedKind(afterSell, 'AfterSell'),
  masonry: fetchedKind(later, 'Masonry'),
  video: fetchedKind(media, 'Video'),
  webview: fetchedKind(media, 'WebStrip'),
  timer: fetchedKind(later, 'Timer'),
  timer_new: fetchedKind(later, 'NewTimer'),
  offer_unlock: fetchedKind(later, 'Offers'),
  multi_collection: fetchedKind(later, 'Tabs'),
};

/** Draws one section. It takes its props one by one: a page that grows redraws none of those it has. */
export function Section({ section, sectionIndex, host }: KindProps) {
  const type = section.type ?? '';
  const Kind = Object.hasOwn(KINDS, type) ? KINDS[type] : null;
  if (!Kind) return null;
  return (
    <ErrorBoundary resetKey={section}>
      <Kind section={section} sectionIndex={sectionIndex} host={host} />
    </ErrorBoundary>
  );
}

const styles = StyleSheet.create({ scratchCards: { paddingVertical: responsiveWidth(2.5), backgroundColor: '#FFFFFF' } });
