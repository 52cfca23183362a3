import { ScrollView, StyleSheet } from 'react-native';
import { responsiveWidth } from '@/utils/sizing';
import { QuickFilter } from './QuickFilter';
import { edgeToEdge } from './SectionFrame';
import type { QuickFilterOption } from './types';

type RailFiltersProps = {
  filters: QuickFilterOption[];
  chosen?: QuickFilterOption;
  /** The rail's own room at both sides. */
  room: { paddingLeft: number; paddingRight: number };
  /** Without a filter all products are wanted. */
  onChoose: (filter?: QuickFilterOption) => void;
};

/** The chips above a rail. */
export function RailFilters({ filters, chosen, room, onChoose }: RailFiltersProps) {
  const { row, content } = edgeToEdge(room);
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled" style={[styles.row, row]} contentContainerStyle={[styles.chips, content]}>
      <QuickFilter title="All" enabled={!chosen} showClose={false} onPress={() => onChoose()} />
      {filters.map((filter, index) => (
        <QuickFilter key={index} title={filter.title} enabled={!!chosen && chosen.title === filter.title} showClose={false} onPress={() => onChoose(filter)} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, marginBottom: responsiveWidth(2.5) },
  chips: { gap: responsiveWidth(2) },
});
