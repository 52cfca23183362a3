/*
 * Maps a section and the page's `host` to component props, with defaults for gaps in the server's
 * data. `tiles` and `banners` build on `common`, while `rail` is separate because product rails
 * use other prop names and need stock and cart settings.
 */
import type { ComponentType } from 'react';
import type { BestSellerBlockSecondProps } from './BestSellerBlockSecond';
import type { SectionHost } from './host';
import { optionsOf, records } from './sectionStyles';
import type { DynamicSection } from './types';

// These functions turn a section from the server into the props of its component.

export type KindProps = {
  section: DynamicSection;
  /** The position among the sections that this shopper sees. */
  sectionIndex: number;
  host: SectionHost;
};
export type Kind = ComponentType<KindProps>;

/**
 * `||` replaces empty strings as well as missing values. A radius of '8' becomes 8, and 'abc'
 * gives NaN and so 0.
 */
const common = ({ section, sectionIndex, host }: KindProps) => ({
  sectionItem: section,
  sectionIndex,
  pageName: host.pageName,
  title: section.title || '',
  moeTitle: section.moeTitle || section.title || '',
  titleColor: optionsOf(section).titleColor,
  backgroundColor: section.background_color || 'white',
  borderRadius: Number(section.border_radius) || 0,
});

export const tiles = (props: KindProps) => ({
  ...common(props),
  data: records(props.section.items),
  numRows: Number(props.section.numRows) || 1,
  navigationPageName: props.host.navigationPageName,
});
/**
 * Derived, so that a field added to `tiles` also reaches this type.
 */
export type TileInputs = ReturnType<typeof tiles>;

export const banners = (props: KindProps) => ({ ...common(props), images: records(props.section.items) });

/**
 * Unlike in `common`, `title` has no default and may be undefined.
 */
export const rail = ({ section, sectionIndex, host }: KindProps): BestSellerBlockSecondProps => ({
  sectionItem: section,
  sectionIndex,
  page: host.pageName,
  title: section.title,
  backgroundColor: section.background_color || 'white',
  hideOos: host.removeOos,
  isZennoMember: host.isZennoMember,
  updateCart: host.updateCart,
  route: host.route,
});
