/*
 * Shows a scrolling row of chips, starting with "All", of which the parent knows the chosen one. A
 * press only reports the filter through onChoose, and the highlight moves when the parent passes a
 * new choice.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { responsiveWidth } from '@/utils/sizing';
import { QuickFilter } from './QuickFilter';
import { edgeToEdge } from './SectionFrame';
import type { QuickFilterOption } from './types';

type RailFiltersProps = {
  filters: QuickFilterOption[];
  /**
   * Compared by title, not by identity, so the highlight survives a new list of filter objects.
   * Filters with equal titles would light up together.
   */
  chosen?: QuickFilterOption;
  /** The rail's own padding at both sides. */
  padding: { paddingLeft: number; paddingRight: number };
  /** Called without a filter to show all products. */
  onChoose: (filter?: QuickFilterOption) => void;
};

/** The filter chips above a rail. */
export function RailFilters({ filters, chosen, padding, onChoose }: RailFiltersProps) {
  const { row, content } = edgeToEdge(padding);
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={[styles.row, row]}
      contentContainerStyle={[styles.chips, content]}>
      <QuickFilter title="All" enabled={!chosen} showClose={false} onPress={() => onChoose()} />
      {filters.map((filter, index) => (
        <QuickFilter
          key={index}
          title={filter.title}
          enabled={!!chosen && chosen.title === filter.title}
          showClose={false}
          onPress={() => onChoose(filter)}
        />
      ))}
    </ScrollView>
  );
}

/**
 * A ScrollView grows by default; flexGrow 0 keeps the row only as high as its chips.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0, marginBottom: responsiveWidth(2.5) },
  chips: { gap: responsiveWidth(2) },
});
