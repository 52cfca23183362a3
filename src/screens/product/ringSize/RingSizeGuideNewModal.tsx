/*
 * Shows part of the ring size table in a full window with fixed headings above the scrolling rows.
 * Diameters are turned back into numbers, which drops trailing zeros: 17.20 is shown as 17.2.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { face } from '@/components/AppText';
import { SimpleHeader } from '@/components/headers';
import { ModalWindow } from '@/components/windows';
import { millimetres, ringSizeTable } from './ringSizes';
import { SizeRow } from './SizeRow';

/**
 * Both bounds are included, which leaves 21 rows, from a circumference of 45 mm to one of 65 mm.
 * The table is constant, so filtering it once on loading is enough.
 */
const MADE = ringSizeTable.filter(({ size }) => size >= 5 && size <= 25);

/** A table of the ring sizes that can be made to order. */
export const RingSizeGuideNewModal = ({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) => (
  <ModalWindow visible={isVisible} label="Ring Size Guide" animationType="none" backdropColor="white" onClose={onClose}>
    <SafeAreaView style={styles.screen}>
      <View style={styles.header}>
        <SimpleHeader title="Ring Size Guide" titleProps={face('demi', 18)} showBack onPress={onClose} />
      </View>
      <SizeRow isHeader cells={['Rod Size - Indian Size', 'Circumference (mm)', 'Diameter (mm)']} />
      <ScrollView>
        {MADE.map(({ size, circumference, cm }) => (
          <SizeRow key={size} cells={[size, circumference, Number(millimetres(cm))]} />
        ))}
      </ScrollView>
    </SafeAreaView>
  </ModalWindow>
);

const styles = StyleSheet.create({ screen: { flex: 1 }, header: { paddingBottom: 14 } });
