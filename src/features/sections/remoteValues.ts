import type { RemoteConfig } from '@/config/remoteConfig';
import { records, wholeNumber } from './sectionStyles';
import type { DynamicSection, DynamicSectionItem } from './types';

/** Replaces the texts of an announcement strip. */
function withTexts(section: DynamicSection, config: RemoteConfig): DynamicSection {
  const announcement = (title: string): DynamicSectionItem => ({
    title,
    switch_time: config.changeable_text_switch_time || 3000,
    font_size: config.changeable_text_font_size || 15,
    url: '',
    pageToOpen: '',
    pageData: {},
    width: null,
  });
  return {
    ...section,
    items: config.changeable_texts.split(',').map(announcement),
    background_color: config.changeable_text_background_color || '#FFFFFF',
  };
}

function withBanner(section: DynamicSection, config: RemoteConfig): DynamicSection {
  const url = config.dynamic_banner_image_url;
  const items = records(section.items);
  if (!url || !items[0]?.url) return section;
  const changed = wholeNumber(config.dynamic_banner_item_index);
  return { ...section, items: items.map((item, index) => (index === changed ? { ...item, url } : item)) };
}

/** The changed sections. A page that grows gets the same objects again, so their components aren't rendered again. */
const copies = new WeakMap<RemoteConfig, WeakMap<DynamicSection, DynamicSection>>();

function cachedCopy(section: DynamicSection, config: RemoteConfig, change: typeof withTexts): DynamicSection {
  const known = copies.get(config) ?? new WeakMap<DynamicSection, DynamicSection>();
  copies.set(config, known);
  const copy = known.get(section) ?? change(section, config);
  known.set(section, copy);
  return copy;
}

/** Remote configuration may replace the texts of one page's announcement strip, and one picture. Positions include hidden sections. */
export function withRemoteValues(section: DynamicSection, position: number, config: RemoteConfig): DynamicSection {
  const isOn = (page: string) => !!page && section.page_name === page;
  if (section.type === 'changable_text' && isOn(config.changeable_text_page_name)) return cachedCopy(section, config, withTexts);
  const isChosen = isOn(config.dynamic_banner_page_name) && position === wholeNumber(config.dynamic_banner_section_index);
  return isChosen ? cachedCopy(section, config, withBanner) : section;
}
