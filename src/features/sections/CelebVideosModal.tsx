import type { CelebritySelection } from './types';

export type CelebVideosModalProps = {
  data: CelebritySelection;
  visible: boolean;
  /** Comes back with the shopper from a product's page, so that the film can go on. */
  refId: string;
  /** Shows all products of the film at once. */
  autoOpenViewAll: boolean;
  onClose: () => void;
  route?: { params?: object };
  /** The route to which a product page returns. */
  navigationPageName?: string;
};

/** The place of a celebrity's film and the products chosen in it. Nothing is drawn there yet. */
export const CelebVideosModal = (_props: CelebVideosModalProps) => null;
