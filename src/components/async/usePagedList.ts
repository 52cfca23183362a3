import { startTransition, useLayoutEffect, useState } from 'react';
import type { Id } from '@/records';
import { showAlert } from '@/utils/toast';
import { PagedList, type PageAnswer, type PagedListState } from './pagedList';

const showFailure = () => showAlert('Oops! Something went wrong');

/**
 * A `PagedList` that lives as long as its screen. Only the first `fetchPage` is used: whatever changes must be in the
 * request. While the list is `failed`, show a `ScreenNotice` with `list.refresh`; under its rows, show a `ListEnd`.
 */
export function usePagedList<Request, Item extends { id: Id }, Answer extends PageAnswer<Item>>(
  fetchPage: (request: Request, page: number, before: PagedListState<Request, Item, Answer>) => Promise<Answer>,
  firstPage = 1,
  onFailure: (error: unknown) => void = showFailure,
) {
  const [list] = useState(() => new PagedList<Request, Item, Answer>({ fetchPage, firstPage, onFailure }));
  const [state, setState] = useState(list.read);
  // Pages arrive while the shopper scrolls. Rendered as a transition, they don't make the scrolling stutter.
  useLayoutEffect(() => list.subscribe(() => startTransition(() => setState(list.read()))), [list]);
  return { ...state, list };
}
