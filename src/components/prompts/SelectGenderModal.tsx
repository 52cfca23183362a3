/*
 * Shows a bottom sheet with a group of radio buttons and one button to confirm. A tap on a radio
 * button changes only the state in here; the confirm button hands that choice to `onApply`. The
 * caller then reports its progress through `loading` and closes the sheet through `visible`, since
 * nothing here calls `onClose` after a choice is applied.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CloseIcon } from '@/icons/CloseIcon';
import { LinearGradient } from '@/platform/LinearGradient';
import { FAINT, GREY, INK, LINE, MIST, PALE_PINK, PINK } from '@/utils/colors';
import { getDynamicWidth, responsiveHeight } from '@/utils/sizing';
import { GenericButton } from '../buttons';
import { HeaderButton } from '../headers/HeaderButton';
import { BottomSheet } from '../windows';

type SelectGenderModalProps = {
  visible: boolean;
  /**
   * Passed to the sheet and to its Close button; the choice isn't handed over.
   */
  onClose: () => void;
  /** Called with the choice as it is written on the sheet. */
  onApply: (choice: string) => void;
  buttonTitle: string;
  /** The choice is being saved. */
  loading: boolean;
};

/**
 * Each string is the React key, the text shown and the value given to `onApply`. They must differ
 * from each other, and rewording one changes what the caller receives.
 */
const CHOICES = ['Female', 'Male', 'Other'];

/** Asks for the shopper's gender. The caller saves the answer. */
export function SelectGenderModal({ visible, onClose, onApply, buttonTitle, loading }: SelectGenderModalProps) {
  // Empty until the first tap. It equals none of the choices, so no radio button starts out
  // checked.
  const [choice, setChoice] = useState('');
  // Covers both reasons to hold the button back: nothing to send, or a choice already being saved.
  // With 'Male' chosen it is false, and it turns true again while `loading` is set. The button's
  // colours follow it too.
  const isOff = !choice || loading;
  return (
    <BottomSheet visible={visible} label="Add Gender" onClose={onClose} style={styles.sheet}>
      <LinearGradient colors={['#FFE3E9', '#FFFFFF']} style={styles.head}>
        <View style={styles.words}>
          <Text role="heading" aria-level={2} style={styles.title}>
            Add Your Gender
          </Text>
          <Text style={styles.line}>Complete your profile to unlock RUVO Coins and a personalized experience!</Text>
        </View>
        <HeaderButton label="Close" onPress={onClose} style={styles.close}>
          <CloseIcon clr={INK} />
        </HeaderButton>
      </LinearGradient>
      <View style={styles.body}>
        <Text style={styles.heading}>Add Gender</Text>
        <View role="radiogroup" aria-label="Gender" style={styles.choices}>
          {CHOICES.map((name) => (
            <Pressable
              key={name}
              role="radio"
              aria-checked={name === choice}
              onPress={() => setChoice(name)}
              style={({ pressed }) => [styles.choice, name === choice && styles.chosen, pressed && styles.pressed]}>
              <Text style={[styles.choiceText, name === choice && styles.chosenText]}>{name}</Text>
            </Pressable>
          ))}
        </View>
        <GenericButton
          title={buttonTitle}
          onPress={() => onApply(choice)}
          disabled={isOff}
          loading={loading}
          backgroundColor={isOff ? MIST : PINK}
          textColor={isOff ? FAINT : 'white'}
          borderRadius={8}
          marginTop={24}
        />
      </View>
    </BottomSheet>
  );
}

/**
 * Shared by the head and the body, so that their texts start at the same distance from the edge.
 */
const SIDE = getDynamicWidth(20);

/**
 * The head has no padding on the right because the close button, 56 wide, brings its own space.
 * Its negative margin lifts it into the head's top padding, from 20 to 12. The choices share the
 * row equally through `flex: 1`, and `chosen` changes colours but not the border's width, so a tap
 * doesn't move anything.
 */
const styles = StyleSheet.create({
  sheet: { maxHeight: responsiveHeight(80) },
  head: { flexDirection: 'row', paddingLeft: SIDE, paddingTop: 20, paddingBottom: 18 },
  words: { flex: 1 },
  title: { fontFamily: 'demi', fontSize: getDynamicWidth(20), lineHeight: getDynamicWidth(28), color: INK },
  line: { marginTop: 4, fontFamily: 'reg', fontSize: getDynamicWidth(14), lineHeight: getDynamicWidth(20), color: GREY },
  close: { width: 56, height: 44, marginTop: -8, alignItems: 'center', justifyContent: 'center' },
  body: { paddingHorizontal: SIDE, paddingBottom: 20 },
  heading: { fontFamily: 'demi', fontSize: getDynamicWidth(15), color: INK },
  choices: { flexDirection: 'row', gap: 10, marginTop: 12 },
  choice: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderColor: LINE, borderRadius: 8 },
  chosen: { borderColor: PINK, backgroundColor: PALE_PINK },
  pressed: { opacity: 0.7 },
  choiceText: { fontFamily: 'reg', fontSize: getDynamicWidth(15), color: INK },
  chosenText: { fontFamily: 'demi', color: '#D9536F' },
});
