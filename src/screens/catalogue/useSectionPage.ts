import { useState } from 'react';
import { dataOf } from '@/api/answers';
import { fetchPage } from '@/api/home';
import { useLoaded } from '@/components/async';
import { useScreenFocus } from '@/components/useScreenFocus';
import { stillApplied, useProductFeeds } from '@/features/sections';
import type { Choice } from './listingChoice';

const NONE: never[] = [];

/**
 * The server's sections among a listing's products. Their row is unmounted when it is scrolled far away, so the listing
 * keeps their state: the sections, the products of their rails, and the chips ticked since the listing was loaded.
 */
export function useSectionPage(pageName: string | null, { filter, stripTitles }: Choice, version: number) {
  const page = useLoaded(pageName, () => dataOf(fetchPage(pageName ?? '')));
  const sections = Array.isArray(page.data) ? page.data : NONE;
  const feeds = useProductFeeds(sections.length > 0, useScreenFocus());
  const [ticks, setTicks] = useState({ version, titles: NONE as string[] });
  return {
    isThere: sections.length > 0,
    retryIfFailed() {
      if (page.status === 'failed') page.retry();
    },
    content: {
      data: sections,
      feeds,
      initialNewFilterState: stillApplied(sections, stripTitles, filter),
      stripTicks: { titles: ticks.version === version ? ticks.titles : NONE, change: (titles: string[]) => setTicks({ version, titles }) },
    },
  };
}
