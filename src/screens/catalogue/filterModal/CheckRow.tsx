import { Pressable, StyleSheet, Text } from 'react-native';
import { CheckedBoxIcon, UncheckedBoxIcon } from '@/icons/features/checkBoxes';
import { getDynamicWidth } from '@/utils/sizing';

type CheckRowProps = { title: string; isTicked: boolean; onPress: () => void };

const BOX = { width: 20, height: 20 };

/** A value to tick; the box stands before its label. */
export const CheckRow = ({ title, isTicked, onPress }: CheckRowProps) => (
  <Pressable
    role="checkbox"
    aria-checked={isTicked}
    accessibilityLabel={title}
    onPress={onPress}
    style={({ pressed }) => [styles.row, isTicked && styles.ticked, pressed && styles.pressed]}>
    {isTicked ? <CheckedBoxIcon fill={PINK} {...BOX} /> : <UncheckedBoxIcon {...BOX} />}
    <Text style={[styles.title, isTicked && styles.tickedTitle]}>{title}</Text>
  </Pressable>
);

const PINK = '#E9708A';

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: getDynamicWidth(10),
    minHeight: 48,
    paddingVertical: 8,
    paddingHorizontal: getDynamicWidth(14),
    backgroundColor: 'white',
  },
  ticked: { backgroundColor: '#FDF1F3' },
  pressed: { opacity: 0.7 },
  title: { flex: 1, fontFamily: 'reg', fontSize: getDynamicWidth(14), lineHeight: getDynamicWidth(19), color: 'black' },
  tickedTitle: { color: PINK },
});
