import type { ReactNode } from 'react';
import { platform } from './device';

export type ModalHostProps = {
  /** False while it fades out. */
  visible: boolean;
  label: string;
  animationType: 'fade' | 'slide' | 'none';
  /** Another modal may be open beneath it. */
  liesOver: boolean;
  onClose: () => void;
  children: ReactNode;
};

/** How long a closed modal is still drawn. Android animates a picture of it. */
export const LEAVING_MS: number = platform === 'android' ? 0 : 250;

/** iOS refuses a modal, for good, that comes while it takes the last one down. */
export const PAUSE_MS: number = platform === 'ios' ? 120 : 0;
