import type { Id } from '@/records';
import { newestOnly } from '@/utils/newest';

type Listed = { id: Id };

/** What came for one page; further fields are the caller's own. An answer without a list counts as a failure. */
export type PageAnswer<Item> = {
  items?: (Item | null)[] | null;
  /** Where the server tells. Otherwise the first empty page ends the list. */
  isLast?: boolean;
};

/**
 * `idle`: nothing was asked for yet. `loading`, `failed`: the first page; `loadingMore`, `failedMore`: a further one.
 * A first page that fails while an earlier request is on screen leaves that one `ready`.
 */
export type PagedListStatus = 'idle' | 'loading' | 'failed' | 'ready' | 'loadingMore' | 'failedMore';

export type PagedListState<Request, Item, Answer> = {
  status: PagedListStatus;
  /** Of all pages, each id once, in its first place. */
  items: Item[];
  /** Whose products are on screen; null until a first page came. */
  shown: Request | null;
  /** Counts the first pages that came: each begins the list anew. */
  version: number;
  /** The last answer with a list that belongs to `shown`. */
  answer: Answer | null;
  isLast: boolean;
  /** Why it is `failed` or `failedMore`. */
  error?: unknown;
};

type Options<Request, Item extends Listed, Answer extends PageAnswer<Item>> = {
  /** All that a page needs travels in the request: it may be asked for much later. */
  fetchPage: (request: Request, page: number) => Promise<Answer>;
  firstPage?: number;
  /** Told while an earlier answer stays on screen. Without one the list is `failed`, which its screen says itself. */
  onFailure?: (error: unknown) => void;
};

/** Empty pages that are not the last are passed over, so many in one go. */
const MOST_EMPTY_PAGES = 4;

/** An entry without an id could neither be opened nor told apart. */
function eachOnce<Item extends Listed>(items: (Item | null)[]): Item[] {
  const byId = new Map<Id, Item>();
  for (const item of items) if (item?.id && !byId.has(item.id)) byId.set(item.id, item);
  return [...byId.values()];
}

/**
 * A list that grows page by page. The newest request wins: a late answer to an older one changes nothing, and further
 * pages follow the request whose products are on screen, even when a newer one has failed since.
 */
export class PagedList<Request, Item extends Listed, Answer extends PageAnswer<Item> = PageAnswer<Item>> {
  private state: PagedListState<Request, Item, Answer> = { status: 'idle', items: [], shown: null, version: 0, answer: null, isLast: false };
  /** The newest request, answered or not. */
  latest: Request | null = null;
  private nextPage: number;
  private readonly begin = newestOnly();
  private readonly firstPage: number;
  private readonly listeners = new Set<() => void>();

  constructor(private readonly options: Options<Request, Item, Answer>) {
    this.firstPage = options.firstPage ?? 1;
    this.nextPage = this.firstPage;
  }

  read = () => this.state;

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  /** Asks for the first page of a new request. */
  load = (request: Request): Promise<void> => {
    this.latest = request;
    return this.ask(request, this.firstPage);
  };

  /** Asks again for the first page of the latest request, answered or not. */
  refresh = async (): Promise<void> => {
    if (this.latest !== null) await this.ask(this.latest, this.firstPage);
  };

  /** Asks for the next page, one at a time, while there may be one; after a failure for the same one again. */
  loadMore = async (): Promise<void> => {
    const { status, shown, items, isLast } = this.state;
    const isAtRest = status === 'ready' || status === 'failedMore';
    if (isAtRest && shown !== null && items.length > 0 && !isLast) await this.ask(shown, this.nextPage);
  };

  /** Forgets the products and every answer still on its way. */
  clear = (): void => {
    if (this.latest === null) return;
    this.begin();
    this.latest = null;
    this.change({ status: 'idle', items: [], shown: null, answer: null, isLast: false });
  };

  private async ask(request: Request, from: number): Promise<void> {
    const isNewest = this.begin();
    const isFirst = from === this.firstPage;
    this.change({ status: isFirst ? 'loading' : 'loadingMore' });
    try {
      for (let page = from; ; page++) {
        const answer = await this.options.fetchPage(request, page);
        if (!isNewest()) return;
        const { items } = answer;
        if (!Array.isArray(items)) throw new Error('The page holds no list');
        const isLast = answer.isLast ?? items.length === 0;
        if (items.length === 0 && !isLast && page - from < MOST_EMPTY_PAGES) continue;
        this.nextPage = page + 1;
        return this.change({
          status: 'ready',
          items: eachOnce(isFirst ? items : [...this.state.items, ...items]),
          shown: request,
          version: this.state.version + (isFirst ? 1 : 0),
          answer,
          isLast,
        });
      }
    } catch (error) {
      if (isNewest()) this.fail(isFirst, error);
    }
  }

  private fail(isFirst: boolean, error: unknown): void {
    const isShowing = this.state.shown !== null;
    this.change({ status: !isFirst ? 'failedMore' : isShowing ? 'ready' : 'failed', error });
    if (isShowing) this.options.onFailure?.(error);
  }

  private change(part: Partial<PagedListState<Request, Item, Answer>>): void {
    this.state = { ...this.state, ...part };
    for (const listener of this.listeners) listener();
  }
}
