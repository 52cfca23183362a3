import { ReelsApi } from '@/api/sharing';
import type { Id, Reel } from '@/records';
import { store } from '@/store';

export type ReelMode = 'product' | 'style';

/** `id` is made from the position, as the shared reel may appear again later in the feed. */
export type ReelPage = { id: string; reel: Reel };

/** Puts the reels that the shopper hasn't watched first, and otherwise keeps the server's order. */
function unwatchedFirst(reels: Reel[]): Reel[] {
  const watched = new Set(store.getState().reelsReducer.watchReelsIDList.map(({ content_id }) => content_id));
  const isWatched = ({ content_id }: Reel) => watched.has(content_id);
  return [...reels.filter((reel) => !isWatched(reel)), ...reels.filter(isWatched)];
}

/** Returns a function that loads a feed page by page. A shared reel comes first; if it shows a style, the whole feed consists of styles. */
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
