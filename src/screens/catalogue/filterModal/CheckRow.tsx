/*
 * Gives the shared checkbox the look of a filter row, tinted pink while ticked; the caller holds
 * the ticked state, and onPress only reports the tap.
 */
import { StyleSheet } from 'react-native';
import { CheckComp } from '@/components/choices';
import { PALE_PINK, PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';

type CheckRowProps = { title: string; isTicked: boolean; onPress: () => void };

/** A checkbox before its label. */
export const CheckRow = ({ title, isTicked, onPress }: CheckRowProps) => (
  <CheckComp
    title={title}
    active={isTicked}
    setActive={onPress}
    checkBoxSize={20}
    customStyles={[styles.row, isTicked && styles.ticked]}
    titleStyles={[styles.title, isTicked && styles.tickedTitle]}
  />
);

/**
 * row-reverse is what puts the checkbox before the label, so a change to plain row would swap the
 * two.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row-reverse',
    gap: getDynamicWidth(10),
    minHeight: 48,
    marginBottom: 0,
    paddingVertical: 8,
    paddingHorizontal: getDynamicWidth(14),
    backgroundColor: 'white',
  },
  ticked: { backgroundColor: PALE_PINK },
  title: { fontFamily: 'reg', fontSize: getDynamicWidth(14), lineHeight: getDynamicWidth(19), color: 'black' },
  tickedTitle: { color: PINK },
});
