export type SpeechFailure = 'refused' | 'missing' | 'unheard';

export type SpeechListener = {
  /** What was said, the likeliest first. */
  onResults: (texts: string[]) => void;
  /** Above 0 while somebody speaks. */
  onVolume: (level: number) => void;
  /** The recogniser has stopped, whether or not it understood something. */
  onEnd: (failure: SpeechFailure) => void;
};

/** Browsers and phones use the same names for errors. */
export function failureOf(error: string): SpeechFailure {
  if (error === 'not-allowed') return 'refused';
  return ['service-not-allowed', 'audio-capture', 'language-not-supported', 'network'].includes(error) ? 'missing' : 'unheard';
}
