/*
 * Joins the data, the reports and the layout of one product rail. `useRailProducts` supplies the
 * products and the chosen filter, this component drops those without a price or with too low a
 * rating, and `CardRow` or `CardColumns` draws the rest. A press on a card comes back through
 * `onShow` to `showProduct`, which records the view and opens the product's page. The measured
 * height of the row is kept here, because the row itself is unmounted while a filter loads.
 */
import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { addButtonAction, addButtonActionNew } from '@/analytics/reports';
import { ProductRailSkeleton } from '@/components/spinners';
import { useRemoteConfig } from '@/config/remoteConfig';
import { hasPrice, type ProductCardProps } from '@/features/cards';
import { useGo } from '@/navigation/go';
import type { Id, ProductMini } from '@/records';
import { updateRecentlyViewedItems } from '@/shopper/recentlyViewed';
import { exactWidth, responsiveWidth } from '@/utils/sizing';
import { CardColumns } from './CardColumns';
import { CardRow, type SharedCardProps } from './CardRow';
import { RailFilters } from './RailFilters';
import { RailHead } from './RailHead';
import { reportFilter, reportSeeAll } from './railReports';
import { hasHeading, SectionHeading } from './SectionHeading';
import { getSectionStyles, optionsOf, records } from './sectionStyles';
import { SeeAllButton } from './SeeAllButton';
import type { DynamicSection, QuickFilterOption } from './types';
import { useRailProducts } from './useRailProducts';

/**
 * Handed to the cards unchanged. `attributionToken` also travels with the product to its page.
 */
type FromCards = Pick<ProductCardProps, 'isZennoMember' | 'isWish' | 'updateCart' | 'customA2CEvent' | 'customWishEvent' | 'attributionToken'>;

export type BestSellerBlockSecondProps = FromCards & {
  data?: ProductMini[] | null;
  /** Shows the first products of `collectionData` instead. */
  isCollection?: boolean;
  collectionData?: { id?: Id | null; name?: string; displayTitle?: string } | null;
  sectionItem?: DynamicSection | null;
  title?: string;
  page?: string;
  sectionIndex?: number | null;
  /** Hides pieces that are out of stock. */
  hideOos?: boolean;
  hideMore?: boolean;
  /**
   * Called after the press on the "see all" button was reported, and only if the rail has
   * `collectionData`.
   */
  seeAll?: () => void;
  backgroundColor?: string;
  /** A pressed card only calls the rail, which opens the product. */
  handleOnPressOutside?: boolean;
  /** Such a press also reports a product view. */
  customProdView?: boolean;
  /** Two columns instead of a row. */
  isVertical?: boolean;
  /** The rail is in a sheet of similar products. */
  similarModal?: boolean;
  handleCloseSimilarModal?: () => void;
  customStyles?: StyleProp<ViewStyle>;
  scrollStyles?: StyleProp<ViewStyle>;
  route?: { params?: object };
};

const GAP = responsiveWidth(2.5);
/** For a rail that isn't a section of a page from the server. */
const DEFAULT_PADDING = { paddingLeft: 2 * GAP, paddingRight: 2 * GAP, paddingTop: GAP, paddingBottom: GAP };

/** The width of a card, in percent of the window's. */
const WIDTHS = { card: 44, newCard: 68, column: 44.5 };

/**
 * Rounds to one decimal: 4.25 becomes 42.5, then 43, then 4.3. A missing rating gives NaN, which
 * is above no minimum, so such a piece drops out as soon as a minimum is set.
 */
const roundedRating = ({ avg_review }: ProductMini) => Math.round(Number(avg_review) * 10) / 10;

/** A titled row of product cards, of a given list or of a collection. */
export function BestSellerBlockSecond(props: BestSellerBlockSecondProps) {
  const { sectionItem = null, title, page, sectionIndex = null, collectionData, isVertical = false, similarModal = false } = props;
  const go = useGo();
  const config = useRemoteConfig();
  const options = optionsOf(sectionItem);
  // `data` and the collection both go to the hook, and `isCollection` tells it which of them to
  // show.
  const { products, isLoading, filter, choose } = useRailProducts({
    data: props.data,
    isCollection: props.isCollection ?? false,
    collectionId: collectionData?.id,
    sortBy: sectionItem?.sort_by,
    hideOos: props.hideOos ?? false,
    section: sectionItem,
  });

  // Kept while the products of a filter load, so that the content below doesn't move.
  const [rowHeight, setRowHeight] = useState(0);

  // Also called without an option, so both the report and `choose` have to accept undefined.
  const chooseFilter = (next?: QuickFilterOption) => {
    reportFilter(next, { title, collectionData });
    choose(next);
  };
  // Without a collection the press does nothing: no report is sent and `seeAll` isn't called.
  const openAll = () => {
    if (!collectionData) return;
    reportSeeAll({ title, page, sectionIndex, collectionData });
    props.seeAll?.();
  };
  // The sheet of similar products is closed before the navigation starts. The first report is sent
  // for each opened product, the second only with `customProdView`.
  const showProduct = (product: ProductMini, isPersonalised: boolean) => {
    if (similarModal) props.handleCloseSimilarModal?.();
    updateRecentlyViewedItems(product);
    addButtonAction('new_arrival', 'home_page', { name: product.title });
    if (props.customProdView) addButtonActionNew('you_will_love_this', 'pdp_page', { name: product.title });
    // Depends on the exact wording of the title, so renaming that section on the server also
    // changes how its products are opened.
    const open = title === 'Recommended for you' ? go.to : go.push;
    // The token comes after the spread, so it replaces a field of that name in the product, even
    // when the rail has no token.
    open(isPersonalised ? 'PersonalizedPage' : 'ProductPage', { data: { ...product, attributionToken: props.attributionToken } });
  };

  // The section and the remote config must both ask for the new card. In two columns the column
  // width still wins: 44.5 percent, not 68.
  const isNewCard = !!options.new_product_card && config.new_product_card === 'yes';
  // One object for all cards of the rail. What differs from card to card (`item`, `index` and
  // `onPress`) is added by `RailCard`.
  const shared: SharedCardProps = {
    width: exactWidth(isVertical ? WIDTHS.column : isNewCard ? WIDTHS.newCard : WIDTHS.card),
    page,
    pageName: page,
    sectionName: title,
    sectionIndex,
    collectionName: collectionData?.name ?? null,
    dynamicAddToCartStyles: (options.product_add_to_cart_styles as ProductCardProps['dynamicAddToCartStyles']) ?? null,
    handleOnPressOutside: props.handleOnPressOutside,
    isZennoMember: props.isZennoMember,
    isWish: props.isWish,
    updateCart: props.updateCart,
    customA2CEvent: props.customA2CEvent,
    customWishEvent: props.customWishEvent,
    attributionToken: props.attributionToken,
    route: props.route,
  };

  // A missing or unreadable minimum becomes 0, which switches the rating check off.
  const minRating = Number(options.min_rating) || 0;
  // The rating must lie above the minimum, not on it. With a minimum of 4, a rating of 4.04 rounds
  // to 4 and is dropped, while 4.06 rounds to 4.1 and stays.
  const rendered = products.filter((product) => hasPrice(product) && (minRating <= 0 || roundedRating(product) > minRating));
  // Filters are shown unless the config says 'no', so a missing value keeps them.
  const filters = config.dynamic_show_collection_filters === 'no' ? [] : records<QuickFilterOption>(options.filters);
  const padding = sectionItem ? getSectionStyles(sectionItem) : DEFAULT_PADDING;
  // A section with a background picture gets no colour of its own, which would cover the picture.
  const backgroundColor = options.backgroundImage ? 'transparent' : props.backgroundColor;
  const isTitleInRow = options.titleLeftAligned === true;
  const picture = options.productImageCard;
  // Built once and placed either above the rail or, with `titleLeftAligned`, inside the row before
  // the first card. It is false when there is nothing to show, which also tells `RailHead` that
  // the rail is untitled.
  const heading = hasHeading(title, options) && <SectionHeading look="rail" title={title} titleColor={options.titleColor} options={options} />;

  // An empty list means "nothing to show" only after loading has ended. Until then the placeholder
  // stands in, at least as high as the row last measured, or at its own height if no row was
  // measured yet.
  if (!isLoading && products.length === 0) return null;
  return (
    <View style={[{ backgroundColor }, padding, isVertical && styles.panel, props.customStyles]}>
      {!isTitleInRow && !similarModal && heading}
      {filters.length > 0 && <RailFilters filters={filters} chosen={filter} padding={padding} onChoose={chooseFilter} />}
      {isLoading ? (
        <View style={[styles.loading, { minHeight: rowHeight }]}>
          <ProductRailSkeleton />
        </View>
      ) : isVertical ? (
        <CardColumns products={rendered} isNewCard={isNewCard} shared={shared} onShow={showProduct} />
      ) : (
        <CardRow
          onHeight={setRowHeight}
          products={rendered}
          head={(isTitleInRow || picture) && <RailHead title={isTitleInRow && heading} picture={picture} isUntitled={!heading} />}
          padding={padding}
          scrollStyles={props.scrollStyles}
          isNewCard={isNewCard}
          shared={shared}
          onShow={showProduct}
        />
      )}
      {!props.hideMore && <SeeAllButton label={options.viewMoreText} testID={`${page}_${sectionIndex}_see_all`} onPress={openAll} />}
    </View>
  );
}

/**
 * `panel` is used for the two-column form only. Its shadow is shifted upwards, so that it shows
 * along the rounded top edge.
 */
const styles = StyleSheet.create({
  panel: {
    marginTop: responsiveWidth(5),
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: 'white',
    boxShadow: '0 -2px 8px rgba(0, 0, 0, 0.08)',
  },
  // Compensates for the placeholders' own margin.
  loading: { marginLeft: -5, overflow: 'hidden' },
});
