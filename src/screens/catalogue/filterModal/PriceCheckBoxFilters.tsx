/*
 * Lists price bands as checkboxes without state of their own: the ticks follow from the current
 * range, and a tap is turned into a new range for onApply.
 */
import { View } from 'react-native';
import { CheckRow } from './CheckRow';
import { bandLabel, rangeAfterTap, tickedBands, type Band } from './priceRange';

type PriceCheckBoxFiltersProps = {
  filters?: Band[];
  currentLow?: number;
  currentHigh?: number;
  max?: number;
  onApply?: (low: number, high: number) => void;
};

/** Fixed price bands. Those that the current range overlaps are ticked. */
export function PriceCheckBoxFilters({ filters = [], currentLow = 0, currentHigh = 100000, max = 100000, onApply }: PriceCheckBoxFiltersProps) {
  // A partial overlap is enough: 500 to 1500 ticks both 500–999 and 1000–1999.
  const ticked = tickedBands(filters, currentLow, currentHigh, max);
  return (
    <View>
      {filters.map((band, index) => (
        <CheckRow
          key={band[0]}
          title={bandLabel(band, max)}
          isTicked={ticked.includes(index)}
          onPress={() => onApply?.(...rangeAfterTap(filters, ticked, index, max))}
        />
      ))}
    </View>
  );
}
