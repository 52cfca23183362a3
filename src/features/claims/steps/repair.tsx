/** Not in use. What the photo step adds for a repair, which no order offers. It has no reason step of its own. */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { DropdownComponent } from '@/components/dropdown';
import { MultiLine } from '@/components/inputs';
import { GREY, PAPER, RED } from '@/utils/colors';
import { getFormatedText } from '@/utils/format';
import { OTHERS } from '../lineRules';
import { GAP } from './parts';

/**
 * The first instruction quotes this number, so the text follows when it changes.
 */
export const REPAIR_PHOTOS = 3;

/**
 * Each label is also the value: repairReasonOf returns a picked one as it stands, and only OTHERS
 * asks for a description.
 */
const REASONS = ['Fading Issue', 'Breakage Issue', 'Stone Falling', OTHERS];

/**
 * A leading asterisk marks a warning, which is red and has no number. Numbers come from the
 * position in the list, so here the tips get 1 to 3, and a warning placed between them would leave
 * a gap. The texts also serve as React keys, so no two may be equal.
 */
const INSTRUCTIONS = [
  `Upload at least <b> ${REPAIR_PHOTOS} </b> clear images from different angles.`,
  'Make sure the damaged sections are clearly visible.',
  'Use a plain, clutter-free background for better clarity.',
  '* Poor quality or unclear photos might result in rejection.',
];

/**
 * `label` is undefined until a reason is picked. The description is kept when the label changes,
 * so text typed under OTHERS is still there after a detour to another reason.
 */
export type RepairChoice = { label?: string; description: string };

/**
 * Trimmed first, as a space at either end would otherwise add an empty entry to the count. "
 * broken clasp " gives 2 and is too short, "the clasp broke" gives 3 and passes. An empty text
 * splits into one empty entry, so it is too short as well.
 */
const isTooShort = (description: string) => description.trim().split(/\s+/).length < 3;

/** Undefined until the choice is complete. */
export function repairReasonOf({ label, description }: RepairChoice): string | undefined {
  // Also covers the case that nothing is picked, as the undefined label is then the result.
  if (label !== OTHERS) return label;
  return isTooShort(description) ? undefined : `${OTHERS}-${description}`;
}

export const Heading = ({ children }: { children: string }) => (
  <AppText role="heading" font="demi" size={15}>
    {children}
  </AppText>
);

export const RepairInstructions = () => (
  <View style={styles.box}>
    <Heading>Please ensure these points before clicking:</Heading>
    {INSTRUCTIONS.map((text, index) => (
      <AppText key={text} size={13} line={18} color={text.startsWith('*') ? RED : GREY}>
        {!text.startsWith('*') && `${index + 1}. `}
        {getFormatedText(text)}
      </AppText>
    ))}
  </View>
);

/**
 * Keeps no state: each change reports a whole new choice, with the other half copied from the
 * current one, so the parent has to pass the result back in.
 */
export function RepairReason({ choice, onChange }: { choice: RepairChoice; onChange: (choice: RepairChoice) => void }) {
  const { label, description } = choice;
  // The hint about three words waits until something is typed, though repairReasonOf already
  // treats the empty description as incomplete.
  return (
    <>
      <Heading>Choose a reason for repair</Heading>
      <DropdownComponent
        isReplating
        options={REASONS}
        initialValue="Choose an options"
        onValueChange={(next) => onChange({ description, label: next })}
      />
      {label === OTHERS && (
        <MultiLine
          testID="claim_repair_description"
          placeholder="Describe your reason here"
          maxLines={5}
          addValueFromProps
          value={description}
          onChangeText={(next) => onChange({ label, description: next })}
        />
      )}
      {label === OTHERS && !!description && isTooShort(description) && <AppText color={RED}>Write at least 3 words</AppText>}
    </>
  );
}

const styles = StyleSheet.create({
  box: { gap: 6, padding: GAP, borderRadius: 8, backgroundColor: PAPER },
});
