/*
 * Offers the three kinds of claim: exchange and replacement as two buttons side by side, and the
 * return as a plain link below them. A press reports the mode at once, with no button to confirm
 * it. `TextLink` is shared with the policy step.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { PINK } from '@/utils/colors';
import type { ReturnMode } from '../claim';
import { GAP, SIDE } from './parts';

/**
 * The testID comes from the title, not from the mode: "Replace" gives `claim_mode_replace`,
 * although the mode is "Replacement". A new title therefore changes the testID too.
 */
function Choice({ title, note, isFilled, onPress }: { title: string; note: string; isFilled?: boolean; onPress: () => void }) {
  const color = isFilled ? 'white' : PINK;
  return (
    <Pressable role="button" testID={`claim_mode_${title.toLowerCase()}`} onPress={onPress} style={[styles.choice, isFilled && styles.filled]}>
      <AppText font="demi" size={16} color={color}>
        {title}
      </AppText>
      <AppText size={13} color={color}>
        {note}
      </AppText>
    </Pressable>
  );
}

/**
 * The text is small to hit, so `hitSlop` takes presses up to 8 beyond each edge.
 */
export const TextLink = ({ title, testID, onPress }: { title: string; testID: string; onPress: () => void }) => (
  <Pressable role="button" testID={testID} onPress={onPress} hitSlop={8} style={styles.link}>
    <AppText font="demi" size={15} color={PINK} style={styles.underlined}>
      {title}
    </AppText>
  </Pressable>
);

/**
 * Later steps compare these modes as exact strings, for example "Return" for the quantity stepper,
 * so the titles may change freely but the modes may not.
 */
export const ReturnTypeSelection = ({ onPress }: { onPress: (mode: ReturnMode) => void }) => (
  <View style={styles.step}>
    <View style={styles.choices}>
      <Choice title="Exchange" note="with different product" onPress={() => onPress('Exchange')} />
      <Choice title="Replace" note="with same product" isFilled onPress={() => onPress('Replacement')} />
    </View>
    <TextLink title="I want to return my product" testID="claim_mode_return" onPress={() => onPress('Return')} />
  </View>
);

/**
 * Both choices have `flex: 1`, so they share the width equally however long their texts are.
 */
const styles = StyleSheet.create({
  step: { gap: 8, padding: SIDE, paddingTop: 8 },
  choices: { flexDirection: 'row', gap: GAP },
  choice: { flex: 1, alignItems: 'center', gap: 2, paddingVertical: GAP, borderWidth: 1, borderColor: PINK, borderRadius: 6 },
  filled: { backgroundColor: PINK },
  link: { alignSelf: 'center', paddingTop: GAP, paddingBottom: 2 },
  underlined: { textDecorationLine: 'underline' },
});
