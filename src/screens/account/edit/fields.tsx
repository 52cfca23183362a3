/*
 * Supplies the questions of the profile form. Those that take a form read and write one named
 * value through useField, and keep no copy of it. Gender, Occasion and Surprise share the Chips
 * group and differ in how a title is matched with the value. Birthday is a Day with a lock that
 * depends on the stored profile. ContactRow stays outside the form: it reads the store, keeps its
 * own typed text and leaves the saving to PhoneWithOtp.
 */
import { useState, type ComponentProps } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { FormField, useField, type Form } from '@/components/forms';
import { AnimatedInputBox } from '@/components/inputs';
import { DobPickerLatest } from '@/components/windows/DobPickerLatest';
import { useAppSelector } from '@/store';
import { digitsOf } from '@/utils/checks';
import { INK, LINE, PALE_PINK, PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { texts } from '@/utils/texts';
import { fetchLocalProfile } from '../useAccount';
import { PhoneWithOtp } from './PhoneWithOtp';
import { OCCASIONS, OTHER, SURPRISED, type ProfileValues } from './profileForm';

export type OfForm = { form: Form<ProfileValues> };

const GENDERS = ['Male', 'Female', OTHER];

/**
 * The touch area reaches 4 beyond each edge. As the chips are 8 apart, neighbouring areas meet but
 * don't overlap.
 */
const Chip = ({ title, isActive, onPress }: { title: string; isActive: boolean; onPress: () => void }) => (
  <Pressable
    role="radio"
    aria-checked={isActive}
    onPress={onPress}
    hitSlop={4}
    style={({ pressed }) => [styles.chip, isActive && styles.active, pressed && styles.pressed]}>
    <AppText color={INK}>{title}</AppText>
  </Pressable>
);

/**
 * The caller decides what is active, since the stored value needn't equal the title. Titles are
 * also the React keys, so they must differ within a group.
 */
type ChipsProps = { heading: string; titles: string[]; isActive: (title: string) => boolean; onPress: (title: string) => void };

const Chips = ({ heading, titles, isActive, onPress }: ChipsProps) => (
  <View style={styles.question}>
    <AppText font="demi">{heading}</AppText>
    <View role="radiogroup" aria-label={heading} style={styles.chips}>
      {titles.map((title) => (
        <Chip key={title} title={title} isActive={isActive(title)} onPress={() => onPress(title)} />
      ))}
    </View>
  </View>
);

/**
 * The form holds the gender in lower case: tapping "Male" stores "male", and both the match and
 * the change convert the title.
 */
export function Gender({ form }: OfForm) {
  const { value, textChange } = useField(form, 'gender');
  return (
    <Chips
      heading={texts.editprofile_gender}
      titles={GENDERS}
      isActive={(title) => title.toLowerCase() === value}
      onPress={(title) => textChange(title.toLowerCase())}
    />
  );
}

/**
 * The value is the title of a chip. "Other" opens a text field, whose content changesOf sends in
 * place of the chip. A profile without an occasion starts on "Other" as well, with that field
 * empty.
 */
export function Occasion({ form }: OfForm) {
  const { value, textChange } = useField(form, 'second_occasion');
  return (
    <>
      <Chips heading="a. What is the occasion?" titles={OCCASIONS} isActive={(title) => title === value} onPress={textChange} />
      {value === OTHER && (
        <FormField form={form} name="second_occasion_text" isAnimated placeholder="Enter custom occasion here" autoCapitalize="sentences" />
      )}
    </>
  );
}

export function Surprise({ form }: OfForm) {
  const { value, textChange } = useField(form, 'surprise_list');
  // A stored text that names several people lights several chips, but tapping an unlit one
  // replaces the whole text. Case matters here: "Mother" doesn't light "Other", nor "Girlfriend"
  // "Friend".
  const isActive = (title: string) => value.includes(title);
  return (
    <Chips
      heading="c. Whom do you want to surprise?"
      titles={SURPRISED}
      isActive={isActive}
      onPress={(title) => textChange(isActive(title) ? '' : title)}
    />
  );
}

type DayProps = OfForm & ComponentProps<typeof DobPickerLatest> & { name: 'dob' | 'anniversary_date' | 'second_occasion_date' };

export function Day({ form, name, ...look }: DayProps) {
  const { value, textChange } = useField(form, name);
  // The date and its setter come after the spread, so they are always those of the form. The
  // placeholder and the limit come before it and can be replaced.
  return <DobPickerLatest placeholder="(DD-MM-YYYY)" applyMaxDate={name === 'dob'} {...look} date={value} setDate={textChange} />;
}

export function Birthday(props: Omit<DayProps, 'name'>) {
  // Looks at the stored profile, not at the form, so a birthday that was picked but not yet saved
  // can still be corrected.
  const isSet = useAppSelector(({ settings }) => !!settings.userProfile?.dob);
  const isMember = useAppSelector(({ settings }) => settings.isZennoMember);
  const note = isSet && isMember ? undefined : 'You can only set your Date of birth Once';
  return <Day {...props} name="dob" title="Birthday" disabled={isSet} bottomText={note} />;
}

/** A phone number or e-mail address that the profile has is read-only. After a sign-in with the one, the other can be added here. */
export function ContactRow({ mode, loginType }: { mode: 'phone' | 'email'; loginType?: string }) {
  const known = useAppSelector(({ settings }) => settings.userProfile?.[mode]);
  // Not a form value, so "Save" doesn't send it. It reaches the profile through verification.
  const [typed, setTyped] = useState('');
  const isPhone = mode === 'phone';
  // If an e-mail address arrives with a late profile before the shopper has typed one, there is nothing to add.
  const isAsked = isPhone ? loginType === 'email' : loginType === 'phone' && typed !== '';
  // Without a known contact, the entry row shows whatever the sign-in was. With one, isAsked keeps
  // that row in place, so a contact verified a moment ago keeps its tick instead of turning into
  // the read-only box.
  if (known && !isAsked) {
    return (
      <AnimatedInputBox
        placeholder={isPhone ? texts.editprofile_phone : texts.editprofile_email}
        value={known}
        activePlaceHolder
        isEditable={false}
      />
    );
  }
  return (
    <PhoneWithOtp mode={mode} phone={typed} setPhone={(text) => setTyped(isPhone ? digitsOf(text) : text.trim())} onVerify={fetchLocalProfile} />
  );
}

const styles = StyleSheet.create({
  question: { gap: 8 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: { paddingHorizontal: responsiveWidth(4), paddingVertical: responsiveWidth(2.2), borderWidth: 1, borderColor: LINE, borderRadius: 24 },
  active: { borderColor: PINK, backgroundColor: PALE_PINK },
  pressed: { opacity: 0.6 },
});
