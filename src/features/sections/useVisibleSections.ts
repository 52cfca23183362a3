import { useState } from 'react';
import { useRemoteConfig, type RemoteConfig } from '@/config/remoteConfig';
import { useLoyaltyActiveRewards } from '@/features/rewards/useLoyaltyActiveRewards';
import type { UserProfile } from '@/records';
import { useAppSelector } from '@/store';
import { visibleSections, type ActiveReward } from './audience';
import { records } from './sectionStyles';
import type { DynamicSection } from './types';

/** When one of these changes, the visible sections are determined again. A change of the profile alone doesn't do that. */
function useInputs(data: unknown) {
  const cart = useAppSelector((state) => state.cart);
  const loyaltySummary = useAppSelector(({ settings }) => settings.loyaltySummary);
  const mensProducts = useAppSelector((state) => state.mensProducts.products);
  const fastDelivery = useAppSelector(({ pincode }) => pincode.fastDelivery);
  const { activeRewards } = useLoyaltyActiveRewards();
  return { data, cart, loyaltySummary, mensProducts, fastDelivery, activeRewards };
}

type Inputs = ReturnType<typeof useInputs>;

function sectionsFor({ data, cart, activeRewards, ...known }: Inputs, profile: UserProfile | null, config: RemoteConfig): DynamicSection[] {
  const audience = {
    ...known,
    profile,
    cartItems: cart.items,
    wishlistItems: cart.wishlistItems,
    activeRewards: records<ActiveReward>(activeRewards),
  };
  return visibleSections(data, config, audience, Date.now());
}

/** Keeps the earlier list if the sections are the same, so that nothing is rendered again. Most changes of the cart don't affect the page. */
const unlessEqual = (sections: DynamicSection[], earlier: DynamicSection[]) =>
  sections.length === earlier.length && sections.every((section, index) => section === earlier[index]) ? earlier : sections;

const isSame = (a: Inputs, b: Inputs) => (Object.keys(a) as (keyof Inputs)[]).every((key) => a[key] === b[key]);

/** The sections that this shopper sees now. While `data` is null, the earlier ones stay. */
export function useVisibleSections(data: unknown, profile: UserProfile | null): DynamicSection[] {
  const config = useRemoteConfig();
  const inputs = useInputs(data);
  const [page, setPage] = useState(() => ({ inputs, sections: sectionsFor(inputs, profile, config) }));
  if (isSame(inputs, page.inputs)) return page.sections;
  const sections = data === null ? page.sections : unlessEqual(sectionsFor(inputs, profile, config), page.sections);
  setPage({ inputs, sections });
  return sections;
}
