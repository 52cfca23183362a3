/*
 * Draws the tick row for gift-wrapping one cart line and, while it is ticked, the editor for the
 * message. The parent owns both the tick and the message, which is one string: at each render it
 * is decoded into a note, and each edit encodes the whole note again and hands it up. Typing alone
 * stores nothing; the parent is asked to store at a toggle and at a successful save.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { AppText, Span } from '@/components/AppText';
import { GIFT_WRAP_PRICE } from '@/features/cart/lineValues';
import { CheckedBoxIcon, UncheckedBoxIcon } from '@/icons/features/checkBoxes';
import { PINK } from '@/utils/colors';
import { showAlert } from '@/utils/toast';
import { GiftWrapModal } from './GiftWrapModal';
import { Choices, NoteForm, SavedComp } from './noteParts';
import { isWritten, noteOf, noteText, type Note } from './notes';

const TAGS = [GOOGLE_EVENT, MO_ENGAGE_EVENT];

type GiftCheckboxProps = {
  /** Whether the line is gift-wrapped. */
  value: boolean;
  onChange: (isWrapped: boolean) => void;
  /** The parent component keeps the message: `setGiftMessage` is called at every keystroke. */
  giftMessage: string;
  setGiftMessage: (text: string) => void;
  /** Called when the message has to be stored. */
  updateGiftWrapInCache: () => void;
  index: number;
  /** Ready-made messages, by occasion. */
  giftMsgs: Record<string, string[]>;
  msgMaxChar: number;
  giftMsgCTA: string;
};

function GiftMessage({ giftMessage, setGiftMessage, updateGiftWrapInCache, index, giftMsgs, msgMaxChar, giftMsgCTA }: GiftCheckboxProps) {
  // Starts false at every mount, so a message from an earlier visit opens in the form first, and
  // unticking and ticking the box leads back to the form.
  const [isSaved, setSaved] = useState(false);
  const [isPreviewed, setPreviewed] = useState(false);
  const [chosen, choose] = useState('');
  const categories = Object.keys(giftMsgs);
  // Until a chip is tapped, or if the chosen occasion is no longer offered, the first one counts.
  // Without occasions this is undefined, and the list of cards below falls back to an empty one.
  const category = categories.includes(chosen) ? chosen : categories[0];
  const note = noteOf(giftMessage);

  // Merges the change into the note of this render. Two calls from the same render would both
  // start from the old note, and the second would undo the first.
  const write = (change: Partial<Note>) => setGiftMessage(noteText({ ...note, ...change }));
  // Replaces the body only; the names of receiver and sender stay as typed.
  const takeTemplate = (body: string) => {
    sendGenericEvent(TAGS, 'GiftTemplateClick', { message: body });
    write({ body });
  };
  // A body that fails the check leaves the form open and stores nothing.
  const save = () => {
    if (!isWritten(note.body)) return showAlert('Please enter a gift message');
    updateGiftWrapInCache();
    setSaved(true);
  };
  const ids = (box: string, text: string) => ({ box: `cart_gift_message_${box}_${index}_`, text: `cart_gift_message_${text}_${index}_` });

  // An emptied message brings the form back even after a save. The key on the cards makes React
  // mount a new list for each occasion, so no state of the former list carries over.
  return (
    <>
      {isSaved && giftMessage ? (
        <SavedComp content={note} onEdit={() => setSaved(false)} onPreview={() => setPreviewed(true)} />
      ) : (
        <>
          <Choices kind="chips" choices={categories} chosen={category} onChoose={choose} ids={ids('section_button', 'header_text')} />
          <Choices
            key={category}
            kind="cards"
            choices={giftMsgs[category] ?? []}
            chosen={note.body}
            onChoose={takeTemplate}
            ids={ids('button', 'text')}
          />
          <NoteForm
            note={note}
            onChange={write}
            hint={`Please click '${giftMsgCTA}' button after you type your gift note`}
            maxLength={msgMaxChar}
            maxLines={10}
            isPrinted
            testID={`cart_gift_message_${index}`}
            saveTitle={giftMsgCTA}
            onSave={save}
            onPreview={() => setPreviewed(true)}
          />
        </>
      )}
      <GiftWrapModal isVisible={isPreviewed} receiver={note.to} content={note.body} sender={note.from} onClose={() => setPreviewed(false)} />
    </>
  );
}

/** The checkbox for a cart line's gift wrap. While it is ticked, the gift message can be written below it. */
export function GiftCheckbox(props: GiftCheckboxProps) {
  const { value, onChange, giftMessage, setGiftMessage, updateGiftWrapInCache } = props;
  // The message comes back if the box was unticked by mistake.
  const [removedMessage, setRemovedMessage] = useState('');
  // Here value is still the state before the tap. Unticking copies the message, and the next tick
  // hands a non-empty copy back to the parent. The copy lives in this component because
  // GiftMessage is unmounted while the box is unticked. Storing is requested after the parent has
  // been told of both changes.
  const toggle = () => {
    onChange(!value);
    if (value) setRemovedMessage(giftMessage);
    else if (removedMessage) setGiftMessage(removedMessage);
    updateGiftWrapInCache();
    sendGenericEvent(TAGS, 'GiftCheckbox', { action: value ? 'unchecked' : 'checked' });
  };
  return (
    <View style={styles.box}>
      <Pressable role="checkbox" aria-checked={value} onPress={toggle} hitSlop={8} style={styles.heading}>
        {value ? <CheckedBoxIcon fill={PINK} width={20} height={20} /> : <UncheckedBoxIcon width={20} height={20} />}
        <AppText size={13} style={styles.words}>
          Add a{' '}
          <Span font="demi" color={PINK}>
            gift wrap
          </Span>{' '}
          & a message with this item <Span font="demi">(+₹{GIFT_WRAP_PRICE})</Span>
        </AppText>
      </Pressable>
      {value && <GiftMessage {...props} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 10 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 4 },
  words: { flex: 1 },
});
