import { accepted } from '@/api/answers';
import type { ApiAnswer, ApiResponse } from '@/api/client';
import type { PageSection } from '@/api/home';
import { extractOfferSnackBarConfig, extractSearchHeaderConfig, type OfferSnackBarConfig, type SearchHeaderConfig } from '@/utils/pageContent';

/** A page as the server composed it, with the looks that it gives the bars around it. */
export type ServerPage = {
  sections: PageSection[];
  header: SearchHeaderConfig | null;
  offers: OfferSnackBarConfig | null;
};

/** The page in the server's answer; null when it has none to give. */
export function handleDynamicContentState(answer: ApiResponse<PageSection[]>): ServerPage | null {
  if (answer.success !== true || !Array.isArray(answer.data)) return null;
  const sections = [...answer.data].sort((a, b) => (a?.index ?? 0) - (b?.index ?? 0));
  return { sections, header: extractSearchHeaderConfig(sections), offers: extractOfferSnackBarConfig(sections) };
}

export const NO_PAGE: ServerPage = { sections: [], header: null, offers: null };

/** Rejects when the server refuses. A name that it accepts and has nothing for gives a page without sections. */
export const pageOf = async (request: Promise<ApiAnswer<PageSection[]>>): Promise<ServerPage> =>
  handleDynamicContentState(await accepted(request)) ?? NO_PAGE;

/** Sections that are dealt out at a time. */
export const STEP = 6;

/** How many sections have been dealt out by then. */
export const sectionsByStep = ({ sections }: ServerPage, pageNo: number): number => Math.min(pageNo * STEP, sections.length);

/** How the page lies in its window. */
export type Measures = { offset: number; window: number; content: number };

const AHEAD = 600;
/** The spinner's room below the last section. It fills no window: a shopper who sees it waits for more. */
export const WAITING_ROOM = 190;

/** Whether more is to be drawn. Until the shopper scrolls, a full window is enough; under another screen the page measures nothing. */
export const needsMore = ({ offset, window, content }: Measures): boolean =>
  window > 0 && content > 0 && offset + window >= content - (offset > 0 ? AHEAD : WAITING_ROOM);
