/*
 * Draws one node of the menu, as a row at level 1 and as a bordered cell below that, and handles
 * its tap. A tap on a branch puts a new drawer id into the store, while a tap on another node
 * opens its screen. `useIsOpen` supplies the state that the colours, the row's arrow and the gift
 * ribbon follow. Either kind of tap is reported to analytics.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { AppText } from '@/components/AppText';
import { CachedImage } from '@/components/pictures';
import { SvgImage } from '@/components/SvgImage';
import { useRemoteConfig } from '@/config/remoteConfig';
import { getDownBlackSvgXml, getPinkForwardArrow, getUpBlackSvgXml } from '@/icons/library/controls';
import { animateNextLayout } from '@/platform/motion';
import { store } from '@/store';
import { setCurrentDrawerIdAction } from '@/store/actions';
import { PALE_PINK, PINK } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { AnimatedGiftText } from './AnimatedGiftText';
import { useOpenFromMenu } from './openFromMenu';
import { isBranch, pathOf, setExpanded, types, type DrawerMenuItem } from './tree';
import { useIsOpen } from './useIsOpen';

type CategoryItemProps = {
  item: DrawerMenuItem;
  /** 1 for a row of the list, more for a cell of a grid. */
  level: number;
  /**
   * Set for the children of the latest collections: at level 2 their titles then have size 12
   * instead of 14.
   */
  isLatestCollection?: boolean;
};

/** The style of the titles, which remote configuration can change. */
function useTitleStyle(size?: number) {
  const config = useRemoteConfig();
  // Going through a string accepts both 20 and "20px". A missing value gives NaN, which is falsy,
  // so the defaults below apply.
  const given = parseInt(String(config.hamburger_menu_font_size), 10);
  // A `size` from the caller wins over the configuration: 14 gives a line height of 18 before
  // scaling, whatever the configured size. Without it, a configured 20 gives 20 and 24.
  return {
    fontFamily: config.hamburger_menu_font_family || 'reg',
    fontSize: getDynamicWidth(size ?? (given || 18)),
    lineHeight: getDynamicWidth((size ?? (given || 16)) + 4),
    color: config.hamburger_menu_color || 'black',
  };
}

function Row({ item, isOpen }: { item: DrawerMenuItem; isOpen: boolean }) {
  // Later styles win, so an open row takes its font and colour from `openTitle` rather than from
  // the configuration, but keeps the configured size.
  const titleStyle = [useTitleStyle(), isOpen && styles.openTitle, item.type === types.link && styles.link];
  return (
    <>
      <View style={styles.title}>
        <AnimatedGiftText text={item.title} isAnimated={item.isAnimated} expanded={isOpen} color={PINK} textStyles={titleStyle} />
        {!!item.tag && (
          <AppText size={12} color={PINK} style={styles.tag}>
            {item.tag}
          </AppText>
        )}
      </View>
      {isBranch(item) && <SvgImage svg={isOpen ? getUpBlackSvgXml() : getDownBlackSvgXml()} width={isOpen ? 16 : 14} height={10} />}
    </>
  );
}

/**
 * `size` is required here, so the configured font size affects rows only. The configured font
 * family and colour still apply to cells.
 */
function Cell({ item, isOpen, size }: { item: DrawerMenuItem; isOpen: boolean; size: number }) {
  const titleStyle = useTitleStyle(size);
  return (
    <>
      {item.image ? <CachedImage uri={item.image} contentFit="fill" style={styles.picture} /> : <View style={styles.noPicture} />}
      <View style={styles.title}>
        <AnimatedGiftText text={item.title} isAnimated={item.isAnimated} expanded={isOpen} color={PINK} textStyles={titleStyle} />
      </View>
      <SvgImage svg={getPinkForwardArrow()} width={15} height={16} />
      {!!item.tag && (
        <View style={styles.pill}>
          <AppText size={10} line={14} color="white">
            {item.tag}
          </AppText>
        </View>
      )}
    </>
  );
}

/** One node of the menu. A tap expands it or opens its screen. */
export function CategoryItem({ item, level, isLatestCollection = false }: CategoryItemProps) {
  const isOpen = useIsOpen(item);
  const open = useOpenFromMenu();
  const handlePress = () => {
    // Checked before the navigation is used, so a branch just expands or collapses, even if it has
    // a screen of its own.
    if (isBranch(item)) {
      // Must come before the dispatch, so that the animation is already requested when the
      // dispatch changes the layout.
      animateNextLayout();
      // `isOpen` is the state before the tap, and the path tells which node of the tree was
      // tapped.
      store.dispatch(setCurrentDrawerIdAction(setExpanded(isOpen, pathOf(item))));
    } else open(item.navigation);
    // Sent for a branch both when it opens and when it closes; the event doesn't say which.
    sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'SubMenuAction', { title: item.title, type: item.type });
  };

  // The open styles come after the basic ones, and the whole look after `styles.item`, so pale
  // pink replaces the white background. Only cells at level 2 get the extra height.
  const look = level === 1 ? [styles.row, isOpen && styles.openRow] : [styles.cell, level === 2 && styles.tall, isOpen && styles.openCell];
  return (
    <Pressable
      role={isBranch(item) ? 'button' : 'link'}
      aria-expanded={isBranch(item) ? isOpen : undefined}
      onPress={handlePress}
      style={({ pressed }) => [styles.item, look, pressed && styles.pressed]}>
      {level === 1 ? <Row item={item} isOpen={isOpen} /> : <Cell item={item} isOpen={isOpen} size={level === 2 && !isLatestCollection ? 14 : 12} />}
    </Pressable>
  );
}

/**
 * The cell's padding and border are added around this square, so a cell with a picture is taller
 * than the `minHeight` of `styles.item`.
 */
const PICTURE = responsiveWidth(12);

/**
 * The pill's `top` of -7 is half its text's line height of 14, so the pill straddles the upper
 * edge of the cell.
 */
const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'center', minHeight: responsiveWidth(12), backgroundColor: 'white' },
  pressed: { opacity: 0.6 },
  row: { paddingHorizontal: responsiveWidth(4), borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '#B9B9B966' },
  openRow: { backgroundColor: PALE_PINK, borderBottomColor: PALE_PINK },
  cell: { flexGrow: 1, gap: 6, padding: 3, paddingRight: 8, borderWidth: 1, borderColor: 'rgba(255, 86, 86, 0.25)', borderRadius: 8 },
  tall: { minHeight: responsiveWidth(14) },
  openCell: { backgroundColor: PALE_PINK },
  title: { flex: 1, flexDirection: 'row' },
  openTitle: { fontFamily: 'demi', color: PINK },
  link: { textDecorationLine: 'underline' },
  tag: { marginLeft: 4, marginTop: -4 },
  picture: { width: PICTURE, height: PICTURE, borderRadius: 6 },
  noPicture: { width: responsiveWidth(2) },
  pill: { position: 'absolute', top: -7, right: 8, paddingHorizontal: 6, borderRadius: 7, backgroundColor: PINK },
});
