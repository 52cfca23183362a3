import { startTransition, useLayoutEffect, useState } from 'react';
import type { Id } from '@/records';
import { showAlert } from '@/utils/toast';
import { PagedList, type PageAnswer } from './pagedList';

const tellFailure = () => showAlert('Oops! Something went wrong');

/**
 * A paged list that lives as long as its screen. `fetchPage` is taken once: what changes travels in the request.
 * While it is `failed` the screen draws a `ScreenNotice` with `list.refresh`; under its rows stands a `ListEnd`.
 */
export function usePagedList<Request, Item extends { id: Id }, Answer extends PageAnswer<Item>>(
  fetchPage: (request: Request, page: number) => Promise<Answer>,
  firstPage = 1,
  onFailure: (error: unknown) => void = tellFailure,
) {
  const [list] = useState(() => new PagedList<Request, Item, Answer>({ fetchPage, firstPage, onFailure }));
  const [state, setState] = useState(list.read);
  // A page comes while the shopper scrolls: its screen is drawn between the frames.
  useLayoutEffect(() => list.subscribe(() => startTransition(() => setState(list.read()))), [list]);
  return { ...state, list };
}
