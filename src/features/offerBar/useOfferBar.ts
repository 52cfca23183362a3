import { useState } from 'react';
import type { PageTarget } from '@/navigation/routes';
import type { OfferSnackBarConfig } from '@/utils/pageContent';
import { responsiveHeight } from '@/utils/sizing';

export type Offer = { url?: string; navigation?: Partial<PageTarget> | null };

/** The height of the bar while it is closed. */
export const HEAD = responsiveHeight(4);

const NONE: Offer[] = [];

/** Whether the bar is shown at this scroll offset. Exactly at `visibleScrollOffset` it stays as it was. */
export function showsOffers(config: OfferSnackBarConfig | null | undefined, offset: number, isShown: boolean): boolean {
  if (!config) return false;
  if (offset === config.visibleScrollOffset) return isShown;
  return offset > config.visibleScrollOffset;
}

/** The offers for `OfferBar`; none while it is hidden. Call `follow` with every scroll offset. A new `config` means that the page was loaded again. */
export function useOfferBar(config: OfferSnackBarConfig | null | undefined) {
  const atFirst = showsOffers(config, 0, true);
  const [bar, setBar] = useState({ config, isShown: atFirst });
  const isShown = bar.config === config ? bar.isShown : atFirst;
  const offers = Array.isArray(config?.offers) ? (config.offers as Offer[]) : NONE;
  return {
    offers: isShown ? offers : NONE,
    /** How much space to leave free at the bottom of the page, even while the bar is hidden. */
    bottomSpace: offers.length > 0 ? HEAD : 0,
    follow(offset: number) {
      if (showsOffers(config, offset, isShown) !== isShown) setBar({ config, isShown: !isShown });
    },
  };
}
