/*
 * Lets the shopper switch on, write, preview and confirm a digital letter. Two states work
 * together: value, owned by the parent, decides whether nothing, the form or the saved letter is
 * shown, while the draft lives here. The draft reaches the parent as text only when it is
 * confirmed or previewed. Switching off and on again therefore returns to the form with the draft
 * intact, but the letter must be confirmed anew.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { AppText } from '@/components/AppText';
import { SwitchComp } from '@/components/choices';
import { InputBox } from '@/components/inputs';
import { svgText } from '@/icons/picture';
import { box, heart, line, solid } from '@/icons/shapes';
import { SvgText } from '@/platform/SvgText';
import type { LoveLetter } from '@/records/purchase';
import { GREEN, GREY, LIGHT_PINK, PINK, SOFT_PINK } from '@/utils/colors';
import { parseJson } from '@/utils/json';
import { getDynamicWidth } from '@/utils/sizing';
import { showAlert } from '@/utils/toast';
import { Choices, FLUSH, NoteForm, SavedComp } from './noteParts';
import { letterFault, letterText, NO_NOTE } from './notes';

const TAGS = [GOOGLE_EVENT, MO_ENGAGE_EVENT];
/**
 * Holds for typed text and for templates alike.
 */
const MOST_CHARACTERS = 1000;
const TITLE = 'Send a Digital Letter';

/**
 * Painted in this order: the envelope, its folds, then the heart on top of them.
 */
const ENVELOPE = svgText({
  width: 44,
  height: 34,
  body: box([0, 1, 44, 32, 4], SOFT_PINK) + line('M2 4L22 20 42 4M2 30L16 16M42 30L28 16', 1.2, LIGHT_PINK) + solid(heart(15, 13, 14), PINK),
});

type LoveLetterCheckboxProps = {
  /** False: switched off. True: switched on, but no letter is confirmed. A text: the confirmed letter as JSON. */
  value: boolean | string;
  /**
   * Gets true when the letter is switched on or reopened for editing, false when it is switched
   * off, and the text of the letter when it is confirmed.
   */
  onChange: (value: boolean | string) => void;
  /** Ready-made letters. */
  messages: string[];
  handlePreview: (text: string) => void;
};

/** A letter that is sent by WhatsApp after the gift has arrived. What is typed is kept here, even while the letter is switched off. */
export function LoveLetterCheckbox({ value, onChange, messages, handlePreview }: LoveLetterCheckboxProps) {
  // The value is read at the first render only; later changes of it don't touch the draft. If it
  // is no text, or parsing yields nothing, the draft starts as a copy of the empty note with an
  // added phone number.
  const [letter, setLetter] = useState<LoveLetter>(() => (typeof value === 'string' && parseJson<LoveLetter>(value)) || { ...NO_NOTE, phone: '' });
  // Builds on the draft of this render, so changes to several fields belong in one call; a second
  // call in the same handler would drop the first.
  const write = (change: Partial<LoveLetter>) => setLetter({ ...letter, ...change });
  // Works on the draft as it is, without the check that saving makes, so an incomplete letter can
  // be previewed too.
  const preview = () => handlePreview(letterText(letter));

  const toggle = (isOn: boolean) => {
    onChange(isOn);
    sendGenericEvent(TAGS, 'LoverLetterCheckbox', { action: isOn ? 'checked' : 'unchecked' });
  };
  // Setting the body in code bypasses the limit of the input, hence the cut: a template of 1,200
  // characters keeps its first 1,000.
  const takeTemplate = (message: string) => {
    sendGenericEvent(TAGS, 'LoverLetterTemplateClick', { message });
    write({ body: message.slice(0, MOST_CHARACTERS) });
  };
  // A fault is shown as an alert and the form stays. Otherwise the parent gets the letter as text,
  // and once that comes back as value, the saved view replaces the form.
  const save = () => {
    const fault = letterFault(letter);
    if (fault) showAlert(fault);
    else onChange(letterText(letter));
  };

  // Editing a saved letter hands true to the parent, which replaces the confirmed text. Until the
  // next successful save, the letter counts as unconfirmed.
  return (
    <View style={styles.box}>
      <AppText font="demi" size={11} color="white" style={styles.badge}>
        FREE
      </AppText>
      <AppText role="heading" font="demi" size={16}>
        {TITLE}
      </AppText>
      <View style={styles.heading}>
        <SvgText xml={ENVELOPE} width={44} height={34} />
        <AppText size={12} line={17} color={GREY} style={styles.words}>
          {'Send a digital letter to your special one,\ndelivered on WhatsApp after the gift arrives'}
        </AppText>
        <SwitchComp label={TITLE} active={!!value} setActive={toggle} />
      </View>
      {typeof value === 'string' && <SavedComp content={letter} onEdit={() => onChange(true)} onPreview={preview} />}
      {value === true && (
        <>
          <Choices kind="cards" choices={messages} chosen={letter.body} onChoose={takeTemplate} />
          <NoteForm
            note={letter}
            onChange={write}
            hint="Tap to select from above or type your own"
            maxLength={MOST_CHARACTERS}
            maxLines={30}
            testID="cart_love_letter"
            saveTitle="Update"
            onSave={save}
            onPreview={preview}>
            <InputBox
              placeholder="9876543210"
              value={letter.phone}
              textChange={(phone) => write({ phone })}
              keyboardType="numeric"
              maxLength={15}
              inputProps={{ 'aria-label': 'The recipient’s phone number' }}
              {...FLUSH}
            />
          </NoteForm>
        </>
      )}
    </View>
  );
}

/**
 * The badge sits in the top right corner, and the hidden overflow clips it to the rounded border
 * of the box.
 */
const styles = StyleSheet.create({
  box: { gap: 10, margin: getDynamicWidth(16), padding: 14, overflow: 'hidden', borderWidth: 1, borderColor: SOFT_PINK, borderRadius: 10 },
  badge: { position: 'absolute', top: 0, right: 0, paddingVertical: 3, paddingHorizontal: 12, borderBottomLeftRadius: 10, backgroundColor: GREEN },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1 },
});
