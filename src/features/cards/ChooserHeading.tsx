/*
 * Puts a title and a close button at opposite ends of a row; closing is left to the caller, as the
 * button merely calls `onClose`.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CloseIcon } from '@/icons/CloseIcon';
import { INK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';

/** The heading of the sheets that offer a product's variants or options. */
export const ChooserHeading = ({ title = 'Choose Options', onClose }: { title?: string; onClose: () => void }) => (
  <View style={styles.row}>
    <Text role="heading" aria-level={2} style={styles.heading}>
      {title}
    </Text>
    <Pressable role="button" accessibilityLabel="Close" onPress={onClose} hitSlop={12}>
      <CloseIcon clr="black" size={getDynamicWidth(24)} />
    </Pressable>
  </View>
);

/**
 * The heading and the close icon are both sized with `getDynamicWidth`, so they scale with each
 * other.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  heading: { fontFamily: 'demi', fontSize: getDynamicWidth(18), color: INK },
});
