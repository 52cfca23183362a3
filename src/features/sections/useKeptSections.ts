import { useState } from 'react';
import { useRemoteConfig, type RemoteConfig } from '@/config/remoteConfig';
import { useLoyaltyActiveRewards } from '@/features/rewards/useLoyaltyActiveRewards';
import { useAppSelector } from '@/store';
import type { UserProfile } from '@/records';
import { keptSections, type ActiveReward } from './audience';
import { records } from './sectionStyles';
import type { DynamicSection } from './types';

/** What decides anew who sees which section. Another profile alone does not. */
function useOccasion(data: unknown) {
  const cart = useAppSelector((state) => state.cart);
  const loyaltySummary = useAppSelector(({ settings }) => settings.loyaltySummary);
  const mensProducts = useAppSelector((state) => state.mensProducts.products);
  const fastDelivery = useAppSelector(({ pincode }) => pincode.fastDelivery);
  const { activeRewards } = useLoyaltyActiveRewards();
  return { data, cart, loyaltySummary, mensProducts, fastDelivery, activeRewards };
}

type Occasion = ReturnType<typeof useOccasion>;

function judge({ data, cart, activeRewards, ...known }: Occasion, profile: UserProfile | null, config: RemoteConfig): DynamicSection[] {
  const audience = { ...known, profile, cartItems: cart.items, wishlistItems: cart.wishlistItems, activeRewards: records<ActiveReward>(activeRewards) };
  return keptSections(data, config, audience, Date.now());
}

/** An add to the cart judges the page anew and mostly finds what it had: then nothing is redrawn. */
const unlessEqual = (sections: DynamicSection[], former: DynamicSection[]) =>
  sections.length === former.length && sections.every((section, index) => section === former[index]) ? former : sections;

const isSame = (a: Occasion, b: Occasion) => (Object.keys(a) as (keyof Occasion)[]).every((key) => a[key] === b[key]);

/** The sections that this shopper sees now. While the page is null, the former ones stay. */
export function useKeptSections(data: unknown, profile: UserProfile | null): DynamicSection[] {
  const config = useRemoteConfig();
  const occasion = useOccasion(data);
  const [page, setPage] = useState(() => ({ occasion, sections: judge(occasion, profile, config) }));
  if (isSame(occasion, page.occasion)) return page.sections;
  const sections = data === null ? page.sections : unlessEqual(judge(occasion, profile, config), page.sections);
  setPage({ occasion, sections });
  return sections;
}
