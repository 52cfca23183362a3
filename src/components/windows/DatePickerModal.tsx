/*
 * Collects a birthday in a bottom sheet. The wheel changes only a local date; the Confirm button
 * turns it into text, hands it to the caller and closes the sheet. The header button and a tap
 * above the sheet close it without reporting anything. The latest allowed birthday is both the
 * wheel's limit and its starting value.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CloseIcon } from '@/icons/CloseIcon';
import { DateWheel } from '@/platform/DateWheel';
import { PINK } from '@/utils/colors';
import { convertDateToStr } from '@/utils/format';
import { responsiveWidth } from '@/utils/sizing';
import { AppText } from '../AppText';
import { GenericButton } from '../buttons';
import { HeaderButton } from '../headers/HeaderButton';
import { BottomSheet } from './BottomSheet';

/** Shoppers are at least thirteen. */
export const LATEST_BIRTHDAY = new Date();
// Worked out once, when the module loads, so it doesn't move while the app runs. On 29 February
// 2028 it becomes 1 March 2015, because 2015 has no 29 February.
LATEST_BIRTHDAY.setFullYear(LATEST_BIRTHDAY.getFullYear() - 13);

type DatePickerModalProps = {
  visible: boolean;
  /** Called with the confirmed day as DD-MM-YYYY. */
  onDateChange: (day: string) => void;
  onClose: () => void;
};

/** A sheet that asks for a birthday. */
export function DatePickerModal({ visible, onDateChange, onClose }: DatePickerModalProps) {
  // Kept here rather than inside the sheet, whose content is unmounted after closing. A day that
  // was chosen but not confirmed is therefore still selected at the next opening, as long as this
  // component stays mounted.
  const [date, setDate] = useState(LATEST_BIRTHDAY);
  const confirm = () => {
    // If the wheel was never moved, this reports the latest birthday itself.
    onDateChange(convertDateToStr(date));
    onClose();
  };
  return (
    <BottomSheet visible={visible} label="Select Date" onClose={onClose}>
      <View style={styles.sheet}>
        <View style={styles.header}>
          <AppText role="heading" font="demi" size={18} color="black">
            Select Date
          </AppText>
          <HeaderButton label="Close" onPress={onClose} hitSlop={12}>
            <CloseIcon clr="black" />
          </HeaderButton>
        </View>
        <DateWheel value={date} onChange={setDate} maximumDate={LATEST_BIRTHDAY} label="Date" width={responsiveWidth(90)} />
        <GenericButton title="Confirm" onPress={confirm} textColor="white" backgroundColor={PINK} borderRadius={5} />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: 20, padding: responsiveWidth(5) },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
