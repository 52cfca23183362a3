/*
 * Draws the reminder as a bubble with a small pointer at its top right. The kind of nudge selects
 * texts and colours from one table, and a press anywhere on the bubble closes it through the
 * caller.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { GREY, PALE_ORANGE, PALE_PINK, WINE } from '@/utils/colors';
import type { Nudge } from './chooseNudge';

/**
 * The Record type demands an entry for each kind, so a new Nudge doesn't compile until it has a
 * look here.
 */
const LOOKS: Record<Nudge, { title: string; text: string; color: string; background: string }> = {
  runningLow: { title: 'Going fast!', text: 'A piece you chose is nearly gone', color: WINE, background: 'white' },
  waiting: { title: 'Feeling missed…', text: 'Your picks are waiting for you', color: WINE, background: PALE_PINK },
  goldIsLow: { title: 'Gold is at a low', text: 'Save up to 100% on making charges', color: '#7A5313', background: PALE_ORANGE },
};

/** Two lines, so that it ends above the middle of the search box. */
export function NudgeBubble({ nudge, onPress }: { nudge: Nudge; onPress: () => void }) {
  const { title, text, color, background } = LOOKS[nudge];
  return (
    <Pressable role="button" accessibilityHint="Closes this note" onPress={onPress} style={[styles.bubble, { backgroundColor: background }]}>
      <View style={[styles.pointer, { backgroundColor: background }]} />
      <AppText font="demi" size={13} line={17} color={color} maxFontSizeMultiplier={1.2}>
        {title}
      </AppText>
      <AppText size={12} line={16} color={GREY} maxFontSizeMultiplier={1.2}>
        {text}
      </AppText>
    </Pressable>
  );
}

/**
 * At the normal font size the height is 17 + 16 + 2 × 5 = 43. The pointer is a square turned by 45
 * degrees; its lower part blends into the bubble, as both have the same background.
 */
const styles = StyleSheet.create({
  bubble: { paddingHorizontal: 12, paddingVertical: 5, borderRadius: 10, boxShadow: '0 2px 10px rgba(30, 31, 32, 0.22)' },
  pointer: { position: 'absolute', top: -4, right: 12, width: 10, height: 10, borderRadius: 2, transform: [{ rotate: '45deg' }] },
});
