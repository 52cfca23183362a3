/*
 * Shows a number above a fixed caption, both centred and sized to the screen, with no state.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getDynamicHeight } from '@/utils/sizing';

/** Not in use. */
export function CircularProgressComp({ completed = 0 }: { completed?: number }) {
  // The number is printed as given, neither rounded nor limited; without one it is 0.
  return (
    <View style={styles.box}>
      <Text style={styles.count}>{completed}</Text>
      <Text style={styles.label}>Promo Coins Earned</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center' },
  count: { fontFamily: 'demi', fontSize: getDynamicHeight(32), lineHeight: getDynamicHeight(36) },
  label: { fontFamily: 'reg', fontSize: getDynamicHeight(16) },
});
