import { useOpenedCode } from '@/components/async/useOpenedCode';
import type { VoiceSheetProps } from './voice/VoiceSheet';

const loadSheet = () => import('./voice/VoiceSheet');

/** The voice search. It uses the microphone only while it is open. */
export function VoiceModal({ visible = false, ...props }: VoiceSheetProps & { visible?: boolean }) {
  const sheet = useOpenedCode(loadSheet, visible, props.onClose);
  return visible && sheet ? <sheet.VoiceSheet {...props} /> : null;
}
