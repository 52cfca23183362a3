/*
 * Shows a card with five stars, a label that follows the rating, and a button. The rating steers
 * the rest: it picks the label, decides whether the text box is there, and decides what Submit
 * does. Four or five stars open the store page and close the prompt once that has worked;
 * otherwise Submit closes it directly. The caller owns `visible`, so closing means calling
 * `onClose`.
 */
import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet, Text, View } from 'react-native';
import { settings } from '@/config/settings';
import { CloseIcon } from '@/icons/CloseIcon';
import { AboveKeyboard } from '@/platform/keyboard';
import { links } from '@/platform/links';
import { GREY, INK, PINK } from '@/utils/colors';
import { getDynamicHeight, getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { GenericButton } from '../buttons';
import { HeaderButton } from '../headers/HeaderButton';
import { InputBox } from '../inputs';
import { EdtiableRatings } from '../ratings';
import { ModalWindow } from '../windows';

type InAppReviewModalProps = { visible: boolean; onClose: () => void };

/** By the number of stars. */
const LABELS = ['', 'Very dissatisfied😟', 'Dissatisfied😕', 'Neither satisfied nor dissatisfied🙂', 'Satisfied😃', 'Extremely satisfied😍'];

/**
 * Three stars, the neutral label, don't count as happy: 3 > 3 is false.
 */
const isHappy = (rating: number) => rating > 3;

/** Asks how the shopper likes the app. Those who give more than three stars are sent to the app store, to rate it there. */
export function InAppReviewModal({ visible, onClose }: InAppReviewModalProps) {
  // 0 means that no star has been tapped. `LABELS[0]` is empty, so the invitation to rate is shown
  // instead.
  const [rating, setRating] = useState(0);
  // Kept here and not in the text box, because the box is removed at four or five stars. Going
  // from 2 to 5 and back to 2 brings the typed words back.
  const [feedback, setFeedback] = useState('');
  // If the store can't be opened, the prompt stays.
  const submit = () => (isHappy(rating) ? links.open(settings.storePage).then(onClose, () => undefined) : onClose());

  // The pressable behind the card only puts the keyboard away, so a tap beside the card doesn't
  // close the prompt. It has to come before the card, or it would lie on top and take the card's
  // taps.
  return (
    <ModalWindow visible={visible} label="Rate the app" onClose={onClose} backdropColor="#00000080">
      <AboveKeyboard style={styles.space}>
        <Pressable style={StyleSheet.absoluteFill} onPress={Keyboard.dismiss} accessible={false} tabIndex={-1} />
        <View style={styles.card}>
          <HeaderButton label="Close" onPress={onClose} style={styles.close}>
            <CloseIcon clr={INK} />
          </HeaderButton>
          <Text role="heading" aria-level={2} style={styles.title}>
            Tell us what you feel!
          </Text>
          <Text style={styles.question}>{'How satisfied are you with \n the RUVO experience?'}</Text>
          <EdtiableRatings inAppReview currentRating={rating} onPress={setRating} width={responsiveWidth(8)} innerMargin={responsiveWidth(3)} />
          <Text style={styles.label}>{LABELS[rating] || 'Rate us now!'}</Text>
          {rating > 0 && !isHappy(rating) && (
            <InputBox
              multiline
              placeholder="What can we do better?"
              value={feedback}
              textChange={setFeedback}
              Styles={styles.feedback}
              inputStyle={styles.feedbackText}
            />
          )}
          <GenericButton title="Submit" onPress={submit} backgroundColor={PINK} textColor="white" borderRadius={8} customStyles={styles.button} />
        </View>
      </AboveKeyboard>
    </ModalWindow>
  );
}

/**
 * `close` is taken out of the layout and sits in the card's corner, where it can overlap the
 * title. The title is drawn later, so `zIndex` is what keeps the button in front.
 * `textAlignVertical` makes text start at the top of the tall box on Android.
 */
const styles = StyleSheet.create({
  space: { flex: 1, justifyContent: 'center', padding: getDynamicWidth(24) },
  card: { alignItems: 'center', padding: getDynamicWidth(20), paddingTop: getDynamicHeight(36), borderRadius: 16, backgroundColor: 'white' },
  close: { position: 'absolute', top: 4, right: 4, width: 44, height: 44, alignItems: 'center', justifyContent: 'center', zIndex: 1 },
  title: { fontFamily: 'demi', fontSize: getDynamicWidth(20), lineHeight: getDynamicWidth(28), color: INK, textAlign: 'center' },
  question: {
    marginTop: 6,
    marginBottom: 8,
    fontFamily: 'reg',
    fontSize: getDynamicWidth(15),
    lineHeight: getDynamicWidth(22),
    color: GREY,
    textAlign: 'center',
  },
  label: { marginTop: 16, fontFamily: 'demi', fontSize: getDynamicWidth(15), lineHeight: getDynamicWidth(22), color: INK, textAlign: 'center' },
  feedback: { alignSelf: 'stretch', marginTop: 12 },
  feedbackText: { height: getDynamicHeight(84), paddingVertical: 10, textAlignVertical: 'top' },
  button: { alignSelf: 'stretch', marginTop: 20 },
});
