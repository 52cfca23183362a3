import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type CoveredViewProps = {
  /** Out of reach of touches, screen readers and the keyboard. */
  isCovered: boolean;
  children: ReactNode;
};

/** Fills its parent with content that something opaque may lie over. */
export const CoveredView = ({ isCovered, children }: CoveredViewProps) => (
  <View
    // Otherwise React Native would drop this view when it is uncovered, and attach all native screens anew.
    collapsable={false}
    style={styles.fill}
    pointerEvents={isCovered ? 'none' : 'auto'}
    accessibilityElementsHidden={isCovered}
    importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}>
    {children}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
