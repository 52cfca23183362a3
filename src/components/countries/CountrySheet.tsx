/*
 * Shows a bottom sheet with a scrolling list of countries, picked by name from a fixed table. The
 * caller decides through `isCurrent` which rows are shaded and receives the whole country on a
 * tap. The sheet holds no open or chosen state of its own, so it goes away only when the caller
 * reacts to `onClose` by turning `visible` off.
 */
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native';
import { useStatics } from '@/config/homeStatics';
import { GREY, MIST } from '@/utils/colors';
import { getDynamicHeight, getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { BottomSheet } from '../windows';
import { ISD_COUNTRIES, type IsdCountry } from './countries';

/** The countries with these names, in the order of the table. */
export const countriesNamed = (names: unknown): IsdCountry[] =>
  Array.isArray(names) ? ISD_COUNTRIES.filter(({ name }) => names.includes(name)) : [];

type CountrySheetProps = {
  visible: boolean;
  /** Names of the countries on offer; without them, those that the server allows. */
  names?: readonly string[];
  /**
   * Asked for each row as it is drawn, and may be true for several rows at once.
   */
  isCurrent: (country: IsdCountry) => boolean;
  showsDialCode?: boolean;
  onSelect: (country: IsdCountry) => void;
  onClose: () => void;
};

function CountryList({ names, isCurrent, showsDialCode = false, onSelect, onClose }: Omit<CountrySheetProps, 'visible'>) {
  // Read on every render, as hooks must be, although the result matters only when `names` is null
  // or undefined. An empty array counts as given and leads to an empty list.
  const { valid_countries } = useStatics();
  const row = ({ item: country }: { item: IsdCountry }) => {
    const current = isCurrent(country);
    return (
      <Pressable
        role="button"
        aria-selected={current}
        onPress={() => {
          // The choice is reported before the close, so a caller that resets its own state in
          // `onClose` has already received the country.
          onSelect(country);
          onClose();
        }}
        style={({ pressed }) => [styles.row, (current || pressed) && styles.current]}>
        <Text style={styles.flag}>{country.flag}</Text>
        <Text style={styles.name}>{country.name}</Text>
        {showsDialCode && <Text style={styles.code}>{country.dial_code}</Text>}
      </Pressable>
    );
  };
  return (
    <FlatList
      data={countriesNamed(names ?? valid_countries)}
      keyExtractor={({ name }) => name}
      renderItem={row}
      ItemSeparatorComponent={() => <View style={styles.rule} />}
      showsVerticalScrollIndicator={false}
      initialNumToRender={16}
      keyboardShouldPersistTaps="handled"
    />
  );
}

/** The sheet of both country pickers: for a dialling code, and for the country of an address. */
export const CountrySheet = ({ visible, ...list }: CountrySheetProps) => (
  <BottomSheet visible={visible} label="Select country" onClose={list.onClose} style={styles.sheet}>
    <CountryList {...list} />
  </BottomSheet>
);

/**
 * `minHeight` keeps a row tappable where the scaled padding is small, and `flex: 1` on the name
 * pushes the dialling code to the right edge.
 */
const styles = StyleSheet.create({
  sheet: { height: '90%' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsiveWidth(3),
    minHeight: 48,
    paddingHorizontal: responsiveWidth(5),
    paddingVertical: getDynamicHeight(12),
  },
  current: { backgroundColor: MIST },
  rule: { height: 1, marginHorizontal: responsiveWidth(5), backgroundColor: MIST },
  flag: { width: getDynamicWidth(28), fontSize: getDynamicWidth(20) },
  name: { flex: 1, fontFamily: 'reg', fontSize: getDynamicWidth(15), color: 'black' },
  code: { fontFamily: 'reg', fontSize: getDynamicWidth(15), color: GREY },
});
