import { ReelsApi } from '@/api/sharing';
import { store } from '@/store';
import type { Id, Reel } from '@/records';

export type ReelMode = 'product' | 'style';

/** The shared reel may come again in the feed, so a page of the pager goes by its place. */
export type ReelPage = { id: string; reel: Reel };

/** What the shopper hasn't seen comes first; each half keeps the server's order. */
function unwatchedFirst(reels: Reel[]): Reel[] {
  const watched = new Set(store.getState().reelsReducer.watchReelsIDList.map(({ content_id }) => content_id));
  const isWatched = ({ content_id }: Reel) => watched.has(content_id);
  return [...reels.filter((reel) => !isWatched(reel)), ...reels.filter(isWatched)];
}

/** Gives the pages of one screen's feed. A shared reel heads it, and one of a style turns it to styles for good. */
export function reelFeed() {
  let mode: ReelMode = 'product';
  return async function fetchReelList({ shared }: { shared?: Id }, page: number) {
    const head = page === 1 && shared ? (await ReelsApi.sharedReel({ shared_id: shared })).data.data : null;
    if (head && head.reel_type !== 'product') mode = 'style';
    const shopBy = mode;
    const { data: answer } = await ReelsApi.fetchReels(shopBy, page);
    const reels = [head, ...unwatchedFirst((answer.data ?? []).filter(Boolean))].filter((reel) => !!reel);
    return { items: reels.map((reel, place): ReelPage => ({ id: `${page}.${place}`, reel })), shopBy };
  };
}
