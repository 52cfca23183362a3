/*
 * Lists the terms of the claim as bullet points above the button that sends it. The note about an
 * earlier attempt stands outside the list, directly above the button whose title it explains.
 * Title, progress and note all come from the parent, so a retry looks the same to this component
 * as a first attempt.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CHARCOAL, GREY } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { GAP, SIDE, StepBody, StepButton } from './parts';

type ReturnTermsProps = {
  /**
   * Without terms, the step still shows its button.
   */
  terms?: string[];
  /** What became of an earlier attempt. */
  note?: string;
  finalActionText: string;
  loading: boolean;
  handleNext: () => void;
};

/** The last step. Its button sends the claim and shows the progress. */
export const ReturnTerms = ({ terms = [], note, finalActionText, loading, handleNext }: ReturnTermsProps) => (
  <>
    <StepBody>
      {terms.map((term, index) => (
        <View key={index} style={styles.row}>
          <View style={styles.dot} />
          <AppText size={15} line={21} color={GREY} style={styles.term}>
            {term}
          </AppText>
        </View>
      ))}
    </StepBody>
    {!!note && (
      <AppText role="status" font="demi" size={15} line={21} style={styles.note}>
        {note}
      </AppText>
    )}
    <StepButton title={finalActionText} loading={loading} onPress={handleNext} />
  </>
);

/**
 * Before scaling, the dot is centred on the first line of text: 8 above, 5 for the dot and 8 below
 * make the line height of 21.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  dot: { width: 5, height: 5, marginTop: getDynamicWidth(8), borderRadius: 3, backgroundColor: CHARCOAL },
  term: { flex: 1 },
  note: { paddingHorizontal: SIDE, paddingTop: GAP },
});
