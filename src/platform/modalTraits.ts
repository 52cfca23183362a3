import type { ReactNode } from 'react';
import { platform } from './device';

export type ModalHostProps = {
  /** False while it fades out. */
  visible: boolean;
  label: string;
  animationType: 'fade' | 'slide' | 'none';
  /** Another modal may be open below it. */
  isOnTop: boolean;
  onClose: () => void;
  children: ReactNode;
};

/** How long a closed modal stays rendered to fade out. Android fades out a picture of it instead. */
export const LEAVING_MS: number = platform === 'android' ? 0 : 250;

/** The pause between two modals. iOS never shows one that is opened while it is still removing the last one. */
export const PAUSE_MS: number = platform === 'ios' ? 120 : 0;
