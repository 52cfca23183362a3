/*
 * Draws a configurable bar: back button, titles, a group of icons, then Skip, edit and Close, each
 * shown by its own flag. `NewHeader` reads the cart and wishlist counts from the store and gets
 * its press handlers from `useHeaderActions`, which combines analytics, the caller's `gobackCall`
 * and navigation. `Titles` receives the same props and draws the middle part. Skip and Close
 * bypass those handlers and call the caller's functions directly.
 */
import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { CloseIcon } from '@/icons/CloseIcon';
import { CartIcon, EditPencilIcon, WishlistHeartIcon } from '@/icons/features/header';
import { BackArrowIcon } from '@/icons/features/navigation';
import { getSearchBoldXml } from '@/icons/library/searchAndVoice';
import { useGo } from '@/navigation/go';
import { useCartCount, useWishlistCount } from '@/store/selectors';
import { FAINT, GREY, INK, MIST, PAPER } from '@/utils/colors';
import { getDynamicHeight, getDynamicWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import { SvgImage } from '../SvgImage';
import { CountedIcon } from './CountedIcon';
import { HeaderButton } from './HeaderButton';

export type NewHeaderProps = {
  /** The screen's name in test ids and analytics. */
  page?: string;

  /**
   * Also sent with the analytics events. If both this and `page` are empty, a press on Back isn't
   * reported.
   */
  titleText?: string | null;
  titleColor?: string;
  titleSize?: number;
  /**
   * Can override the title's colour and size but not its font family, which is applied last.
   */
  titleTextStyle?: StyleProp<TextStyle>;
  subtitleText?: string | null;
  subtitleSize?: number;

  showBack?: boolean;
  backStyle?: StyleProp<ViewStyle>;
  /**
   * Without it, the arrow takes the title's colour.
   */
  backArrowColor?: string;
  /** Called instead of going back, and with true when the shopper opens the wishlist or the cart. */
  gobackCall?: (isLeaving?: boolean) => void;

  /** The variant for search results. */
  showSearch?: boolean;
  /**
   * Shown only together with `showSearch`, and not for 0 or null.
   */
  totalHits?: number | null;
  /** The search button opens the search screen; otherwise it calls `gobackCall`. */
  isCollection?: boolean;
  showWish?: boolean;
  showCart?: boolean;

  showSkip?: boolean;
  onSkip?: () => void;
  showClose?: boolean;
  /**
   * The handler of the Close button.
   */
  onPress2?: () => void;
  closeContainer?: StyleProp<ViewStyle>;
  isEdit?: boolean;
  pencilContainer?: StyleProp<ViewStyle>;

  /**
   * The two colours are applied after `containerStyle`, so a colour set there for the background
   * or the bottom border has no effect.
   */
  backgroundColor?: string;
  borderBottomColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /** Further values for the analytics event of the Back button. */
  moeParams?: Record<string, unknown>;
};

/**
 * Builds the press handlers anew on each render, so they use the current props.
 */
function useHeaderActions({ page, titleText, gobackCall, isCollection, moeParams }: NewHeaderProps) {
  const go = useGo();
  // Null and undefined become empty strings, so an event carries text for both keys unless
  // `moeParams` replaces them.
  const values = { page: page || '', title: titleText || '' };
  // Returns a handler for one route. The callback runs before the navigation, so the caller can
  // react while its screen is still the current one; the tests expect this order.
  const leaveFor = (route: 'NewWish' | 'Cart') => () => {
    gobackCall?.(true);
    go.to(route);
  };
  // `moeParams` is spread last, so its values win: with a title of "Bag" and `moeParams` of `{
  // title: 'Sale' }`, the event says "Sale".
  const reportBack = () => {
    if (page || titleText) sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], 'HeaderBack', { ...values, ...moeParams });
  };
  return {
    // The callback gets no argument here, which lets a caller tell going back from leaving for the
    // wishlist or the cart. With a callback, `go.back` isn't called, so the caller decides whether
    // the screen closes.
    back() {
      reportBack();
      if (gobackCall) gobackCall();
      else go.back();
    },
    // Outside a collection, this button reports the same `HeaderBack` event as Back, but it has no
    // `go.back` to fall back on: without `gobackCall` it only reports.
    search() {
      if (isCollection) {
        sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'search_icon_plp_click', values);
        go.to('SearchPage');
      } else {
        reportBack();
        gobackCall?.();
      }
    },
    openWishlist: leaveFor('NewWish'),
    openCart: leaveFor('Cart'),
    // Neither reports an event nor tells the caller through `gobackCall`.
    editProfile: () => go.to('EditProfile'),
  };
}

/**
 * The surrounding view is drawn even without any text, as its `flex: 1` pushes the icons to the
 * right end of the bar.
 */
function Titles(props: NewHeaderProps) {
  const { titleText, titleColor = INK, titleSize = 18, titleTextStyle, subtitleText, subtitleSize = 14, showSearch } = props;
  // Shared by the subtitle and the line with the hits. The undefined label comes after the spread
  // to clear one that `testProps` may set, so that a screen reader reads the visible text.
  const subtitle = { ...testProps('header_back_subtitle_text'), accessibilityLabel: undefined };
  return (
    <View style={styles.titles}>
      {!!titleText && (
        <Text
          numberOfLines={1}
          role="heading"
          aria-level={1}
          {...testProps('header_back_title_text')}
          accessibilityLabel={titleText}
          style={[{ color: titleColor, fontSize: getDynamicHeight(titleSize) }, titleTextStyle, { fontFamily: showSearch ? 'reg' : 'demi' }]}>
          {titleText}
        </Text>
      )}
      {!!subtitleText && (
        <Text numberOfLines={1} {...subtitle} style={[styles.subtitle, { fontSize: getDynamicHeight(subtitleSize) }]}>
          {subtitleText}
        </Text>
      )}
      {showSearch && !!props.totalHits && (
        <Text numberOfLines={1} {...subtitle} style={styles.hits}>
          Total <Text style={styles.hitCount}>{props.totalHits}</Text> products found
        </Text>
      )}
    </View>
  );
}

/** The bar at the top of nearly every screen. */
export function NewHeader(props: NewHeaderProps) {
  // Without a page, the test ids end in an underscore, as in `header_back_`.
  const { page = '', titleColor = INK, backgroundColor = '#fff', borderBottomColor = PAPER } = props;
  // Both counts are read even if their icons are hidden, because hooks must run in the same order
  // on each render.
  const cartCount = useCartCount();
  const wishlistCount = useWishlistCount();
  const actions = useHeaderActions(props);
  // Without any of the three, the group isn't drawn at all, and so its negative margins don't
  // shift the layout.
  const hasIcons = props.showSearch || props.showWish || props.showCart;

  return (
    <View style={[styles.bar, props.containerStyle, { backgroundColor, borderBottomColor }]}>
      {props.showBack && (
        <HeaderButton
          label="Back"
          onPress={actions.back}
          testID={`header_back_${page}`}
          hitSlop={4}
          style={[styles.square, styles.back, props.backStyle]}>
          <BackArrowIcon clr={props.backArrowColor || titleColor} />
        </HeaderButton>
      )}
      <Titles {...props} />
      {hasIcons && (
        <View style={styles.icons}>
          {props.showSearch && (
            <HeaderButton label="Search" onPress={actions.search} style={styles.search}>
              <SvgImage svg={getSearchBoldXml()} width={20} height={20} style={styles.searchIcon} />
            </HeaderButton>
          )}
          {props.showWish && (
            <CountedIcon kind="Wishlist" count={wishlistCount} onPress={actions.openWishlist} testID={`header_wish_${page}`}>
              <WishlistHeartIcon width={22} height={22} />
            </CountedIcon>
          )}
          {props.showCart && (
            <CountedIcon kind="Cart" count={cartCount} onPress={actions.openCart} testID={`header_cart_${page}`}>
              <CartIcon width={21} height={21} />
            </CountedIcon>
          )}
        </View>
      )}
      {props.showSkip && (
        <HeaderButton label="Skip" onPress={props.onSkip} testID={`header_edit_profile_${page}`} hitSlop={14}>
          <Text style={styles.skip}>Skip</Text>
        </HeaderButton>
      )}
      {props.isEdit && (
        <HeaderButton
          label="Edit profile"
          onPress={actions.editProfile}
          testID={`header_edit_profile_${page}`}
          hitSlop={13}
          style={props.pencilContainer}>
          <EditPencilIcon width={18} height={18} />
        </HeaderButton>
      )}
      {props.showClose && (
        <HeaderButton
          label="Close"
          onPress={props.onPress2}
          testID={`header_close_${page}`}
          hitSlop={4}
          style={[styles.square, styles.close, props.closeContainer]}>
          <CloseIcon clr={INK} />
        </HeaderButton>
      )}
    </View>
  );
}

/**
 * Used both as the bar's side padding and as the gap between the back button and the titles.
 */
const SIDE = getDynamicWidth(20);
/** The empty space in a button at each side of its icon. The row moves right by it, so that the last icon ends at the bar's padding. */
const ICON_SPACE = 11;

/**
 * On a phone, a 22-point heart in a 44-point button leaves (44 - 22) / 2 = 11 points at each side,
 * which is `ICON_SPACE`. If the icon sizes or the minimum width change, that constant must follow.
 * The vertical margin of -1 makes the 44-point buttons count as 42 in the bar's height.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: SIDE,
    paddingVertical: getDynamicHeight(11.43),
    borderBottomWidth: 1,
  },
  square: {
    width: getDynamicWidth(42),
    height: getDynamicWidth(42),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
  },
  back: { marginRight: SIDE, backgroundColor: MIST },
  close: { backgroundColor: PAPER },
  titles: { flex: 1 },
  subtitle: { marginTop: getDynamicHeight(4), fontFamily: 'reg', color: INK },
  hits: { marginTop: getDynamicHeight(4), fontFamily: 'reg', fontSize: getDynamicHeight(14), color: GREY },
  hitCount: { fontFamily: 'demi' },
  icons: { flexDirection: 'row', alignItems: 'center', marginRight: -ICON_SPACE, marginVertical: -1 },
  search: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  searchIcon: { opacity: 0.85 },
  skip: { fontFamily: 'demi', fontSize: getDynamicWidth(14), color: FAINT, textDecorationLine: 'underline' },
});
