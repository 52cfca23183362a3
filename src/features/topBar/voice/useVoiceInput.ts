/*
 * Turns attempts at speech recognition into React state: the texts heard, the failure, and whether
 * someone is speaking. Each attempt keeps its own state in a closure, and the effect's cleanup
 * stops it. Raising `attempts` reruns the effect, so one attempt is over before the next begins.
 */
import { useEffect, useState } from 'react';
import { basicCallToActionAlert } from '@/components/alerts/dialogs';
import { links } from '@/platform/links';
import { speech } from '@/platform/speech';
import type { SpeechFailure } from '@/platform/speechEvents';

type VoiceInput = { results: string[]; error?: SpeechFailure; isSpeaking?: boolean };

const NOTHING: VoiceInput = { results: [] };

function offerSettings() {
  if (!speech.permissions) return;
  const openSettings = () => void links.openSettings().catch(() => undefined);
  basicCallToActionAlert(
    'Permission Denied',
    `Please enable ${speech.permissions} in the app settings.`,
    'Close',
    'Open Settings',
    undefined,
    openSettings,
  );
}

/** Listens once. Returns the function that stops it, which works even while the device still asks for permission. */
function listenOnce(onChange: (current: VoiceInput) => void): () => void {
  let current = NOTHING;
  let isOver = false;
  let stop = () => {};
  // `current` is updated at once, so the callbacks below compare with the latest values without
  // waiting for a render.
  const update = (change: Partial<VoiceInput>) => void (isOver || onChange((current = { ...current, ...change })));

  const begin = (isAllowed: boolean) => {
    // If the attempt ended during the permission request, `stop` was still the empty function.
    // Listening begun now would have nobody to end it.
    if (isOver) return;
    if (!isAllowed) {
      offerSettings();
      return update({ error: 'refused' });
    }
    stop = speech.listen('en-US', {
      onResults(texts) {
        const results = texts.map((text) => text.trim()).filter(Boolean);
        if (results.length > 0) update({ results });
      },
      // Reports only the change between silence and sound: the levels 3, 5, 0 cause two updates,
      // not three.
      onVolume: (level) => level > 0 !== !!current.isSpeaking && update({ isSpeaking: level > 0 }),
      onEnd: (error) => current.results.length === 0 && update({ error }),
    });
  };
  speech
    .allow()
    .then(begin)
    .catch(() => update({ error: 'unheard' }));

  return () => {
    isOver = true;
    stop();
  };
}

/** Listens while its component is mounted. `startListening` starts again. */
export function useVoiceInput() {
  const [attempts, setAttempts] = useState(0);
  const [current, setCurrent] = useState(NOTHING);
  useEffect(() => listenOnce(setCurrent), [attempts]);
  return {
    ...current,
    startListening() {
      setCurrent(NOTHING);
      setAttempts(attempts + 1);
    },
  };
}
