/*
 * Puts its children on a black area under a black "Images" header and reports the opening of the
 * page. Both picture screens pass their own name, which goes to the report and the header alike.
 */
import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { NewHeader } from '@/components/headers';

/** The frame of the two screens of customers' pictures. */
export function DarkPage({ page, children }: { page: string; children: ReactNode }) {
  // Depends on the name, so a changed name is reported as a new opening.
  useEffect(() => addPageOpenAnalytics(page), [page]);
  return (
    <SafeAreaView style={styles.page}>
      <NewHeader
        showBack
        page={page}
        titleText="Images"
        titleColor="white"
        backgroundColor="black"
        borderBottomColor="black"
        backArrowColor="black"
        backStyle={styles.back}
      />
      <View style={styles.body}>{children}</View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  back: { backgroundColor: 'white' },
  body: { flex: 1, backgroundColor: 'black' },
});
