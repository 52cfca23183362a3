/*
 * Reports what shoppers do on a product rail: choosing a quick filter, or tapping "see all". A
 * filter goes out as one event through the shared sender, while "see all" makes two differently
 * named events, each passed to the engagement SDK directly and to Google through the sender.
 */
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { quietly } from '@/analytics/quietly';
import { engagement } from '@/platform/vendors/engagement';
import type { Id } from '@/records';
import type { QuickFilterOption } from './types';

type RailPlace = {
  title?: string;
  page?: string;
  sectionIndex?: number | null;
  collectionData?: { id?: Id | null; name?: string } | null;
};

export function reportFilter(filter: QuickFilterOption | undefined, { title, collectionData }: RailPlace): void {
  sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'DynamicSectionQuickFilter', {
    filter: filter?.title ?? 'All',
    collection_id: collectionData?.id,
    sectionName: title || 'NO TITLE',
  });
}

function report(name: string, values: Record<string, unknown>): void {
  quietly(() => engagement.track(name, values));
  sendGenericEvent([GOOGLE_EVENT], name, values);
}

/**
 * An empty title becomes "New Arrivals" in the first event but is sent unchanged in the second.
 */
export function reportSeeAll({ title, page, sectionIndex = null, collectionData }: RailPlace): void {
  const { id, name } = collectionData ?? {};
  report('CollectionClick', { name, id, click_type: title || 'New Arrivals', page_name: page });
  report('pageProductsSeeAllClick', { pageName: page, sectionIndex, sectionName: title, collectionId: id, displayTitle: name });
}
