/*
 * Shows two blocks whose entries start a search when tapped: trending texts as chips, with an
 * optional banner above them, and top searches as tiles with pictures. A block without entries is
 * left out with its title, and as the banner belongs to the first block, it disappears too when
 * nothing is trending. Taps reach the caller as text items through onPress, except on a banner
 * that names a page, which navigates by itself.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/components/pictures';
import { SvgImage } from '@/components/SvgImage';
import { getTrendingSearchIcon } from '@/icons/library/searchAndVoice';
import { openTarget } from '@/navigation/openTarget';
import type { PageTarget } from '@/navigation/routes';
import { INK, MIST, PAPER } from '@/utils/colors';
import { getDynamicHeight, getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { BlockTitle } from './BlockTitle';
import { textItem, type SearchItem } from './searchItems';

/**
 * Each field may be missing: without a sub_title there is no tag, and without a page to open a tap
 * searches for the title.
 */
type Banner = { title?: string; sub_title?: string; image_url?: string; navigation?: Partial<PageTarget> };
type TopSearch = { name?: string; img?: string };

type TrendingSearchesBlockProps = {
  trending: string[];
  /**
   * The list and its entries may be null, and a name may be missing; such entries are dropped
   * before drawing.
   */
  topSearches?: readonly (TopSearch | null)[] | null;
  trendingBannerData?: Banner | null;
  onPress: (item: SearchItem) => void;
};

const TrendArrow = () => <SvgImage svg={getTrendingSearchIcon()} width={16} height={16} />;

type TrendingBannerProps = Pick<TrendingSearchesBlockProps, 'onPress'> & { banner: Banner };

function TrendingBanner({ banner, onPress }: TrendingBannerProps) {
  // May contain line breaks. They are kept in the visible title, but become spaces in the spoken
  // label and in the search.
  const title = banner.title ?? '';
  const open = () => {
    // A page to open takes precedence. Without one, the title "Gold\nrings" leads to a search for
    // "Gold rings".
    if (banner.navigation?.pageToOpen) openTarget(banner.navigation);
    else onPress(textItem(title.replaceAll('\n', ' ')));
  };
  // Only the picture reacts to a tap, not the texts beside it, so it carries the title as its
  // label for screen readers.
  return (
    <View style={styles.banner}>
      <View style={styles.bannerTexts}>
        <TrendArrow />
        <Text style={styles.bannerTitle}>{title}</Text>
        {!!banner.sub_title && <Text style={styles.tag}>{banner.sub_title}</Text>}
      </View>
      <Pressable
        role="link"
        accessibilityLabel={title.replaceAll('\n', ' ')}
        onPress={open}
        style={({ pressed }) => [styles.bannerPicture, pressed && styles.pressed]}>
        <CachedImage uri={banner.image_url} style={styles.bannerImage} />
      </Pressable>
    </View>
  );
}

/** What others search for, and what the shop suggests. */
export function TrendingSearchesBlock({ trending, topSearches, trendingBannerData: banner, onPress }: TrendingSearchesBlockProps) {
  // Anything but an array counts as an empty list, which hides the block. From [{ name: 'Rings' },
  // null, { img: 'x' }] only Rings remains, and the type guard lets the tiles use the name without
  // checking it again.
  const tops = Array.isArray(topSearches) ? topSearches.filter((top): top is TopSearch & { name: string } => !!top?.name) : [];
  // The texts and names serve as React keys, so each has to be unique within its list. A banner
  // without any fields is treated like no banner.
  return (
    <>
      {trending.length > 0 && (
        <View>
          <BlockTitle title="TRENDING SEARCHES" />
          {!!banner && Object.keys(banner).length > 0 && <TrendingBanner banner={banner} onPress={onPress} />}
          <View style={styles.wrap}>
            {trending.map((text) => (
              <Pressable
                key={text}
                role="link"
                hitSlop={3}
                onPress={() => onPress(textItem(text))}
                style={({ pressed }) => [styles.chip, pressed && styles.pressed]}>
                <TrendArrow />
                <Text style={styles.chipText}>{text}</Text>
              </Pressable>
            ))}
          </View>
        </View>
      )}
      {tops.length > 0 && (
        <View>
          <BlockTitle title="TOP SEARCHES" />
          <View style={styles.wrap}>
            {tops.map(({ name, img }) => (
              <Pressable
                key={name}
                role="link"
                onPress={() => onPress(textItem(name))}
                style={({ pressed }) => [styles.tile, pressed && styles.pressed]}>
                <CachedImage uri={img} style={styles.round} />
                <Text numberOfLines={1} style={styles.tileName}>
                  {name.trim()}
                </Text>
              </Pressable>
            ))}
          </View>
        </View>
      )}
    </>
  );
}

const GAP = getDynamicWidth(10);
/**
 * The side of the square picture; half of it as the radius makes a circle.
 */
const ROUND = getDynamicWidth(40);

/**
 * The chip's radius of 19 is half its minimum height of 38, which rounds its ends fully; the
 * tile's 100 is simply large enough for that at its height. On iOS, the tag needs the hidden
 * overflow for its background to follow the rounded corners.
 */
const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', marginBottom: getDynamicHeight(14), padding: GAP, borderRadius: 10, backgroundColor: PAPER },
  bannerTexts: { width: '30%', alignItems: 'flex-start', gap: 4, paddingRight: 6 },
  bannerTitle: { fontFamily: 'demi', fontSize: getDynamicWidth(12), lineHeight: getDynamicWidth(16), color: INK },
  tag: {
    paddingHorizontal: 5,
    paddingVertical: 2,
    borderRadius: 3,
    overflow: 'hidden',
    fontFamily: 'demi',
    fontSize: getDynamicWidth(9),
    color: 'white',
    backgroundColor: '#C2410C',
  },
  bannerPicture: { flex: 1 },
  bannerImage: { height: responsiveWidth(12), borderRadius: 8 },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 38,
    paddingHorizontal: getDynamicWidth(14),
    borderRadius: 19,
    backgroundColor: PAPER,
  },
  chipText: { fontFamily: 'reg', fontSize: getDynamicWidth(13), color: INK },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 4,
    paddingLeft: 4,
    paddingRight: getDynamicWidth(14),
    borderWidth: 1,
    borderColor: MIST,
    borderRadius: 100,
  },
  round: { width: ROUND, height: ROUND, borderRadius: ROUND / 2 },
  tileName: { flexShrink: 1, fontFamily: 'reg', fontSize: getDynamicWidth(12), letterSpacing: 0.4, textTransform: 'uppercase', color: INK },
  pressed: { opacity: 0.6 },
});
