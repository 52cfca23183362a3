/*
 * Works out what an FAQ list shows. A category opened in 'Detail' mode has its articles fetched;
 * other parameters are read as a ready list. Both paths yield the same shape, in which a fault
 * makes the effect show a toast and go back.
 */
import { useEffect } from 'react';
import { SupportDeskApi } from '@/api/supportDesk';
import { useLoaded } from '@/components/async';
import { useGo } from '@/navigation/go';
import type { RouteParamList } from '@/navigation/routes';
import type { FaqEntry } from '@/records';
import { showAlert } from '@/utils/toast';

type Listed = { entries: FaqEntry[]; /** Why nothing can be listed. It is shown as a toast, and the screen closes. */ fault?: string };

/**
 * Drops nulls and entries with neither title nor name, which would make a button without text.
 */
const entriesIn = (list: (FaqEntry | null)[]) => list.filter((entry): entry is FaqEntry => !!(entry?.title || entry?.name));

const handedOver = (data: unknown): Listed =>
  Array.isArray(data) && data.length ? { entries: entriesIn(data) } : { entries: [], fault: 'No Categories found in this section.' };

/**
 * A failed request also resolves, with a fault in place of entries, so one effect handles both
 * outcomes.
 */
const fetchArticles = ({ id }: FaqEntry): Promise<Listed> =>
  SupportDeskApi.getFaqContent(id).then(
    ({ data: { message } }) =>
      Array.isArray(message?.contents) ? { entries: entriesIn(message.contents) } : { entries: [], fault: 'No Articles found in this section.' },
    () => ({ entries: [], fault: 'Unable to fetch articles at this moment. Please try later' }),
  );

/** The entries in the route's parameters, or the articles of the category there; undefined while these load. */
export function useFaqEntries({ data, mode }: NonNullable<RouteParamList['FaqCategory']>): FaqEntry[] | undefined {
  const go = useGo();
  const category = data && mode === 'Detail' && !Array.isArray(data) ? data : undefined;
  const articles = useLoaded(category ? `${category.id}` : null, () => fetchArticles(category ?? {}));
  const given: Listed = data ? handedOver(data) : { entries: [] };
  const listed = category ? articles.data : given;

  const fault = listed?.fault;
  // The fault is a string and compares by value, so the new object built on each render doesn't
  // repeat the toast or go back twice.
  useEffect(() => {
    if (!fault) return;
    showAlert(fault);
    go.back();
  }, [fault, go]);

  return listed?.entries;
}
