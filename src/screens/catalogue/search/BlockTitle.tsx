/*
 * Draws a heading row with a thin line under it: the title on the left and, if given, a control
 * such as a button at the right edge.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { FAINT, INK } from '@/utils/colors';
import { getDynamicHeight, getDynamicWidth } from '@/utils/sizing';

/** The title above each list on the search page. */
export const BlockTitle = ({ title, children }: { title: string; children?: ReactNode }) => (
  <View style={styles.row}>
    <Text role="heading" aria-level={2} style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

/**
 * The minimum height equals that of the bin button beside "RECENT SEARCHES", so titles with and
 * without that button take the same room.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 34,
    marginBottom: getDynamicHeight(12),
    borderBottomWidth: 0.5,
    borderBottomColor: FAINT,
  },
  title: { fontFamily: 'demi', fontSize: getDynamicWidth(14), letterSpacing: 0.4, color: INK },
});
