import { accepted } from '@/api/answers';
import type { ApiAnswer, ApiResponse } from '@/api/client';
import type { PageSection } from '@/api/home';
import { extractOfferSnackBarConfig, extractSearchHeaderConfig, type OfferSnackBarConfig, type SearchHeaderConfig } from '@/utils/pageContent';

/** A page composed by the server, with its settings for the search header and the offer bar. */
export type ServerPage = {
  sections: PageSection[];
  header: SearchHeaderConfig | null;
  offers: OfferSnackBarConfig | null;
};

/** Reads the page from the server's answer; null when there is none. */
export function handleDynamicContentState(answer: ApiResponse<PageSection[]>): ServerPage | null {
  if (answer.success !== true || !Array.isArray(answer.data)) return null;
  const sections = [...answer.data].sort((a, b) => (a?.index ?? 0) - (b?.index ?? 0));
  return { sections, header: extractSearchHeaderConfig(sections), offers: extractOfferSnackBarConfig(sections) };
}

export const NO_PAGE: ServerPage = { sections: [], header: null, offers: null };

/** Loads a page. Rejects when the server refuses. An answer without sections gives an empty page. */
export const pageOf = async (request: Promise<ApiAnswer<PageSection[]>>): Promise<ServerPage> =>
  handleDynamicContentState(await accepted(request)) ?? NO_PAGE;

/** How many sections are added to a page at a time. */
export const BATCH_SIZE = 6;

/** The number of sections in the first `batches` batches. */
export const sectionsInBatches = ({ sections }: ServerPage, batches: number): number => Math.min(batches * BATCH_SIZE, sections.length);

/** How far the page is scrolled, and the heights of the window and the content. */
export type Measures = { offset: number; window: number; content: number };

const LOAD_AHEAD = 600;
/** The height of the spinner below the last section. It doesn't count as content: while it is visible, more sections are needed. */
export const SPINNER_HEIGHT = 190;

/** Whether more sections are needed. Before the first scrolling a full window is enough. Below another screen all heights are 0. */
export const needsMore = ({ offset, window, content }: Measures): boolean =>
  window > 0 && content > 0 && offset + window >= content - (offset > 0 ? LOAD_AHEAD : SPINNER_HEIGHT);
