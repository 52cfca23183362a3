/*
 * Draws a chip whose look follows entirely from its props. It doesn't remember whether it is
 * enabled: a press only calls onPress, and the parent has to pass the new value back. The cross is
 * part of the chip and has no press handler of its own.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { CloseIcon } from '@/icons/CloseIcon';
import { GREY, INK, LINE, PALE_PINK, PINK, SOFT_PINK } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';

type QuickFilterProps = {
  /**
   * Called as a plain function during the render, not mounted as a component, so any hook in it
   * would belong to the chip.
   */
  icon?: (() => ReactNode) | null;
  title?: string;
  enabled?: boolean;
  /** Shows a cross on an enabled chip. */
  showClose?: boolean;
  /** In a "strip" only the enabled chips are bold, and their border is stronger. */
  look?: 'pill' | 'strip';
  onPress?: () => void;
};

/** A rounded chip that filters a list of products. */
export function QuickFilter({ icon, title = '', enabled = false, showClose = true, look = 'pill', onPress }: QuickFilterProps) {
  const isInStrip = look === 'strip';
  return (
    <Pressable
      role="button"
      aria-pressed={enabled}
      hitSlop={6}
      onPress={onPress}
      style={({ pressed }) => [styles.chip, enabled && styles.enabled, enabled && isInStrip && styles.framed, pressed && styles.pressed]}>
      {icon?.()}
      <Text style={[styles.title, isInStrip && !enabled && styles.light]}>{title}</Text>
      {showClose && enabled && <CloseIcon clr={GREY} size={responsiveWidth(3)} />}
    </Pressable>
  );
}

/**
 * The order in which the chip applies these matters, as later styles win: framed must follow
 * enabled for its border colour to replace the softer one.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsiveWidth(1.25),
    minHeight: getDynamicWidth(34),
    paddingHorizontal: getDynamicWidth(14),
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 100,
    backgroundColor: 'white',
  },
  enabled: { borderColor: SOFT_PINK, backgroundColor: PALE_PINK },
  framed: { borderColor: PINK },
  light: { fontFamily: 'reg' },
  pressed: { opacity: 0.7 },
  title: { fontFamily: 'demi', fontSize: getDynamicWidth(14), color: INK },
});
