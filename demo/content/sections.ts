/*
 * Provides the building blocks for pages made of sections. The `to…` functions make targets, which
 * pair a screen's name with the data it opens with. `section` gives a draft the common heading
 * style and padding, and `page` then numbers the finished drafts by their place in the list.
 * Moving a draft therefore changes its id, unless it brings its own.
 */
import { findByHandle } from '../catalogue';
import { collection } from '../catalogue/collections';

export type Target = { pageToOpen: string; pageData: object | null };
export type Item = { id: string; url?: string; width?: number; itemTitle?: string } & Partial<Target> & Record<string, unknown>;

/** A section of a page, without the fields that depend on its position there. */
export type Draft = { type: string; title?: string; items?: object[]; additional_data?: Record<string, unknown> } & Record<string, unknown>;

/**
 * `more` is spread last, so it can add fields and also replace the collection's `id` or
 * `displayTitle`.
 */
export const toCollection = (handle: string, more: object = {}): Target => {
  const { id, name } = collection(handle);
  return { pageToOpen: 'CollectionProductPage', pageData: { id, displayTitle: name, ...more } };
};

export const toPage = (pageName: string, displayTitle: string): Target => ({
  pageToOpen: 'DynamicSectionPage',
  pageData: { pageName, displayTitle, show_search: 'no' },
});

/**
 * Throws for an unknown handle, so a wrong link shows up when the page is built and not when it is
 * tapped.
 */
export function toProduct(handle: string): Target {
  const product = findByHandle(handle);
  if (!product) throw new Error(`No piece "${handle}"`);
  return { pageToOpen: product.jewelleryType === 'personalised' ? 'PersonalizedPage' : 'ProductPage', pageData: { id: product.id } };
}

export const toRoute = (pageToOpen: string, pageData: object | null = null): Target => ({ pageToOpen, pageData });

/** The style of all headings. */
const HEADING = {
  titleColor: '#25282B',
  fontFamily: 'demi',
  fontSize: 20,
  titleAlign: 'left',
  subTitleColor: '#6D6D72',
  subTitleFontSize: 13,
};
const PADDING = { paddingTop: 18, paddingBottom: 10, paddingLeft: 14, paddingRight: 14 };

/**
 * The caller's `additional_data` is merged key by key over the defaults: passing `noPadding` turns
 * the 18, 10 and 14 into 0 but keeps the heading style. `type` comes after `fields`, so the
 * argument wins.
 */
export const section = (type: string, fields: Partial<Draft> = {}): Draft => ({
  ...fields,
  type,
  additional_data: { ...HEADING, ...PADDING, ...fields.additional_data },
});

/** For sections that reach from edge to edge. */
export const noPadding = { paddingTop: 0, paddingBottom: 0, paddingLeft: 0, paddingRight: 0 };

/** Adds ids, positions and common fields to a page's sections. */
export const page = (page_name: string, drafts: Draft[]) =>
  drafts.map(({ title = '', items = [], ...draft }, index) => ({
    id: `${page_name}-${index + 1}`,
    page_name,
    index: index + 1,
    title,
    moeTitle: title || `${draft.type} ${index + 1}`,
    background_color: '#FFFFFF',
    border_radius: 0,
    numRows: 1,
    items,
    collection_id: null,
    ostra_only: false,
    ...draft,
  }));
