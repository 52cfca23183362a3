/*
 * Draws one row of the account's menu: an icon, a title with an optional tag, an optional second
 * line and a chevron. Entries marked isTavin go to TavinTile, which has its own gradient, a fixed
 * emblem and a badge counting the active rewards. Neither tile knows where a press leads; the
 * caller supplies onPress. Both take their measures from the same styles, so the two kinds line up
 * in one list.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { useLoyaltyActiveRewards } from '@/features/rewards/useLoyaltyActiveRewards';
import { ChevronDownIcon } from '@/icons/features/navigation';
import { LinearGradient } from '@/platform/LinearGradient';
import { SvgText } from '@/platform/SvgText';
import { INK } from '@/utils/colors';
import { responsiveHeight, responsiveWidth } from '@/utils/sizing';
import { TAVIN_EMBLEM, TAVIN_PURPLE } from '../pictures';
import type { ProfileMenuItem } from './menuItems';

const ICON = responsiveWidth(10);
/**
 * Only x changes between start and end, so the colours run from left to right. Tile and badge both
 * spread it.
 */
const ACROSS = { start: { x: 0, y: 0 }, end: { x: 1, y: 0 } };

/**
 * Leaves out navigation because the caller has to turn it into onPress. A row can therefore also
 * be made without a target, as the settings tab does.
 */
type MainTileProps = Omit<ProfileMenuItem, 'navigation'> & { onPress?: () => void };

/**
 * The icon points down; the 270 degree turn in its style makes it point right.
 */
const Chevron = () => (
  <View style={styles.chevron}>
    <ChevronDownIcon clr={INK} width={10} height={10} />
  </View>
);

/**
 * A component of its own so that the rewards hook runs for this entry alone. Hooks can't stand
 * behind a condition, so calling it in MainTile would run it for all rows.
 */
function TavinTile({ title, subText, onPress }: MainTileProps) {
  // Rewards that have not arrived count as 0, which keeps the badge hidden until there is
  // something to show.
  const count = useLoyaltyActiveRewards().activeRewards?.length ?? 0;
  return (
    <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.withBadge, pressed && styles.pressed]}>
      <LinearGradient colors={['#EAE1F5', '#FBF5F8', '#F9F3F7']} {...ACROSS} style={[styles.row, styles.tall, styles.tavin]}>
        <SvgText xml={TAVIN_EMBLEM} width={ICON} height={ICON} />
        <View style={styles.words}>
          <AppText font="demiItalic" size={20} color={TAVIN_PURPLE}>
            {title}
          </AppText>
          <AppText size={13} line={18} color="black">
            {subText}
          </AppText>
        </View>
        <Chevron />
      </LinearGradient>
      {count > 0 && (
        <LinearGradient colors={['#5B3A78', TAVIN_PURPLE]} {...ACROSS} style={styles.badge}>
          <AppText size={12} color="white">
            <Span font="bold">{count}</Span>
            {count === 1 ? '  scratch card available' : '  scratch cards available'}
          </AppText>
        </LinearGradient>
      )}
    </Pressable>
  );
}

/** One entry of the account's menu. */
export function MainTile(props: MainTileProps) {
  // The default colours apply to an entry that has a tag but names no colours for it.
  const { title, subText, tag, tagColor = 'black', tagBgColor = 'white', icon, onPress } = props;
  // MainTile calls no hooks, so it can return early here. Any hook added later has to go above
  // this line.
  if (props.isTavin) return <TavinTile {...props} />;
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, styles.plain, !!subText && styles.tall, pressed && styles.pressed]}>
      {icon && <SvgText xml={icon()} width={ICON} height={ICON} />}
      <View style={[styles.words, styles.apart]}>
        <View style={styles.titleLine}>
          <AppText size={16} color="black">
            {title}
          </AppText>
          {!!tag && (
            <View style={[styles.pill, { backgroundColor: tagBgColor }]}>
              <AppText font="demi" size={12} color={tagColor}>
                {tag}
              </AppText>
            </View>
          )}
        </View>
        {!!subText && (
          <AppText size={13} line={18} color="#622F3A">
            {subText}
          </AppText>
        )}
      </View>
      <Chevron />
    </Pressable>
  );
}

/**
 * In the style arrays tall must follow row, because the later minHeight wins and doubles the
 * smallest height from 6 to 12 units. The badge is placed absolutely at the top of the pressable,
 * and the padding of 10 in withBadge pushes the tile down, so that the badge straddles its upper
 * edge.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsiveWidth(3.5),
    minHeight: responsiveHeight(6),
    paddingHorizontal: responsiveWidth(4),
    paddingVertical: responsiveWidth(2.5),
    borderRadius: 12,
  },
  tall: { minHeight: responsiveHeight(12) },
  plain: { backgroundColor: 'white', boxShadow: '0 1px 4px rgba(30, 31, 32, 0.08)' },
  tavin: { borderWidth: 0.5, borderColor: TAVIN_PURPLE },
  words: { flex: 1 },
  apart: { gap: 4 },
  titleLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  pill: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 12 },
  chevron: { transform: [{ rotate: '270deg' }] },
  withBadge: { paddingTop: 10 },
  badge: { position: 'absolute', top: 0, left: responsiveWidth(4), paddingHorizontal: 10, paddingVertical: 3, borderRadius: 12 },
  pressed: { opacity: 0.7 },
});
