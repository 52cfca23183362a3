/*
 * Provides the building blocks for writing a note and for showing a saved one. NoteForm and
 * Choices hold no state: the parent passes in the current values and receives each edit or choice
 * through a callback. SavedComp shows the finished note read-only, and both it and the form end in
 * the same row of actions. What differs between a gift message and a letter, such as the phone
 * number, comes in as optional props or children.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { InputBox, MultiLine } from '@/components/inputs';
import { GREY, LINE, MUTED, PALE_PINK, PAPER, PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { texts } from '@/utils/texts';
import { isWritten, type Note } from './notes';

// Components that the gift message and the digital letter have in common.

type ChoicesProps = {
  /**
   * Also the name of an entry in the styles below, so a new kind needs a style with the same name.
   */
  kind: 'chips' | 'cards';
  choices: string[];
  /**
   * Compared by text. If it is missing or equals none of the choices, no choice is checked; equal
   * choices are checked together.
   */
  chosen?: string;
  onChoose: (choice: string) => void;
  /** What the test ids start with. The position is added. */
  ids?: { box: string; text: string };
};

/**
 * Renders nothing for an empty list, so no empty row takes up space. The keys are positions
 * because texts may repeat. Taps are handled while the keyboard is open, so a choice needs one tap
 * and not a first one to close the keyboard.
 */
export function Choices({ kind, choices, chosen, onChoose, ids }: ChoicesProps) {
  if (!choices.length) return null;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.choices}>
      {choices.map((choice, at) => (
        <Pressable
          key={at}
          role="radio"
          aria-checked={choice === chosen}
          testID={ids && `${ids.box}${at}`}
          onPress={() => onChoose(choice)}
          style={[styles.choice, styles[kind], choice === chosen && styles.chosen]}>
          <AppText size={13} line={18} color={GREY} numberOfLines={6} testID={ids && `${ids.text}${at}`}>
            {choice}
          </AppText>
        </Pressable>
      ))}
    </ScrollView>
  );
}

/**
 * Without onPreview the link is left out altogether, not disabled.
 */
type ActionsProps = { title: string; onPress: () => void; onPreview?: () => void };

const Actions = ({ title, onPress, onPreview }: ActionsProps) => (
  <View style={styles.actions}>
    <Pressable role="button" onPress={onPress} style={styles.button}>
      <AppText font="demi" color={PINK}>
        {title}
      </AppText>
    </Pressable>
    {onPreview && (
      <Pressable role="button" onPress={onPreview} hitSlop={12}>
        <AppText font="demi" color={PINK} style={styles.link}>
          Preview
        </AppText>
      </Pressable>
    )}
  </View>
);

type NoteFormProps = {
  note: Note;
  /**
   * Receives only the part that was edited, for example { to: 'Mira' }. The parent has to merge it
   * into the note, or the other parts are lost.
   */
  onChange: (change: Partial<Note>) => void;
  hint: string;
  /**
   * Applies to the message and to each of the two names separately, not to their sum.
   */
  maxLength: number;
  maxLines: number;
  /** The note will be printed, so emojis are removed. */
  isPrinted?: boolean;
  testID?: string;
  saveTitle: string;
  onSave: () => void;
  onPreview: () => void;
  /** More fields, shown below the note's own. */
  children?: ReactNode;
};

/**
 * The counter uses the string's length, in which an emoji counts as two or more characters.
 * Preview depends on the body alone: three spaces don't offer it, a line break does, and missing
 * names don't matter. Saving is possible at any time, so checks belong in onSave.
 */
export function NoteForm({ note, onChange, hint, maxLength, maxLines, isPrinted, testID, saveTitle, onSave, onPreview, children }: NoteFormProps) {
  // A function that returns elements, and not a component. A component created here would be a new
  // type on each render, so React would mount the input again and it would lose the focus after
  // each letter.
  const name = (part: 'to' | 'from', title: string, sample: string) => (
    <View style={styles.half}>
      <InputBox
        title={title}
        placeholder={`eg: ${sample}`}
        value={note[part]}
        maxLength={maxLength}
        textChange={(text) => onChange({ [part]: text })}
        {...FLUSH}
      />
    </View>
  );
  return (
    <>
      <AppText size={12} color={MUTED}>
        {hint}
      </AppText>
      <MultiLine
        addValueFromProps
        value={note.body}
        onChangeText={(body) => onChange({ body })}
        placeholder={texts.cartpage_type_your_message}
        removeEmojis={isPrinted}
        maxLength={maxLength}
        maxLines={maxLines}
        testID={testID}
      />
      <AppText size={11} color={MUTED} align="right">{`${note.body.length}/${maxLength} characters`}</AppText>
      <View style={styles.pair}>
        {name('to', 'To', 'Meera')}
        {name('from', 'From', 'Kabir')}
      </View>
      {children}
      <Actions title={saveTitle} onPress={onSave} onPreview={isWritten(note.body) ? onPreview : undefined} />
    </>
  );
}

/** Removes a field's own margins, for use in a box that has some. */
export const FLUSH = { width: '100%', padding: 0, margin: 0, marginTop: 0 } as const;

/**
 * An empty text is shown as a hyphen, so the row keeps its height. Without a number of lines the
 * whole text is shown.
 */
const Part = ({ title, text, lines }: { title: string; text: string; lines?: number }) => (
  <View style={styles.part}>
    <AppText size={12} color={MUTED}>
      {title}
    </AppText>
    <AppText line={20} numberOfLines={lines}>
      {text || '-'}
    </AppText>
  </View>
);

/**
 * The phone number decides about its row by being present: a gift message has none and gets no
 * row, while a letter with an empty number gets a row with a hyphen.
 */
type SavedCompProps = { content: Note & { phone?: string }; onEdit: () => void; onPreview: () => void };

/**
 * The names are cut off after two lines because they share a row; the message is shown in full.
 */
export function SavedComp({ content: { to, body, from, phone }, onEdit, onPreview }: SavedCompProps) {
  return (
    <>
      <View style={styles.saved}>
        <Part title="Gift Message" text={body} />
        <View style={styles.pair}>
          <View style={styles.half}>
            <Part title="To" text={to} lines={2} />
          </View>
          <View style={styles.half}>
            <Part title="From" text={from} lines={2} />
          </View>
        </View>
        {phone !== undefined && <Part title="Phone" text={phone} />}
      </View>
      <Actions title="Edit Message" onPress={onEdit} onPreview={onPreview} />
    </>
  );
}

/**
 * Choices looks up chips and cards by its kind and puts the chosen style last, so that its colours
 * replace those of choice.
 */
const styles = StyleSheet.create({
  choices: { gap: 8 },
  choice: { borderWidth: 1, borderColor: LINE, backgroundColor: 'white' },
  chips: { paddingVertical: 6, paddingHorizontal: 14, borderRadius: 100 },
  cards: { width: getDynamicWidth(190), padding: 10, borderRadius: 8 },
  chosen: { borderColor: PINK, backgroundColor: PALE_PINK },
  pair: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 20, marginTop: 4 },
  button: { paddingVertical: 10, paddingHorizontal: 24, borderWidth: 1, borderColor: PINK, borderRadius: 6, backgroundColor: 'white' },
  link: { textDecorationLine: 'underline' },
  saved: { gap: 12, padding: 12, borderRadius: 8, backgroundColor: PAPER },
  part: { gap: 2 },
});
