import type { ReactNode } from 'react';
import type { Id } from '@/store/models';

/** Rooms of the listing whose pieces are still to come: each draws nothing until its piece stands here. */
type Slot<Props> = (props: Props) => ReactNode;

type Target = { pageToOpen?: string; pageData?: unknown };

/** A reward as its scratch card shows it. */
export type RewardCard = {
  locked?: boolean;
  reward_type?: string;
  /** Opens the reward's own page; what the reward itself leads to travels inside. */
  navigation?: Target & { pageData?: { navigation?: Target | null } | null };
};

/** Makes a card of a reward that was just granted; null when the shop no longer offers it. */
export const getFinalRewards = async (_granted: unknown): Promise<RewardCard | null> => null;

type ScratchCardProps = {
  visible: boolean;
  data: RewardCard;
  hideModal: () => void;
  onClaim: () => void;
  /** With true when the card is kept for later. */
  onClose: (isKept?: boolean) => void;
};
export const LoyaltyScratchCardModal: Slot<ScratchCardProps> = () => null;
