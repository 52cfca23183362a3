import type { Id } from '@/records';
import { newestOnly } from '@/utils/newest';

type Listed = { id: Id };

/** The answer for one page; callers may add fields. Without a list it counts as a failure. */
export type PageAnswer<Item> = {
  items?: (Item | null)[] | null;
  /** Only if the server says so. Otherwise the list ends at the first empty page. */
  isLast?: boolean;
};

/**
 * `idle`: nothing was requested yet. `loading` and `failed` are about the first page, `loadingMore` and `failedMore` about
 * a later one. If a new request fails while items of an earlier one are on screen, they stay, and the list is `ready`.
 */
export type PagedListStatus = 'idle' | 'loading' | 'failed' | 'ready' | 'loadingMore' | 'failedMore';

export type PagedListState<Request, Item, Answer> = {
  status: PagedListStatus;
  /** The items of all pages. One that comes twice is kept where it came first. */
  items: Item[];
  /** The request whose items are on screen; null until a first page has loaded. */
  shown: Request | null;
  /** Goes up with each first page that loads, as that replaces the whole list. */
  version: number;
  /** The last successful answer to `shown`. */
  answer: Answer | null;
  isLast: boolean;
  /** Why the last request failed, until another succeeds. */
  error?: unknown;
};

type Options<Request, Item extends Listed, Answer extends PageAnswer<Item>> = {
  /** The request must hold all that a page depends on: later pages may be loaded much later. `before` is the list as it is on screen. */
  fetchPage: (request: Request, page: number, before: PagedListState<Request, Item, Answer>) => Promise<Answer>;
  firstPage?: number;
  /** Called if a request fails while items are on screen. Without items the list is `failed`, which the screen shows itself. */
  onFailure?: (error: unknown) => void;
};

/** How many empty pages in a row are skipped, if none of them is the last. */
const MOST_EMPTY_PAGES = 4;

/** Leaves out repeated items, and those without an id, which can neither be opened nor told apart. */
function eachOnce<Item extends Listed>(items: (Item | null)[]): Item[] {
  const byId = new Map<Id, Item>();
  for (const item of items) if (item?.id && !byId.has(item.id)) byId.set(item.id, item);
  return [...byId.values()];
}

/**
 * A list that grows page by page. A late answer to an older request is ignored. Later pages continue the request whose
 * items are on screen, even if a newer one has failed since.
 */
export class PagedList<Request, Item extends Listed, Answer extends PageAnswer<Item> = PageAnswer<Item>> {
  private state: PagedListState<Request, Item, Answer> = { status: 'idle', items: [], shown: null, version: 0, answer: null, isLast: false };
  /** The newest request, even if it failed or is still loading. */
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

  /** Loads the first page of a new request. */
  load = (request: Request): Promise<void> => {
    this.latest = request;
    return this.ask(request, this.firstPage);
  };

  /**
   * Loads a first page while the list stays as it is, also if that fails. Does nothing while something else loads. The answer counts if
   * nothing else was requested meanwhile and it `isWanted` when it comes.
   */
  loadQuietly = async (request: Request, isWanted: () => boolean): Promise<void> => {
    const { status } = this.state;
    if (status !== 'loading' && status !== 'loadingMore') await this.ask(request, this.firstPage, isWanted);
  };

  /** Loads the first page of the latest request again, even if that failed. */
  refresh = async (): Promise<void> => {
    if (this.latest !== null) await this.ask(this.latest, this.firstPage);
  };

  /** Loads the next page, or after a failure the same one again. Does nothing while one is loading or after the last. */
  loadMore = async (): Promise<void> => {
    const { status, shown, items, isLast } = this.state;
    const isAtRest = status === 'ready' || status === 'failedMore';
    if (isAtRest && shown !== null && items.length > 0 && !isLast) await this.ask(shown, this.nextPage);
  };

  /** Removes all items, and ignores the answers that are still to come. */
  clear = (): void => {
    if (this.latest === null) return;
    this.begin();
    this.latest = null;
    this.change({ status: 'idle', items: [], shown: null, answer: null, isLast: false, error: undefined });
  };

  private async ask(request: Request, from: number, isWanted?: () => boolean): Promise<void> {
    const isNewest = this.begin();
    const isFirst = from === this.firstPage;
    if (!isWanted) this.change({ status: isFirst ? 'loading' : 'loadingMore' });
    try {
      for (let page = from; ; page++) {
        const answer = await this.options.fetchPage(request, page, this.state);
        if (!isNewest() || isWanted?.() === false) return;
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
          error: undefined,
        });
      }
    } catch (error) {
      if (!isNewest()) return;
      if (isWanted) this.change({ error });
      else this.fail(isFirst, error);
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
