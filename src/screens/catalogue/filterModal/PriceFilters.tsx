/*
 * Offers three ways to edit one price range: two number fields, a slider and a list of price
 * bands. None of them keeps the range itself. Each sends both ends through onChange, and the range
 * that comes back as a prop redraws all three, which keeps them in step.
 */
import { StyleSheet, Text, View } from 'react-native';
import { InputBox } from '@/components/inputs';
import { RangeSlider } from '@/components/slider/RangeSlider';
import { Label, Notch, Rail, RailSelected, Thumb } from '@/components/slider/sliderParts';
import { LINE, PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import type { PriceRange } from '../filters';
import { PriceCheckBoxFilters } from './PriceCheckBoxFilters';
import { priceBands, typedPrice } from './priceRange';

type PriceFiltersProps = {
  range: PriceRange;
  max: number;
  onChange: (low: number, high: number) => void;
};

type PriceBoxProps = { name: string; text: string; onChange: (price: number) => void };

/**
 * Seven characters allow prices up to 9999999. Anything that isn't a digit is dropped before the
 * price is passed on, so an emptied field reports 0.
 */
const PriceBox = ({ name, text, onChange }: PriceBoxProps) => (
  <InputBox
    placeholder={name}
    prefix="₹"
    value={text}
    keyboardType="number-pad"
    maxLength={7}
    textChange={(typed) => onChange(typedPrice(typed))}
    Styles={styles.box}
  />
);

/** Chooses a price range by two fields, a slider or checkboxes. */
export function PriceFilters({ range, max, onChange }: PriceFiltersProps) {
  // An end that isn't set is null and stands for the end of the slider. A typed 0 is kept, because
  // ?? replaces only null and undefined.
  const low = range[0] ?? 0;
  const high = range[1] ?? max;
  // A high price of 0 is drawn as an empty field, so that a new number can be typed without a
  // leading zero. The fields don't compare the two ends: a low of 5000 beside a high of 999 is
  // passed on, and the window's Apply button refuses it.
  return (
    <View style={styles.panel}>
      <View style={styles.edits}>
        <View style={styles.boxes}>
          <PriceBox name="Min Price" text={String(low)} onChange={(price) => onChange(price, high)} />
          <Text style={styles.dash}>-</Text>
          <PriceBox name="Max Price" text={high ? String(high) : ''} onChange={(price) => onChange(low, price)} />
        </View>
        <RangeSlider
          min={0}
          max={max}
          low={low}
          high={high}
          onChange={onChange}
          names={{ low: 'Min Price', high: 'Max Price' }}
          thumb={<Thumb style={styles.thumb} />}
          rail={<Rail style={styles.rail} />}
          selected={<RailSelected style={styles.railSelected} />}
          label={(value) => <Label text={value} />}
          notch={<Notch />}
        />
      </View>
      <PriceCheckBoxFilters filters={priceBands(max)} currentLow={low} currentHigh={high} max={max} onApply={onChange} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { paddingTop: getDynamicWidth(16) },
  edits: { paddingHorizontal: getDynamicWidth(14), marginBottom: getDynamicWidth(8) },
  boxes: { flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: getDynamicWidth(16) },
  box: { flex: 1, minWidth: 0 },
  dash: { fontFamily: 'reg', fontSize: getDynamicWidth(16), color: 'black' },
  thumb: { borderWidth: 1, borderColor: PINK, backgroundColor: 'white' },
  rail: { borderWidth: 0, backgroundColor: LINE },
  railSelected: { backgroundColor: PINK },
});
