/*
 * Puts at most one label on a product's picture, chosen by the beginning of the product's tag
 * text. `flagOf` looks the label up in a fixed table and drops it if the remote config lists its
 * type as hidden. `ProductFlag` then draws it on a plain colour or on a gradient, depending on the
 * kind of `colors` in the entry.
 */
import { StyleSheet, Text, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useRemoteConfig } from '@/config/remoteConfig';
import { LinearGradient } from '@/platform/LinearGradient';
import type { ProductMini } from '@/records';
import { PINK, WINE } from '@/utils/colors';
import { getDynamicHeight, getDynamicWidth, responsiveWidth } from '@/utils/sizing';

/**
 * A string in `colors` means a plain background, an array a gradient of at least two colours. The
 * text is white unless `textColor` is set.
 */
type Flag = { type: string; text: string; colors: readonly [string, string, ...string[]] | string; textColor?: 'black' };

/** The first entry whose type the product's tags start with is shown. */
const FLAGS: Flag[] = [
  { type: 'bestseller_badge', text: 'BESTSELLER', colors: PINK },
  { type: 'tulis_pick', text: "TULI'S PICK", colors: ['#AF594D', '#D185D2'] },
  { type: 'fast_selling_badge', text: 'FAST SELLING', colors: '#465F3B' },
  { type: 'trending_badge', text: 'TRENDING', colors: WINE },
  { type: 'featured_badge', text: 'FEATURED', colors: '#4169E1' },
  { type: 'new_badge', text: 'NEW LAUNCH', colors: '#008080' },
  { type: 'designer_s_pick', text: "DESIGNER'S PICK", colors: ['#B6C5FF', '#97AEFF'], textColor: 'black' },
  { type: 'special_offer', text: 'SPECIAL OFFER', colors: '#FFC700', textColor: 'black' },
  { type: 'limited_edition', text: 'LIMITED EDITION', colors: ['#23365E', '#6E87C6', '#6E87C6', '#A5BEFF'] },
  { type: 'pure_gold', text: 'PURE GOLD & LAB DIAMOND', colors: ['#D7B25F', '#FCF2AA', '#F7E79E', '#E2C475', '#D7B25F'], textColor: 'black' },
  { type: 'convertible', text: 'CONVERTIBLE', colors: '#81BAFF', textColor: 'black' },
  { type: 'popular_badge', text: 'POPULAR', colors: '#E54F6D' },
];

/** `hidden` lists the types that are switched off. */
export function flagOf(tags: unknown, hidden?: string): Flag | undefined {
  // Tags can arrive as another type, such as an object, on which `startsWith` would throw.
  if (typeof tags !== 'string') return undefined;
  // Only the start counts: "new_badge,trending_badge" gives NEW LAUNCH, although TRENDING comes
  // earlier in the table.
  const flag = FLAGS.find(({ type }) => tags.startsWith(type));
  // `hidden` is searched as one text, so its separator doesn't matter. If the type found is
  // hidden, no other label takes its place.
  return flag && !hidden?.includes(flag.type) ? flag : undefined;
}

type ProductFlagProps = {
  item?: Pick<ProductMini, 'metafield_tags'> | null;
  containerStyle?: StyleProp<ViewStyle>;
  /** In pixels of the design, which are scaled to the screen. */
  fontSize?: number;
};

/**
 * Both points are fractions of the label's size, so the end lies far below its lower edge.
 */
const STEEP = { start: { x: 0, y: 0 }, end: { x: 0.3, y: 4.5 } };

/** A label such as "BESTSELLER" in the corner of a product's picture. */
export function ProductFlag({ item, containerStyle, fontSize = 9 }: ProductFlagProps) {
  // The config hook runs before the early return, as hooks must run on each render.
  const flag = flagOf(item?.metafield_tags, useRemoteConfig().hide_product_tags);
  if (!flag) return null;
  const { text, colors, textColor = 'white' } = flag;
  // Scaled by the height alone, the text would be unreadably small on short phones.
  const look = [styles.text, { fontSize: Math.max(getDynamicWidth(fontSize), getDynamicHeight(fontSize)), color: textColor }];
  // A plain colour needs just one `Text`. `look` and the background come after `containerStyle`,
  // so the caller can move the label but not recolour it.
  if (typeof colors === 'string') {
    return (
      <Text numberOfLines={1} style={[styles.flag, containerStyle as TextStyle, look, { backgroundColor: colors }]}>
        {text}
      </Text>
    );
  }
  return (
    <LinearGradient colors={colors} {...STEEP} style={[styles.flag, containerStyle]}>
      <Text numberOfLines={1} style={look}>
        {text}
      </Text>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  flag: {
    position: 'absolute',
    top: responsiveWidth(2.5),
    left: 0,
    zIndex: 1,
    paddingHorizontal: getDynamicHeight(6),
    paddingVertical: getDynamicHeight(3),
    marginBottom: getDynamicWidth(2),
  },
  text: { fontFamily: 'reg' },
});
