import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { GREY, INK, PINK } from '@/utils/colors';
import type { RouteParamList } from '@/navigation/routes';

/** Stands in for a route whose screen isn't built yet: its name and what it was opened with. */
export function PlaceholderScreen({ route, navigation }: NativeStackScreenProps<RouteParamList>) {
  return (
    <SafeAreaView style={styles.page}>
      {navigation.canGoBack() && (
        <Pressable accessibilityRole="button" onPress={() => navigation.goBack()} hitSlop={12}>
          <Text style={styles.back}>Back</Text>
        </Pressable>
      )}
      <ScrollView>
        <Text accessibilityRole="header" style={styles.name}>
          {route.name}
        </Text>
        <Text selectable style={styles.data}>
          {JSON.stringify(route.params ?? {}, null, 2)}
        </Text>
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff', padding: 22, gap: 16 },
  back: { fontFamily: 'demi', fontSize: 16, color: PINK },
  name: { fontFamily: 'demi', fontSize: 20, color: INK, marginBottom: 12 },
  data: { fontFamily: 'reg', fontSize: 14, lineHeight: 20, color: GREY },
});
