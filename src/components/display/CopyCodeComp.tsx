/*
 * Draws a coupon code in a dashed box with a copy icon, the whole box being one button. It does
 * not touch the clipboard: a tap only calls `onPress`, and the code goes out as text and as the
 * spoken label.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import { getCopyPinkSvg, getCopyXml } from '@/icons/library/contact';
import { PALE_PINK } from '@/utils/colors';
import { getDynamicHeight, getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { SvgImage } from '../SvgImage';

type CopyCodeCompProps = {
  couponCode?: string | null;
  /** Must copy the code and say so. */
  onPress?: () => void;
  /** The small pink variant. */
  isGetItFor?: boolean;
};

/** A coupon code that can be copied with a tap. */
export function CopyCodeComp({ couponCode, onPress, isGetItFor = false }: CopyCodeCompProps) {
  // Null and undefined become an empty text instead of the word "NULL". The capitals are for
  // display only: "save10" is shown as "SAVE10", while `onPress` is not handed the code, so the
  // caller copies its own spelling.
  const code = String(couponCode ?? '').toUpperCase();
  // The small variant has less padding, so `hitSlop` adds 8 on each side to keep it easy to hit.
  return (
    <Pressable
      role="button"
      accessibilityLabel={`Copy the code ${code}`}
      onPress={onPress}
      hitSlop={isGetItFor ? 8 : 0}
      style={({ pressed }) => [styles.box, isGetItFor && styles.smallBox, pressed && styles.pressed]}>
      <Text style={[styles.code, isGetItFor && styles.smallCode]}>{code}</Text>
      {isGetItFor ? (
        <SvgImage svg={getCopyPinkSvg()} width={responsiveWidth(4)} height={responsiveWidth(4)} />
      ) : (
        <SvgImage svg={getCopyXml()} width={24} height={24} />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: responsiveWidth(2.5),
    padding: responsiveWidth(2.5),
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: '#FBC9D3',
    borderRadius: 10,
    backgroundColor: 'white',
  },
  smallBox: { gap: responsiveWidth(1), padding: responsiveWidth(1.25) },
  pressed: { backgroundColor: PALE_PINK },
  code: { flexShrink: 1, fontFamily: 'bold', fontSize: getDynamicWidth(16), lineHeight: getDynamicHeight(20), color: 'black' },
  smallCode: { fontSize: getDynamicWidth(14), color: '#FF2E7E' },
});
