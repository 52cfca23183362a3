/*
 * Shows the delivery pincode as a single pressable line, or a prompt to enter one while it is
 * empty. It keeps no state and does no checking: a tap just calls `onChangePress`, and the new
 * pincode comes back as a prop.
 */
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { DeliveryPinIcon } from '@/icons/features/delivery';
import { getArrowDownWhiteXml } from '@/icons/library/controls';
import { getDynamicWidth } from '@/utils/sizing';

type HomeLineProps = { pincode: string; isCollection?: boolean; containerStyle?: StyleProp<ViewStyle>; onChangePress?: () => void };

/** "Deliver to" and the pincode, in one line. */
export function HomeLine({ pincode, isCollection, containerStyle, onChangePress }: HomeLineProps) {
  // An empty pincode changes both the icon and the words, and leaves the nested text empty.
  // `containerStyle` comes last, so it can override the margins that `isCollection` picks.
  return (
    <Pressable
      role="button"
      onPress={onChangePress}
      hitSlop={8}
      style={[styles.line, isCollection ? styles.onListing : styles.atHome, containerStyle]}>
      <DeliveryPinIcon newIcon={!!pincode} isHome width={21} height={20} />
      <AppText size={13}>
        {pincode ? 'Deliver to ' : 'Update Delivery Pincode'}
        <Span font="demi">{pincode}</Span>
      </AppText>
      <SvgImage svg={getArrowDownWhiteXml()} width={18} height={18} />
    </Pressable>
  );
}

const GAP = getDynamicWidth(10);

/**
 * `alignSelf: 'flex-start'` keeps the line as wide as its content; in a column it would otherwise
 * stretch, and a tap on the blank space beside it would count.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: getDynamicWidth(6) },
  atHome: { marginBottom: GAP },
  onListing: { marginTop: GAP, marginLeft: getDynamicWidth(14) },
});
