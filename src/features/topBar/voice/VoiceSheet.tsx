/*
 * Shows a modal window that listens from the moment it is mounted, displays what was understood
 * and hands the first result to its caller after a pause. The card takes its state from
 * `useVoiceInput` and derives the heading, the picture and the line of text from it at each
 * render. A new list of results restarts the pause, and unmounting cancels it. After a failure the
 * microphone turns into a button that listens again.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { ModalWindow } from '@/components/windows';
import { getMicListeningXml, getMicStartXml, getMicVoiceChaneXml, getMicVolumeMaxXml } from '@/icons/library/searchAndVoice';
import type { SpeechFailure } from '@/platform/speechEvents';
import { GREY, MUTED } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { useVoiceInput } from './useVoiceInput';

export type VoiceSheetProps = { onResult: (text: string) => void; onClose: () => void };

/**
 * Until this has passed, the line under the microphone stays empty and the picture doesn't move.
 * It counts from mounting, so a second try shows "Listening..." at once.
 */
const READY_MS = 1000;
/** Time for reading what was understood. */
const SHOW_RESULT_MS = 2500;
/**
 * Four pictures of 350 ms each make a round of 1.4 seconds.
 */
const FRAME_MS = 350;
const FRAMES = [getMicStartXml, getMicListeningXml, getMicVoiceChaneXml, getMicVolumeMaxXml];

/** For failures that speaking again won't solve. */
const ADVICE: Partial<Record<SpeechFailure, string>> = {
  refused: 'The microphone isn’t allowed. Allow it in your settings, or type your search.',
  missing: 'There is no microphone or no speech service just now. Please type your search.',
};

/**
 * An error goes before results. A refused microphone gets the same heading as unheard speech, and
 * only the advice below the microphone tells them apart.
 */
function headingOf(error: SpeechFailure | undefined, hasResults: boolean): string {
  if (error) return error === 'missing' ? 'Voice search isn’t available' : "Didn't catch that. Try\n speaking again";
  return hasResults ? 'Searching...' : 'What are you looking for?';
}

const Microphone = ({ draw }: { draw: () => string }) => <SvgImage svg={draw()} width={90} height={90} />;

function MovingMicrophone() {
  const [frame, setFrame] = useState(0);
  useEffect(() => {
    // The updater form lets one interval serve for as long as the picture moves. The remainder
    // leads from the last picture to the first: (3 + 1) % 4 is 0.
    const timer = setInterval(() => setFrame((shown) => (shown + 1) % FRAMES.length), FRAME_MS);
    return () => clearInterval(timer);
  }, []);
  return <Microphone draw={FRAMES[frame]} />;
}

function Card({ onResult, onClose }: VoiceSheetProps) {
  const { results, error, isSpeaking, startListening } = useVoiceInput();
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    Keyboard.dismiss();
    const timer = setTimeout(() => setReady(true), READY_MS);
    return () => clearTimeout(timer);
  }, []);

  // An effect event calls the newest callbacks without being a dependency. If they were
  // dependencies, a parent that passes new functions at each render would restart the pause again
  // and again.
  const passOn = useEffectEvent((text: string) => {
    onResult(text);
    onClose();
  });
  // Depends on the identity of the array. A change of `isSpeaking` keeps the same array and leaves
  // the timer alone, while a new list starts it afresh: results at 0 and 1000 ms are passed on
  // once, at 3500 ms.
  useEffect(() => {
    if (results.length === 0) return;
    const timer = setTimeout(() => passOn(results[0]), SHOW_RESULT_MS);
    return () => clearTimeout(timer);
  }, [results]);

  const hasResults = results.length > 0;
  const isListening = isReady && !error && !hasResults;
  const retryWords = error === 'missing' ? 'Tap to try again' : 'Tap to speak';
  const advice = error && ADVICE[error];
  return (
    <View style={styles.card}>
      <AppText role="heading" aria-live="polite" font="demi" size={18} line={24} align="center">
        {headingOf(error, hasResults)}
      </AppText>
      <Pressable role="button" aria-label="Speak again" disabled={!error} onPress={startListening}>
        {isListening && isSpeaking ? <MovingMicrophone /> : <Microphone draw={isListening || hasResults ? getMicVolumeMaxXml : getMicListeningXml} />}
      </Pressable>
      <AppText size={16} line={22} color={GREY} align="center" style={styles.line}>
        {results[0] ?? (error ? retryWords : isReady && 'Listening...')}
      </AppText>
      {!!advice && (
        <AppText role="alert" size={13} line={18} color={MUTED} align="center">
          {advice}
        </AppText>
      )}
    </View>
  );
}

/** Listens, shows what it has understood and passes it to `onResult`. */
export function VoiceSheet(props: VoiceSheetProps) {
  // The close button fills the whole window and has to come before the card. Siblings drawn later
  // lie on top, so the microphone can still be tapped.
  return (
    <ModalWindow visible label="Voice search" onClose={props.onClose} backdropColor="#00000080" style={styles.middle}>
      <Pressable role="button" aria-label="Close" onPress={props.onClose} style={StyleSheet.absoluteFill} />
      <Card {...props} />
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center' },
  card: {
    width: getDynamicWidth(300),
    alignItems: 'center',
    gap: getDynamicWidth(14),
    padding: getDynamicWidth(24),
    borderRadius: 16,
    backgroundColor: 'white',
  },
  line: { minHeight: getDynamicWidth(22) },
});
