/*
 * Draws one task as a row in one of two looks, chosen by `earned`. An open task has a pink border,
 * a button and, if it has a description, a tooltip. An earned one has a muted border and a check
 * mark, and can't be pressed. The row holds no state and leaves the press to its parent.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { PressableFace } from '@/components/buttons';
import { SvgImage } from '@/components/SvgImage';
import { Tooltip } from '@/components/tooltip';
import { getCircleCheckXml } from '@/icons/library/statusMarks';
import { Picture } from '@/platform/Picture';
import { DARK_GREEN, MUTED, PALE_GREEN, PALE_PINK, PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';

type RewardItemProps = { title?: string; description?: string; coins?: number; earned?: boolean; onPress?: () => void };

/**
 * With 25 coins the chip reads "+25 RUVO Coins" while the task is open and "Earned 25 RUVO Coins"
 * afterwards. `earned && 'Earned '` gives false for an open task, which React renders as nothing.
 * The double negation of `description` likewise turns an empty text into false, so that no bare
 * string ends up inside a View.
 */
export function RewardItem({ title, description, coins = 0, earned = false, onPress }: RewardItemProps) {
  return (
    <View style={[styles.row, { borderColor: earned ? MUTED : PINK }]}>
      <View>
        <Picture bare source={require('@/assets/images/prize.png')} contentFit="contain" style={styles.prize} />
        {earned && <SvgImage svg={getCircleCheckXml()} width={16} height={16} style={styles.check} />}
      </View>
      <View style={styles.words}>
        <AppText font="demi">{title}</AppText>
        <View style={[styles.chip, { backgroundColor: earned ? PALE_GREEN : PALE_PINK }]}>
          <AppText size={12} color={earned ? DARK_GREEN : 'black'}>
            {earned && 'Earned '}
            <Span font="bold">{earned ? coins : `+${coins}`}</Span> RUVO Coins
          </AppText>
        </View>
      </View>
      {!earned && (
        <PressableFace label={`Complete now: ${title}`} onPress={onPress} hitSlop={6} style={styles.button}>
          <AppText font="demi" size={12} color="white">
            Complete now
          </AppText>
        </PressableFace>
      )}
      {/* Without a text of its own the tooltip would describe the membership. */}
      {!earned && !!description && <Tooltip text={description} infoSize={18} />}
    </View>
  );
}

/**
 * `check` sticks out 4 beyond the picture's top right corner. `words` takes the width that is
 * left, which pushes the button to the end, and its `flex-start` keeps the chip as narrow as its
 * text.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: getDynamicWidth(10), padding: getDynamicWidth(12), borderWidth: 1, borderRadius: 10 },
  prize: { width: getDynamicWidth(36), height: getDynamicWidth(36) },
  check: { position: 'absolute', top: -4, right: -4 },
  words: { flex: 1, alignItems: 'flex-start', gap: 6 },
  chip: { paddingVertical: 3, paddingHorizontal: 8, borderRadius: 10 },
  button: { paddingVertical: 9, paddingHorizontal: 10, borderRadius: 6, backgroundColor: PINK },
});
