/*
 * Shows a coupon code beside its copy button. It neither copies nor remembers anything: the parent
 * does the copying in `onPress` and then sets `couponCopied`, which changes the button's word.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { PALE_ORANGE } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';

type CouponCodeComponentProps = {
  couponCode?: string | null;
  /**
   * An empty text gives the default colour too, as for `backgroundColor`. `copyTextColor` falls
   * back only when it is undefined.
   */
  copyButtonColor?: string;
  backgroundColor?: string;
  copyTextColor?: string;
  couponCopied?: boolean;
  /**
   * Called with the press event, not the code, so the parent must know which coupon it copies.
   */
  onPress?: () => void;
  /** The small form, without a heading. */
  instant?: boolean;
};

/** A coupon's code and the button that copies it. */
export function CouponCodeComponent({
  couponCode,
  copyButtonColor,
  backgroundColor,
  copyTextColor = '#000000',
  couponCopied,
  onPress,
  instant = false,
}: CouponCodeComponentProps) {
  return (
    <View style={styles.block}>
      {!instant && <Text style={styles.heading}>Coupon Code</Text>}
      <View style={[styles.box, { backgroundColor: backgroundColor || PALE_ORANGE }]}>
        <Text numberOfLines={1} style={[styles.code, instant && styles.smallCode]}>
          {couponCode}
        </Text>
        <Pressable
          role="button"
          onPress={onPress}
          hitSlop={8}
          style={({ pressed }) => [styles.button, { backgroundColor: copyButtonColor || '#ECCF9D' }, pressed && styles.pressed]}>
          <Text style={[styles.action, { color: copyTextColor }]}>{couponCopied ? 'copied' : 'copy'}</Text>
        </Pressable>
      </View>
    </View>
  );
}

/**
 * The capitals are only for display, so what is copied keeps the spelling that the parent holds.
 * The button takes 30% of the box and the code the rest, on one line that is cut short if it is
 * too long.
 */
const styles = StyleSheet.create({
  block: { alignSelf: 'stretch', gap: getDynamicWidth(10) },
  heading: { fontFamily: 'demi', fontSize: getDynamicWidth(18), color: 'black' },
  box: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden', borderRadius: 8 },
  code: {
    flex: 1,
    paddingHorizontal: 8,
    fontFamily: 'demi',
    fontSize: getDynamicWidth(16),
    textAlign: 'center',
    textTransform: 'uppercase',
    color: 'black',
  },
  smallCode: { fontSize: getDynamicWidth(14) },
  button: { width: '30%', minHeight: getDynamicWidth(36), alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  pressed: { opacity: 0.7 },
  action: { fontFamily: 'demi', fontSize: getDynamicWidth(13) },
});
