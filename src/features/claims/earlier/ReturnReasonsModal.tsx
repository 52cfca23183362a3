/*
 * Asks for a return or exchange reason in two levels: first a category, then one of its reasons or
 * a text of the shopper's own. Without a category the categories are listed; with one, its name
 * becomes a back button in place of the sheet's header. As soon as there is a reason the submit
 * button appears, and the parent gets that reason without its category.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { BackArrowIcon } from '@/icons/features/navigation';
import { animateNextLayout } from '@/platform/motion';
import { MUTED } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { DarkButton, IssueBox, TitledSheet } from '../parts';
import { ReasonRow } from './ReasonRow';

/** For a category without reasons the shopper types her own. */
const REASONS: Record<string, string[]> = {
  'Item looks different': ['Not as shiny as in images', 'Small compared to image', 'Colour different from image', 'Design different from image'],
  'Did not like': ['Didn’t like design', 'Didn’t like product quality', 'Didn’t like finishing', 'Product is very fragile'],
  Damaged: ['Received in damaged condition', 'Stones fell after use', 'Plating issues after use', 'Item broke after use', 'Locking/clasp issue'],
  'Size issue': ['Too small', 'Too big', 'Jewellery is very thin', 'Jewellery is very short'],
  'Wrong item': ['Received wrong item but correct invoice/label', "Received someone else' package"],
  Other: [],
};

type ReturnReasonsModalProps = {
  visible?: boolean;
  /** "Returning" or "Exchanging". */
  title?: string;
  onClose: () => void;
  onSubmit?: (reason: string) => void;
};

export function ReturnReasonsModal({ visible, title = '', onClose, onSubmit }: ReturnReasonsModalProps) {
  // Null shows the list of categories. Any other value must be a key of REASONS, which is read
  // below without a check.
  const [category, setCategory] = useState<string | null>(null);
  const [reason, setReason] = useState('');
  // Both values change together, so a reason doesn't outlive its category. `choose('Size issue')`
  // opens the category with an empty reason, `choose('Size issue', 'Too small')` picks one, and
  // `choose(null)` goes back and clears both.
  const choose = (nextCategory: string | null, nextReason = '') => {
    animateNextLayout();
    setCategory(nextCategory);
    setReason(nextReason);
  };
  // The submit button says 'Return' only for the exact title 'Returning'; any other title, even an
  // empty one, gives 'Exchange'.
  return (
    <TitledSheet visible={visible} title={`Reason for ${title}`} hideHeader={!!category} onClose={onClose}>
      {category ? (
        <>
          <Pressable role="button" testID="return_reason_0" onPress={() => choose(null)} hitSlop={8} style={styles.open}>
            <BackArrowIcon clr="black" />
            <AppText font="bold" size={16}>
              {category}
            </AppText>
          </Pressable>
          {REASONS[category].map((label, index) => (
            <ReasonRow
              key={label}
              label={label}
              color={MUTED}
              testID={`return_subreason_0_${index}`}
              isChosen={label === reason}
              onPress={() => choose(category, label)}
            />
          ))}
          {!REASONS[category].length && <IssueBox testID="custom_return_reason_input" value={reason} textChange={setReason} />}
        </>
      ) : (
        Object.keys(REASONS).map((name, index) => (
          <ReasonRow key={name} label={name} testID={`return_reason_${index}`} onPress={() => choose(name)} />
        ))
      )}
      {!!reason && (
        <DarkButton testID="return_reason_action_button" title={title === 'Returning' ? 'Return' : 'Exchange'} onPress={() => onSubmit?.(reason)} />
      )}
    </TitledSheet>
  );
}

const styles = StyleSheet.create({ open: { flexDirection: 'row', alignItems: 'center', gap: getDynamicWidth(16), minHeight: 32 } });
