/*
 * Asks why each line is claimed: first for a category, then for one of its reasons or, under
 * `OTHERS`, for a comment. `ReturnReasons` picks the lines that need a reason and moves between
 * them, while `ReturnReasonItem` holds the unfinished answer for one line. Once `answerOf` accepts
 * it, the answer is written to the line, and the next line or the next step follows. The table of
 * reasons may change meanwhile, so the choice is checked against it in each render.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { RadioPicture } from '@/components/choices/RadioButton';
import { InputBox } from '@/components/inputs';
import { animateNextLayout } from '@/platform/motion';
import { getDynamicWidth } from '@/utils/sizing';
import { showNativeAlert } from '@/utils/toast';
import type { ClaimLine } from '../claim';
import { answerOf, needsReason, OTHERS, withChange } from '../lineRules';
import type { Reasons } from '../returnTypes';
import { GAP, LineSummary, StepBody, StepButton, StepHeader } from './parts';
import { StepFrame } from './StepFrame';

/**
 * Rows are compared by label, so two equal labels in one list would both appear chosen. An empty
 * list shows nothing, not even the group.
 */
const RadioRows = ({ labels, chosen, onChoose }: { labels: string[]; chosen?: string; onChoose: (label: string) => void }) =>
  labels.length > 0 && (
    <View role="radiogroup">
      {labels.map((label, index) => (
        <Pressable
          key={index}
          role="radio"
          aria-checked={label === chosen}
          testID={`claim_reason_${index}`}
          onPress={() => onChoose(label)}
          style={styles.row}>
          <RadioPicture active={label === chosen} />
          <AppText size={15} style={styles.label}>
            {label}
          </AppText>
        </Pressable>
      ))}
    </View>
  );

type Shared = { reasons?: Reasons; returnMode: string; onBack: () => void; onClose: () => void };

function ReturnReasonItem({
  item,
  reasons = {},
  returnMode,
  onBack,
  onClose,
  onNext,
}: Shared & { item: ClaimLine; onNext: (answer: Partial<ClaimLine>) => void }) {
  // Holds what she chose, even if the current table lacks it. Use `category` and `text` below,
  // which are checked against that table.
  const [choice, setChoice] = useState<{ category?: string; text?: string }>({});
  // A single category is opened without asking.
  const categories = Object.keys(reasons);
  // The server's table may arrive late, and may not contain what was chosen from the built-in one.
  const category = categories.length === 1 ? categories[0] : categories.find((name) => name === choice.category);
  // Empty while no category is open, or if the category has no reasons of its own.
  const labels = (category && reasons[category]?.map(({ label }) => label)) || [];
  // The text counts only for the category it was given in. A reason that the new table lacks
  // becomes empty, which turns "Next" off until she chooses again. A comment is free text, so it
  // is kept as typed.
  const text = (category === choice.category && (category === OTHERS ? choice.text : labels.find((label) => label === choice.text))) || '';

  // Without a name it goes back to the categories. The categories stay visible under `OTHERS`, so
  // a second tap on the open one must not clear her comment.
  const open = (name?: string) => {
    animateNextLayout();
    if (name !== category) setChoice({ category: name });
  };
  const setText = (next: string) => setChoice({ category, text: next });
  // Text that isn't empty can still be turned down by `answerOf`; she is told so and stays on this
  // line.
  const next = () => {
    const answer = answerOf(reasons, category ?? '', text);
    if (answer) onNext(answer);
    else showNativeAlert('Please enter a valid reason');
  };

  // Back leads from a category to the list of categories. With a single category there is no such
  // list, so it leaves the line at once.
  return (
    <StepFrame name={category ?? ''}>
      <StepHeader
        title={category ?? `Reason for ${returnMode}`}
        onBack={category && categories.length > 1 ? () => open() : onBack}
        onClose={onClose}
      />
      <StepBody>
        <LineSummary item={item} />
        {(!category || category === OTHERS) && <RadioRows labels={categories} chosen={category} onChoose={open} />}
        <RadioRows labels={labels} chosen={text} onChoose={setText} />
        {category === OTHERS && (
          <InputBox
            testID="claim_reason_comment"
            multiline
            numberOfLines={6}
            placeholder="Additional comments"
            value={text}
            textChange={setText}
            inputStyle={styles.comment}
          />
        )}
      </StepBody>
      <StepButton disabled={!text} onPress={next} />
    </StepFrame>
  );
}

type ReturnReasonsProps = Shared & { items: ClaimLine[]; setItems: (items: ClaimLine[]) => void; onPress: () => void };

/** Asks for the reason line by line. At least one line must need a reason. It has its own header. */
export function ReturnReasons({ items, setItems, onPress, onBack, ...shared }: ReturnReasonsProps) {
  // An index into `places`, not into `items`.
  const [current, setCurrent] = useState(0);
  // The places in `items` of the lines that need a reason. If only the second and fourth do, this
  // is [1, 3], and `current` 1 means `items[3]`. It is computed anew in each render, so an answer
  // must not change which lines need a reason, or `current` would point to another line.
  const places = items.flatMap((item, place) => (needsReason(item, shared.returnMode) ? place : []));
  const goTo = (next: number) => {
    animateNextLayout();
    setCurrent(next);
  };
  // Stores the answer first, so that `onPress` comes after the last line's reason was handed over.
  const answer = (change: Partial<ClaimLine>) => {
    setItems(withChange(items, places[current], change));
    if (current + 1 < places.length) goTo(current + 1);
    else onPress();
  };
  // The key gives each line a fresh, empty choice, also when she returns to it. Back on the first
  // line leaves the step.
  return (
    <ReturnReasonItem key={current} {...shared} item={items[places[current]]} onBack={current ? () => goTo(current - 1) : onBack} onNext={answer} />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: GAP, minHeight: 44 },
  label: { flex: 1 },
  comment: { minHeight: getDynamicWidth(110), paddingVertical: 10, textAlignVertical: 'top' },
});
