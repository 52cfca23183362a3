import type { CardNavigation } from '@/screens/products';
import type { CelebritySelection } from './types';

export type CelebVideosModalProps = {
  data: CelebritySelection;
  visible: boolean;
  onClose: () => void;
  navigation?: CardNavigation;
  route?: { params?: object };
  /** The route to which a product page returns. */
  navigationPageName?: string;
};

/** The place of a celebrity's film and the products chosen in it. Nothing is drawn there yet. */
export const CelebVideosModal = (_props: CelebVideosModalProps) => null;
