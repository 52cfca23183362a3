/*
 * Shows a date as a form field and opens a picker when tapped. The text that comes in is parsed
 * into a day or null, and a picked day goes back out as text, so the parent owns the value. Where
 * the platform has a date dialog, that dialog is opened; elsewhere a modal with a wheel is mounted
 * for as long as the picker is open. Both ways end in the same pick function. A wish-list field
 * also gets an earliest day, counted in Indian time.
 */
import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { svgText } from '@/icons/picture';
import { frame, heart, line, solid } from '@/icons/shapes';
import { DateWheel, openDateDialog } from '@/platform/DateWheel';
import { platform } from '@/platform/device';
import { SvgText } from '@/platform/SvgText';
import { FAINT, GREY, INK, LINE, MIST, MUTED, PINK, RED } from '@/utils/colors';
import { convertDateStringToDate, convertDateToStr } from '@/utils/format';
import { responsiveWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import { showAlert } from '@/utils/toast';
import { AppText } from '../AppText';
import { GenericButton } from '../buttons';
import { LATEST_BIRTHDAY } from './DatePickerModal';
import { ModalWindow } from './ModalWindow';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
/**
 * India's offset from UTC, five and a half hours. It can be a constant because India has no
 * daylight saving time.
 */
const INDIA = 330 * MINUTE;
const PANEL = responsiveWidth(80);

const calendar = (colour: string, mark: string) =>
  svgText({ width: 24, height: 24, body: frame([3, 5, 18, 16, 3], 1.5, colour) + line('M3 10H21M8 3V7M16 3V7', 1.5, colour) + mark });
const CALENDAR = calendar(GREY, line('M8 14h.01M12 14h.01M16 14h.01M8 17.5h.01M12 17.5h.01', 1.8, GREY));
const WISH_CALENDAR = calendar(PINK, solid(heart(8.5, 12.3, 7), PINK));

/** The next 18:00 in India that is at least half an hour away, counted in whole minutes. */
export function earliestHint(now: number): Date {
  // Shifting by the offset before taking the remainder gives the time since midnight in India,
  // whatever the device's time zone. At 12:00 UTC it is 17:30 there, so this is 1050 minutes in
  // milliseconds.
  const sinceMidnight = (now + INDIA) % DAY;
  // Whole minutes are compared, so 17:30:59 still counts as 17:30 and gets the same day. From
  // 17:31 on, the hint moves to the next day.
  const isLate = Math.floor(sinceMidnight / MINUTE) > 17 * 60 + 30;
  // Subtracting the elapsed time gives the real moment of India's midnight, to which 18 hours are
  // added. At 12:00 UTC the result is 12:30 UTC on the same day; at 12:01 UTC it is 12:30 UTC on
  // the following day.
  return new Date(now - sinceMidnight + 18 * 60 * MINUTE + (isLate ? DAY : 0));
}

type DobPickerIosProps = {
  label: string;
  day: Date | null;
  isWishList: boolean;
  maximumDate?: Date;
  onPick: (date: Date) => void;
  onClose: () => void;
};

/** The picker for iOS and browsers, which have no date dialog. In a browser it starts at the field's day, with the same limits as on Android. */
function DobPickerIos({ label, day, isWishList, maximumDate, onPick, onClose }: DobPickerIosProps) {
  // Held in state so that the limits don't shift between renders while the wheel is in use. Each
  // opening mounts the picker anew and so takes a new time.
  const [today] = useState(() => new Date());
  // Null means that no valid day is chosen. On iOS each opening starts that way, even if the field
  // has a day, so DONE is refused until the wheel reports one.
  const [chosen, setChosen] = useState(platform === 'ios' ? null : day);
  const earliest = platform === 'ios' ? today : earliestHint(today.getTime());
  const limits = { minimumDate: isWishList ? earliest : undefined, maximumDate };
  // Without a valid day the alert appears and the picker stays open. The wheel's onInvalid also
  // leads here, since it resets the choice to null.
  const done = () => (chosen ? onPick(chosen) : showAlert('Select a valid date'));
  return (
    <ModalWindow visible label={label} onClose={onClose} backdropColor="#00000080" style={styles.middle}>
      <Pressable role="button" aria-label="Close" onPress={onClose} style={StyleSheet.absoluteFill} />
      <View style={styles.panel}>
        <DateWheel
          {...limits}
          value={chosen ?? maximumDate ?? today}
          isUnset={!chosen}
          onChange={setChosen}
          onInvalid={() => setChosen(null)}
          label={label}
          width={PANEL}
        />
      </View>
      <GenericButton title="DONE" onPress={done} width={PANEL} marginTop={12} borderRadius={6} backgroundColor={INK} textColor="white" />
    </ModalWindow>
  );
}

type DobPickerLatestProps = {
  /** DD-MM-YYYY, or empty. */
  date?: string;
  setDate?: (date: string) => void;
  title?: string;
  subTitle?: string;
  placeholder?: string;
  bottomText?: string;
  disabled?: boolean;
  error?: boolean;
  /** Called whenever the picker opens. */
  pressed?: () => void;
  /** Offers only birthdays of people who are old enough to shop. */
  applyMaxDate?: boolean;
  /** Offers only days on which a hint can still be sent. */
  isWishList?: boolean;
  boxStyle?: StyleProp<ViewStyle>;
};

function dayOf(text?: string): Date | null {
  // The parsed value can be an invalid Date, which is still truthy; only its NaN time gives it
  // away. Both that and a missing day become null, so the rest of the component has one case to
  // check.
  const day = convertDateStringToDate(text);
  return day && !Number.isNaN(day.getTime()) ? day : null;
}

/** A form field for a date. */
export function DobPickerLatest(props: DobPickerLatestProps) {
  const { setDate, title, subTitle, placeholder, bottomText, disabled, error, applyMaxDate = true, isWishList = false } = props;
  const [isOpen, setOpen] = useState(false);
  const day = dayOf(props.date);
  // The limit applies unless it is turned off. A wish-list field has to pass applyMaxDate as
  // false, or its earliest day would lie after its latest one.
  const maximumDate = applyMaxDate ? LATEST_BIRTHDAY : undefined;
  // The double bar, unlike a double question mark, also skips an empty title or placeholder, so
  // the field and its picker always have a name.
  const label = title || placeholder || 'Date';
  // The text is formatted again from the parsed day, so a date that can't be read shows the
  // placeholder instead.
  const text = day ? convertDateToStr(day) : placeholder;

  const pick = (date: Date) => {
    setOpen(false);
    setDate?.(convertDateToStr(date));
  };
  const open = () => {
    Keyboard.dismiss();
    props.pressed?.();
    // The dialog function is missing on platforms without a date dialog. There the state mounts
    // the wheel instead, and the lines below are skipped.
    if (!openDateDialog) return setOpen(true);
    // Worked out at each tap, so a form that was left open past 17:30 in India offers the right
    // first day.
    const minimumDate = isWishList ? earliestHint(Date.now()) : new Date(1800, 0, 1);
    openDateDialog({ value: day ?? new Date(), onChange: pick, minimumDate, maximumDate, testID: 'date_picker_main_comp' });
  };

  return (
    <View style={[styles.field, props.boxStyle]}>
      {!!title && <AppText font="demi">{title}</AppText>}
      {!!subTitle && (
        <AppText size={12} color={MUTED}>
          {subTitle}
        </AppText>
      )}
      <Pressable
        role="button"
        disabled={disabled}
        onPress={open}
        {...testProps('date_picker_show_hide_button')}
        accessibilityLabel={day ? `${label}, ${text}` : label}
        style={[styles.box, disabled && styles.disabled, error && styles.wrong]}>
        <AppText size={16} color={day && !disabled ? INK : FAINT}>
          {text}
        </AppText>
        <SvgText xml={isWishList ? WISH_CALENDAR : CALENDAR} width={24} height={24} />
      </Pressable>
      {!!bottomText && (
        <AppText size={12} color="black">
          {bottomText}
        </AppText>
      )}
      {isOpen && <DobPickerIos {...{ label, day, isWishList, maximumDate }} onPick={pick} onClose={() => setOpen(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 6 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 12,
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 6,
  },
  disabled: { backgroundColor: MIST },
  wrong: { borderColor: RED },
  middle: { alignItems: 'center', justifyContent: 'center' },
  panel: { overflow: 'hidden', borderRadius: 6, backgroundColor: 'white' },
});
