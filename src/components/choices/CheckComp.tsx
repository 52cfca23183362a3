/*
 * Shows a title, a mark and optional children in one pressable row. The row keeps no state: a
 * press hands the opposite of `active` to `setActive`, and the mark changes only when the caller
 * passes the new value back. `isRadio` changes both the drawing and the role announced to screen
 * readers.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { CheckedBoxIcon, UncheckedBoxIcon } from '@/icons/features/checkBoxes';
import { PINK } from '@/utils/colors';
import { getDynamicHeight, responsiveWidth } from '@/utils/sizing';
import { RadioPicture } from './RadioButton';

type CheckCompProps = {
  /**
   * An empty title isn't drawn, and `label` then names the row.
   */
  title?: string | null;
  /** The name for screen readers if there is no title. */
  label?: string;
  active?: boolean;
  /** Called with the opposite of `active`. */
  setActive?: (active: boolean) => void;
  customStyles?: StyleProp<ViewStyle>;
  titleStyles?: StyleProp<TextStyle>;
  /**
   * A radio also reports `!active`, so pressing a chosen one passes false; a caller that wants one
   * choice to remain has to handle that.
   */
  isRadio?: boolean;
  /**
   * For the check box only; the radio picture has its own fixed size.
   */
  checkBoxSize?: number;
  /**
   * Affects only a checked box, not the empty one or the radio.
   */
  isLoyalty?: boolean;
  isNew?: boolean;
  /** Text after the box. */
  children?: ReactNode;
};

/** A row with a title and a check box or radio button; a tap anywhere on it counts once. */
export function CheckComp({
  title,
  label,
  active = false,
  setActive,
  customStyles,
  titleStyles,
  isRadio = false,
  checkBoxSize = 24,
  isLoyalty = false,
  isNew = false,
  children,
}: CheckCompProps) {
  const box = { width: checkBoxSize, height: checkBoxSize, isNew };
  return (
    <Pressable
      role={isRadio ? 'radio' : 'checkbox'}
      aria-checked={active}
      accessibilityLabel={title || label}
      onPress={() => setActive?.(!active)}
      hitSlop={8}
      style={({ pressed }) => [styles.row, customStyles, pressed && styles.pressed]}>
      {!!title && <Text style={[styles.title, titleStyles]}>{title}</Text>}
      {isRadio ? (
        <RadioPicture active={active} size={responsiveWidth(5)} />
      ) : active ? (
        <CheckedBoxIcon fill={PINK} isLoyalty={isLoyalty} {...box} />
      ) : (
        <UncheckedBoxIcon {...box} />
      )}
      {children}
    </Pressable>
  );
}

/**
 * `title` takes all the free width, which pushes the mark to the far end of the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: responsiveWidth(2.5),
    paddingHorizontal: responsiveWidth(5),
    marginBottom: responsiveWidth(5),
  },
  title: { flex: 1, fontFamily: 'demi', fontSize: getDynamicHeight(14), lineHeight: getDynamicHeight(17), color: '#000' },
  pressed: { opacity: 0.7 },
});
