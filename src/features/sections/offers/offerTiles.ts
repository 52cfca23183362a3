import type { PageTarget } from '@/navigation/routes';
import type { Id } from '@/records';
import { isAmong } from '@/utils/ids';
import { records } from '../sectionStyles';
import type { DynamicSectionItem } from '../types';

/** What an offer's tile shows during one period. */
export type OfferTileState = Partial<PageTarget> & {
  id: Id;
  startDate?: string | number;
  endDate?: string | number;
  image?: string;
  unlockImage?: string;
  coinsRequired?: number;
  /** With fewer coins than these the shopper doesn't see the tile. */
  minUnlockCoins?: number;
  unlockTimeframe?: unknown;
};

export type Offer = { item: DynamicSectionItem; activeState: OfferTileState };

const time = (date?: string | number) => new Date(date ?? NaN).getTime();

/** The first state whose period includes `now`. Both its ends belong to the period. */
export function getActiveState({ extra_data }: DynamicSectionItem, now: number): OfferTileState | undefined {
  const states = records<OfferTileState>((extra_data as { states?: unknown } | null | undefined)?.states);
  return states.find(({ startDate, endDate }) => time(startDate) <= now && now <= time(endDate));
}

/** Undefined for a tile that this shopper doesn't see now. An unknown balance hides no tile. */
export function offerOf(item: DynamicSectionItem, balance: unknown, now = Date.now()): Offer | undefined {
  const activeState = getActiveState(item, now);
  const least = Number(activeState?.minUnlockCoins);
  return activeState && !(least > 0 && Number(balance ?? least) < least) ? { item, activeState } : undefined;
}

export const isUnlocked = ({ id }: OfferTileState, unlockIds: readonly Id[]): boolean => isAmong(id, unlockIds);

export const isLocked = (state: OfferTileState, unlockIds: readonly Id[]): boolean =>
  !!state.coinsRequired && !!state.unlockImage && !!state.unlockTimeframe && !isUnlocked(state, unlockIds);

export const getImageForState = (state: OfferTileState, unlockIds: readonly Id[]) =>
  (isUnlocked(state, unlockIds) && state.unlockImage) || state.image;
