/*
 * Shows a header with a back button and the title from the route.
 */
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { NewHeader } from '@/components/headers';
import type { ScreenProps } from '@/navigation/routes';

export function PdfViewScreen({ route }: ScreenProps<'PdfViewScreen'>) {
  // Params may be missing; a missing or empty title gives 'View PDF'.
  const title = route.params?.data?.title;
  return (
    <SafeAreaView style={styles.screen}>
      <NewHeader titleText={title || 'View PDF'} showBack page="PdfViewScreen" />
    </SafeAreaView>
  );
}

export default PdfViewScreen;

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: 'white' } });
