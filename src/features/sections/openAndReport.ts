import { GOOGLE_EVENT, sendGenericEvent } from '@/analytics/events';
import { quietly } from '@/analytics/quietly';
import { openTarget } from '@/navigation/openTarget';
import type { PageTarget } from '@/navigation/routes';
import { engagement } from '@/platform/vendors/engagement';
import { optionsOf } from './sectionStyles';
import type { DynamicSection } from './types';

/** The position of a section on its page, for analytics. */
type SectionPlace = { pageName: string; sectionIndex?: number | null; moeTitle?: string; sectionItem?: DynamicSection | null };

/** The name of the event for taps on a section's items. */
const tapEvent = (section?: DynamicSection | null): string => optionsOf(section).eventName || 'DynamicItemClick';

const fields = (data: unknown): object => (typeof data === 'object' && data !== null ? data : {});

/** Reports a tap on an item. MoEngage gets each field of the target's data by itself, the other channels get them as one text. */
export function reportTarget(name: string, { pageToOpen, pageData }: Partial<PageTarget>, place: object, channels: string[] = [GOOGLE_EVENT]): void {
  quietly(() => engagement.track(name, { page_to_open: pageToOpen, ...fields(pageData), ...place }));
  sendGenericEvent(channels, name, { page_to_open: pageToOpen, pageData: JSON.stringify(pageData ?? ''), ...place });
}

/** Opens an item's target and reports the tap. Does nothing for an item without a target. */
export function openAndReport(item: Partial<PageTarget>, itemIndex: number, place: SectionPlace, channels?: string[]): void {
  if (!item.pageToOpen) return;
  openTarget(item);
  reportItem(item, itemIndex, place, channels);
}

export function reportItem(item: Partial<PageTarget>, itemIndex: number, place: SectionPlace, channels?: string[]): void {
  const { pageName, moeTitle = '', sectionIndex, sectionItem } = place;
  const where = { page_name: pageName, section_title: moeTitle, section_index: sectionIndex, item_index: itemIndex };
  reportTarget(tapEvent(sectionItem), item, where, channels);
}
