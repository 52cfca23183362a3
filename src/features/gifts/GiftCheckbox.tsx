import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { AppText, Span } from '@/components/AppText';
import { CheckedBoxIcon, UncheckedBoxIcon } from '@/icons/features/checkBoxes';
import { PINK } from '@/utils/colors';
import { showAlert } from '@/utils/toast';
import { GiftWrapModal } from './GiftWrapModal';
import { Choices, NoteForm, SavedComp } from './noteParts';
import { isWritten, noteOf, noteText, type Note } from './notes';

const TAGS = [GOOGLE_EVENT, MO_ENGAGE_EVENT];

type GiftCheckboxProps = {
  /** The line is wrapped. */
  value: boolean;
  onChange: (isWrapped: boolean) => void;
  /** The owner holds the message and is told of every key. */
  giftMessage: string;
  setGiftMessage: (text: string) => void;
  /** The message is to be stored. */
  updateGiftWrapInCache: () => void;
  index: number;
  /** Ready-made messages by occasion. */
  giftMsgs: Record<string, string[]>;
  msgMaxChar: number;
  giftMsgCTA: string;
};

function GiftMessage({ giftMessage, setGiftMessage, updateGiftWrapInCache, index, giftMsgs, msgMaxChar, giftMsgCTA }: GiftCheckboxProps) {
  const [isSaved, setSaved] = useState(false);
  const [isPreviewed, setPreviewed] = useState(false);
  const [chosen, choose] = useState('');
  const categories = Object.keys(giftMsgs);
  const category = categories.includes(chosen) ? chosen : categories[0];
  const note = noteOf(giftMessage);

  const write = (change: Partial<Note>) => setGiftMessage(noteText({ ...note, ...change }));
  const takeTemplate = (body: string) => {
    sendGenericEvent(TAGS, 'GiftTemplateClick', { message: body });
    write({ body });
  };
  const save = () => {
    if (!isWritten(note.body)) return showAlert('Please enter a gift message');
    updateGiftWrapInCache();
    setSaved(true);
  };
  const ids = (box: string, text: string) => ({ box: `cart_gift_message_${box}_${index}_`, text: `cart_gift_message_${text}_${index}_` });

  return (
    <>
      {isSaved && giftMessage ? (
        <SavedComp content={note} onEdit={() => setSaved(false)} onPreview={() => setPreviewed(true)} />
      ) : (
        <>
          <Choices kind="chips" choices={categories} chosen={category} onChoose={choose} ids={ids('section_button', 'header_text')} />
          <Choices key={category} kind="cards" choices={giftMsgs[category] ?? []} chosen={note.body} onChoose={takeTemplate} ids={ids('button', 'text')} />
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

/** A cart line's gift wrap, and while it is ticked the message that goes with it. */
export function GiftCheckbox(props: GiftCheckboxProps) {
  const { value, onChange, giftMessage, setGiftMessage, updateGiftWrapInCache } = props;
  // A tick taken away by mistake costs no message.
  const [setAside, putAside] = useState('');
  const toggle = () => {
    onChange(!value);
    if (value) putAside(giftMessage);
    else if (setAside) setGiftMessage(setAside);
    updateGiftWrapInCache();
    sendGenericEvent(TAGS, 'GiftCheckbox', { action: value ? 'unchecked' : 'checked' });
  };
  return (
    <View style={styles.box}>
      <Pressable role="checkbox" aria-checked={value} onPress={toggle} hitSlop={8} style={styles.heading}>
        {value ? <CheckedBoxIcon fill={PINK} width={20} height={20} /> : <UncheckedBoxIcon width={20} height={20} />}
        <AppText size={13} style={styles.words}>
          Add a <Span font="demi" color={PINK}>gift wrap</Span> & a message with this item <Span font="demi">(+₹50)</Span>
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
