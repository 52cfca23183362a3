/*
 * Shows the chosen state in a `PickerBox` and opens a bottom sheet with the list. The state itself
 * belongs to the parent: a press on a row hands the name to `textChange`, and the new choice
 * appears once it comes back as `defaultValue`. Only whether the sheet is open is kept here.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { AppText } from '@/components/AppText';
import { BottomSheet } from '@/components/windows';
import { FAINT, INK, MIST } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { PickerBox } from './PickerBox';
import { SheetTitle } from './SheetTitle';

/**
 * These names are both shown and handed to the parent, and are compared letter by letter: "kerala"
 * wouldn't be recognized. They also serve as keys, so each may occur once.
 */
const STATES = [
  'Andaman and Nicobar',
  'Andhra Pradesh',
  'Arunachal Pradesh',
  'Assam',
  'Bihar',
  'Chandigarh',
  'Chhattisgarh',
  'Dadra and Nagar Haveli',
  'Daman and Diu',
  'Delhi',
  'Goa',
  'Gujarat',
  'Haryana',
  'Himachal Pradesh',
  'Jammu and Kashmir',
  'Jharkhand',
  'Karnataka',
  'Kerala',
  'Ladakh',
  'Lakshadweep',
  'Madhya Pradesh',
  'Maharashtra',
  'Manipur',
  'Meghalaya',
  'Mizoram',
  'Nagaland',
  'Odisha',
  'Puducherry',
  'Punjab',
  'Rajasthan',
  'Sikkim',
  'Tamil Nadu',
  'Telangana',
  'Tripura',
  'Uttar Pradesh',
  'Uttarakhand',
  'West Bengal',
];
const PLACEHOLDER = 'Select State/UT';

type StateDropdownProps = {
  /** The address's state. If it isn't in the list, no state is shown as chosen. */
  defaultValue?: string;
  /**
   * Gets an empty string when the first row is pressed.
   */
  textChange: (state: string) => void;
  title?: string;
  errorText?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

/** Picks an Indian state or union territory. The first row clears the choice. */
export function StateDropdown({ defaultValue = '', textChange, ...look }: StateDropdownProps) {
  const [isOpen, setOpen] = useState(false);
  // "Kerala" stays "Kerala", while "Ontario" becomes "", which marks the first row of the sheet as
  // the current one.
  const current = STATES.includes(defaultValue) ? defaultValue : '';
  const close = () => setOpen(false);
  const choose = (state: string) => {
    textChange(state);
    close();
  };
  // The box gets the unchecked value as well as `current`. An unknown state thus shows the
  // placeholder, yet still counts as a value for the border. The empty string in front of the
  // states makes the row that clears the choice.
  return (
    <>
      <PickerBox {...look} value={defaultValue} text={current} placeholder={PLACEHOLDER} onPress={() => setOpen(true)} />
      <BottomSheet visible={isOpen} label={PLACEHOLDER} onClose={close} style={styles.sheet}>
        <SheetTitle title="State/UT" onClose={close} />
        <ScrollView keyboardShouldPersistTaps="handled">
          {['', ...STATES].map((state) => (
            <Pressable
              key={state}
              role="button"
              aria-selected={state === current}
              onPress={() => choose(state)}
              style={({ pressed }) => [styles.row, (pressed || state === current) && styles.current]}>
              <AppText size={15} color={state ? INK : FAINT}>
                {state || PLACEHOLDER}
              </AppText>
            </Pressable>
          ))}
        </ScrollView>
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { height: '70%' },
  row: { justifyContent: 'center', minHeight: 46, paddingHorizontal: getDynamicWidth(20), borderTopWidth: 1, borderTopColor: MIST },
  current: { backgroundColor: MIST },
});
