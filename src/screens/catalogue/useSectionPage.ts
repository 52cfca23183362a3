import { useEffect, useState } from 'react';
import { fetchPage, type PageSection } from '@/api/home';

/** The page that the server wants among a listing's products. Held by the listing, so that scrolling never asks for it again. */
export function useSectionPage(pageName: string | null): PageSection[] | null {
  const [sections, setSections] = useState<PageSection[] | null>(null);
  useEffect(() => {
    if (!pageName) return;
    fetchPage(encodeURIComponent(pageName)).then(
      ({ data: answer }) => answer.success === true && Array.isArray(answer.data) && setSections(answer.data),
      () => undefined,
    );
  }, [pageName]);
  return sections;
}
