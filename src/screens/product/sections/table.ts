import type { ComponentType } from 'react';
import type { PageState } from '../page';
import { Details } from './Details';
import { Banner, Finishes, Promises } from './Extras';
import { NextDay, RecentlyViewed, Recommended, Similar } from './Rails';

type Line = {
  /** Takes no props: it reads what it shows with `usePageState`. */
  Section: ComponentType;
  /** Always, unless this says otherwise. */
  when?: (state: PageState) => boolean;
};

/** What each key of a section order draws; a key without a line draws nothing. */
export const SECTIONS: Record<string, Line> = {
  details: { Section: Details },

  swatch: { Section: Finishes, when: ({ isPersonalised, info }) => !isPersonalised && !!info.swatch },

  promises: { Section: Promises, when: ({ info }) => !!info.new_images },

  banner: { Section: Banner, when: ({ info }) => !!info.banner_config },

  // The backend's names for these two are crossed.
  'google-similar-products': { Section: Similar, when: ({ youMayLike }) => youMayLike.length > 0 },
  'recommended-products': { Section: Recommended },
  'next-day-delivery': { Section: NextDay, when: ({ nextDay }) => !!nextDay.products?.length },
  'recently-viewed': { Section: RecentlyViewed, when: ({ recentlyViewed }) => recentlyViewed.length > 0 },
};
