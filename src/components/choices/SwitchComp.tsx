/*
 * Draws a pill with a thumb whose side and colour follow `active`. It holds no state, so the thumb
 * moves only after the caller answers `setActive` with a new `active`.
 */
import { LayoutAnimation, Pressable, StyleSheet, View } from 'react-native';
import { LINE, PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';

type SwitchCompProps = {
  /** What it switches, for a screen reader. */
  label: string;
  active?: boolean;
  /** Called with the opposite of `active`. Without it the switch is disabled. */
  setActive?: (active: boolean) => void;
  activeColor?: string;
  inActiveColor?: string;
};

export function SwitchComp({ label, active = false, setActive, activeColor = PINK, inActiveColor = LINE }: SwitchCompProps) {
  const press = () => {
    // Has to come before `setActive`, as it animates the next layout change. The thumb moves by a
    // change of `alignItems`, which would otherwise be a jump. Other layout changes in that same
    // update are animated too.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setActive?.(!active);
  };
  return (
    <Pressable
      role="switch"
      aria-label={label}
      aria-checked={active}
      disabled={!setActive}
      hitSlop={12}
      onPress={press}
      style={[styles.pill, { backgroundColor: active ? activeColor : inActiveColor, alignItems: active ? 'flex-end' : 'flex-start' }]}>
      <View style={styles.thumb} />
    </Pressable>
  );
}

/**
 * In percent of the width, the pill's 10 less a padding of 1 on each side leaves 8, so a thumb of
 * 3 travels 5. The height of 5 leaves the same gap of 1 above and below.
 */
const THUMB = responsiveWidth(3);

const styles = StyleSheet.create({
  pill: {
    width: responsiveWidth(10),
    height: responsiveWidth(5),
    justifyContent: 'center',
    paddingHorizontal: responsiveWidth(1),
    borderRadius: 100,
  },
  thumb: { width: THUMB, height: THUMB, borderRadius: THUMB, backgroundColor: 'white' },
});
