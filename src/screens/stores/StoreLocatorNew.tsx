/*
 * Lays out the store locator: header, search banner, list of stores and footer. The
 * useStoreLocator hook owns all state, and one locator object is handed to both the banner and the
 * list, so a search begun in the first shows up in the second. What stands below the banner
 * depends on how far the search has come: an invitation, a skeleton, a notice or the rows.
 */
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { StoreLocation } from '@/api/user';
import { AppText, Span } from '@/components/AppText';
import { ScreenNotice } from '@/components/async';
import { NewHeader } from '@/components/headers';
import { Shimmer } from '@/components/spinners';
import { DefaultFooter } from '@/components/tabBar';
import { StoreCard } from '@/features/stores/StoreCard';
import type { ScreenProps } from '@/navigation/routes';
import { RowList } from '@/platform/RowList';
import { MUTED, PAPER, PINK } from '@/utils/colors';
import { responsiveHeight } from '@/utils/sizing';
import { BANNER_HEIGHT, FIELD_WIDTH, SearchBanner } from './SearchBanner';
import { useStoreLocator, type StoreLocator } from './useStoreLocator';

type Row = { key: string; kind: 'store'; store: StoreLocation };

/**
 * Passed to the list as the height of a row; keep it in line with the card when its layout
 * changes.
 */
const CARD_HEIGHT = 240;
/**
 * Kept outside the component so that every render hands over the same array.
 */
const REUSABLE: Row['kind'][] = ['store'];

/**
 * The position in the list is part of the key, so stores with a repeated or missing location_id
 * still get distinct keys. The first store with id 12 gets '0 12'.
 */
const rowOf = (store: StoreLocation, place: number): Row => ({ key: `${place} ${store.location_id}`, kind: 'store', store });

const renderRow = ({ store }: Row) => (
  <View style={styles.row}>
    <StoreCard store={store} />
  </View>
);

/**
 * With hasBanner it stands in for the whole content while the screen opens; without it, only for
 * the list under a banner that is already drawn.
 */
const StoreLocatorSkeleton = ({ hasBanner = false }) => (
  <View accessible role="progressbar" aria-label="Loading" style={styles.skeleton}>
    {hasBanner && <Shimmer tone="pale" style={styles.bannerBlock} />}
    {hasBanner && <Shimmer tone="pale" style={styles.buttonBlock} />}
    {Array.from({ length: 4 }, (_, card) => (
      <Shimmer key={card} tone="pale" style={styles.cardBlock} />
    ))}
  </View>
);

const Invitation = () => (
  <AppText line={20} color={MUTED} align="center" style={styles.invitation}>
    Allow your location, or enter a place, to see the stores near you.
  </AppText>
);

/**
 * The order of the checks matters. Before any search there are no stores to show, so that case
 * returns first; then comes the request for all stores, which is only set while that list is
 * wanted and shows its own state until it is ready.
 */
function Stores({ locator: { stores, count, all, isUnsearched, isSearching } }: { locator: StoreLocator }) {
  if (isUnsearched) return isSearching ? <StoreLocatorSkeleton /> : <Invitation />;
  if (all && all.status !== 'ready')
    return (
      <ScreenNotice {...all}>
        <StoreLocatorSkeleton />
      </ScreenNotice>
    );
  // A search that found nothing has a count of 0: the line 'Found 0 stores near you' appears
  // without a list. For the list of all stores the count is undefined, so the line is left out.
  const rows = stores?.map(rowOf) ?? [];
  return (
    <>
      {count !== undefined && (
        <AppText role="status" font="demi" size={15} style={styles.count}>
          Found <Span color={PINK}>{count}</Span> stores near you
        </AppText>
      )}
      {rows.length > 0 && (
        <View style={styles.list}>
          {/* The key changes with the stores, so that a new list starts at its top. */}
          <RowList
            key={`${count} ${rows[0].key}`}
            rows={rows}
            renderRow={renderRow}
            reusable={REUSABLE}
            rowHeight={CARD_HEIGHT}
            footer={<View style={styles.row} />}
          />
        </View>
      )}
    </>
  );
}

/**
 * Missing route params become an empty object, which opens the locator without a linked store.
 * During the opening load the skeleton takes the place of the banner too, so the text is checked
 * as well: otherwise a load of all stores would unmount the field in use.
 */
export default function StoreLocatorNew({ route }: ScreenProps<'StoreLocator'>) {
  const locator = useStoreLocator(route.params ?? {});
  // Once the shopper has typed, the skeleton no longer replaces the search box.
  const isOpening = locator.all?.status === 'loading' && !locator.text;
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <NewHeader showBack titleText="Store Locator" page="StoreLocator" />
      {isOpening ? (
        <StoreLocatorSkeleton hasBanner />
      ) : (
        <View style={styles.screen}>
          <SearchBanner locator={locator} />
          <Stores locator={locator} />
        </View>
      )}
      <DefaultFooter pageName="Stores" />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  invitation: { width: FIELD_WIDTH, alignSelf: 'center', marginTop: 48 },
  count: { paddingHorizontal: 20, paddingVertical: 12 },
  list: { flex: 1, backgroundColor: PAPER },
  row: { paddingHorizontal: 12, paddingTop: 12 },
  skeleton: { flex: 1, overflow: 'hidden' },
  bannerBlock: { height: BANNER_HEIGHT },
  buttonBlock: { width: FIELD_WIDTH, height: 40, alignSelf: 'center', marginTop: 12, borderRadius: 5 },
  cardBlock: { height: responsiveHeight(20), marginTop: 12, marginHorizontal: 12, borderRadius: 10 },
});
