import { useEffect, useState } from 'react';
import { basicCallToActionAlert } from '@/components/alerts/dialogs';
import { links } from '@/platform/links';
import { speech } from '@/platform/speech';
import type { SpeechFailure } from '@/platform/speechEvents';

type Heard = { results: string[]; error?: SpeechFailure; isSpeaking?: boolean };

const NOTHING: Heard = { results: [] };

function offerSettings() {
  if (!speech.permissions) return;
  const openSettings = () => void links.openSettings().catch(() => undefined);
  basicCallToActionAlert('Permission Denied', `Please enable ${speech.permissions} in the app settings.`, 'Close', 'Open Settings', undefined, openSettings);
}

/** One try at hearing the shopper. Gives the way to end it, also while the device still asks for permission. */
function listenOnce(tell: (heard: Heard) => void): () => void {
  let heard = NOTHING;
  let isOver = false;
  let stop = () => {};
  const note = (news: Partial<Heard>) => void (isOver || tell((heard = { ...heard, ...news })));

  const begin = (isAllowed: boolean) => {
    if (isOver) return;
    if (!isAllowed) {
      offerSettings();
      return note({ error: 'refused' });
    }
    stop = speech.listen('en-US', {
      onResults(texts) {
        const results = texts.map((text) => text.trim()).filter(Boolean);
        if (results.length > 0) note({ results });
      },
      onVolume: (level) => level > 0 !== !!heard.isSpeaking && note({ isSpeaking: level > 0 }),
      onEnd: (error) => heard.results.length === 0 && note({ error }),
    });
  };
  speech
    .allow()
    .then(begin)
    .catch(() => note({ error: 'unheard' }));

  return () => {
    isOver = true;
    stop();
  };
}

/** Listens for as long as its component is drawn; `startListening` tries afresh. */
export function useVoiceInput() {
  const [tries, setTries] = useState(0);
  const [heard, setHeard] = useState(NOTHING);
  useEffect(() => listenOnce(setHeard), [tries]);
  return {
    ...heard,
    startListening() {
      setHeard(NOTHING);
      setTries(tries + 1);
    },
  };
}
