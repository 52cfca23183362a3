import { StyleSheet, Text, View } from 'react-native';

/** Shown instead of a page that failed to load or isn't allowed. */
export function NoPage() {
  return (
    <View style={styles.cover}>
      <Text style={styles.text}>This page could not be opened.</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', padding: 32, backgroundColor: '#fff' },
  text: { fontFamily: 'reg', fontSize: 16, color: '#666', textAlign: 'center' },
});
