import type { Id } from '@/store/models';

type Listed = { id: Id };

/** What came for one page. Without a list nothing changes; further fields are the caller's own. */
export type PageAnswer<Item> = { items?: (Item | null)[] | null };

/** `idle`: nothing was asked for yet; `loading`: a first page is on its way; `loadingMore`: a further one. */
export type PagedListStatus = 'idle' | 'loading' | 'loadingMore' | 'ready';

export type PagedListState<Request, Item, Answer> = {
  status: PagedListStatus;
  /** Of all pages, each id once, in its first place. */
  items: Item[];
  /** Whose products are on screen; null until a first page came. */
  shown: Request | null;
  /** Counts the first pages that came: each begins the list anew. */
  edition: number;
  /** The last answer with a list that belongs to `shown`. */
  answer: Answer | null;
  isLast: boolean;
};

type Options<Request, Item extends Listed, Answer extends PageAnswer<Item>> = {
  /** All that a page needs travels in the request: it may be asked for much later. */
  fetchPage: (request: Request, page: number) => Promise<Answer>;
  firstPage?: number;
  /** Told whether an earlier answer is still on screen. */
  onFailure?: (error: unknown, isShowing: boolean) => void;
};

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
  private state: PagedListState<Request, Item, Answer> = { status: 'idle', items: [], shown: null, edition: 0, answer: null, isLast: false };
  /** The newest request, answered or not. */
  latest: Request | null = null;
  private nextPage: number;
  private asked = 0;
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

  /** Asks for the next page, one at a time, while there may be one. */
  loadMore = async (): Promise<void> => {
    const { status, shown, items, isLast } = this.state;
    if (status === 'ready' && shown !== null && items.length > 0 && !isLast) await this.ask(shown, this.nextPage);
  };

  /** Forgets the products and every answer still on its way. */
  clear = (): void => {
    this.asked += 1;
    this.latest = null;
    this.change({ status: 'idle', items: [], shown: null, answer: null, isLast: false });
  };

  private async ask(request: Request, page: number): Promise<void> {
    const number = ++this.asked;
    this.change({ status: page === this.firstPage ? 'loading' : 'loadingMore' });
    try {
      const answer = await this.options.fetchPage(request, page);
      if (number === this.asked) this.take(request, page, answer);
    } catch (error) {
      if (number !== this.asked) return;
      this.change({ status: 'ready' });
      this.options.onFailure?.(error, this.state.shown !== null);
    }
  }

  private take(request: Request, page: number, answer: Answer): void {
    if (!Array.isArray(answer.items)) return this.change({ status: 'ready' });
    const isFirst = page === this.firstPage;
    const earlier = isFirst ? [] : this.state.items;
    this.nextPage = page + 1;
    this.change({
      status: 'ready',
      items: eachOnce([...earlier, ...answer.items]),
      shown: request,
      edition: this.state.edition + (isFirst ? 1 : 0),
      answer,
      isLast: answer.items.length === 0,
    });
  }

  private change(part: Partial<PagedListState<Request, Item, Answer>>): void {
    this.state = { ...this.state, ...part };
    for (const listener of this.listeners) listener();
  }
}
