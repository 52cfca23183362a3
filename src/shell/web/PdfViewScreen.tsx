import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { NewHeader } from '@/components/headers';
import type { RouteParamList } from '@/navigation/routes';

export function PdfViewScreen({ navigation, route }: NativeStackScreenProps<RouteParamList, 'PdfViewScreen'>) {
  const { title } = (route.params?.data ?? {}) as { title?: string };
  return (
    <SafeAreaView style={styles.screen}>
      <NewHeader titleText={title || 'View PDF'} showBack navigation={navigation} page="PdfViewScreen" />
    </SafeAreaView>
  );
}

export default PdfViewScreen;

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: 'white' } });
