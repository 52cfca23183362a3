import { StyleSheet, Text } from 'react-native';
import { PALE_PINK, RED } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';

/** How few pieces are left, in the lower right corner of a picture. */
export const StockLeft = ({ text }: { text?: string | null }) => (text ? <Text style={styles.tag}>{text}</Text> : null);

const styles = StyleSheet.create({
  tag: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    paddingHorizontal: 6,
    paddingVertical: 3,
    overflow: 'hidden',
    borderTopLeftRadius: 6,
    borderBottomLeftRadius: 6,
    backgroundColor: PALE_PINK,
    fontFamily: 'demi',
    fontSize: getDynamicWidth(10),
    color: RED,
  },
});
