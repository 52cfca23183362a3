/*
 * Draws a radio button from SVG text and wraps it in a pressable for use on its own. The pictures
 * are built once when the module loads, and `RadioPicture` only picks one of them and scales it.
 * Neither component stores a choice; `active` comes from the caller.
 */
import { Pressable, StyleSheet } from 'react-native';
import { svgText } from '@/icons/picture';
import { disc, ring } from '@/icons/shapes';
import { SvgText } from '@/platform/SvgText';
import { GOLD, PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';

type RadioLook = {
  active?: boolean;
  /** A size from the design, scaled to the screen. */
  size?: number;
  /**
   * Matters only while `active` is true.
   */
  isLoyalty?: boolean;
};

/**
 * `more` follows the ring in the SVG body, so the disc of a chosen button is painted after it.
 */
const radio = (colour: string, more = '') => svgText({ width: 24, height: 24, body: ring([12, 12], 10.5, 1.6, colour) + more });
const chosen = (colour: string) => radio(colour, disc([12, 12], 6, colour));

const PICTURES = { inactive: radio('#BDBDBD'), active: chosen(PINK), loyalty: chosen(GOLD) };

/**
 * `active` is tested first: an inactive loyalty button gets the same grey ring as any other. A
 * missing size, or 0, becomes 22 before scaling.
 */
export function RadioPicture({ active = false, size, isLoyalty = false }: RadioLook) {
  const side = getDynamicWidth(size || 22);
  return <SvgText xml={PICTURES[!active ? 'inactive' : isLoyalty ? 'loyalty' : 'active']} width={side} height={side} />;
}

type RadioButtonProps = RadioLook & { onPress?: () => void; disabled?: boolean; accessibilityLabel?: string };

/** Not in use. */
export function RadioButton({ active = false, onPress, size, disabled = false, isLoyalty = false, accessibilityLabel }: RadioButtonProps) {
  return (
    <Pressable
      role="radio"
      aria-checked={active}
      accessibilityLabel={accessibilityLabel}
      disabled={disabled}
      onPress={onPress}
      hitSlop={12}
      style={({ pressed }) => pressed && styles.pressed}>
      <RadioPicture active={active} size={size} isLoyalty={isLoyalty} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pressed: { opacity: 0.6 },
});
