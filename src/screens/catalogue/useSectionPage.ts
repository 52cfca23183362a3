import { dataOf } from '@/api/answers';
import { fetchPage, type PageSection } from '@/api/home';
import { useLoaded } from '@/components/loading';

/** The page that the server wants among a listing's products. Held by the listing, so that scrolling never asks for it again. */
export function useSectionPage(pageName: string | null): PageSection[] | null {
  const { data } = useLoaded(pageName || null, () => dataOf(fetchPage(pageName ?? '')));
  return Array.isArray(data) ? data : null;
}
