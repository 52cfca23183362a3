/*
 * Checks the order in which a feed delivers reels and the mode it asks the server for, with and
 * without a shared reel. The API is mocked, but the watched reels are read from the real store.
 */
import { ReelsApi } from '@/api/sharing';
import { answer } from '@/api/testAnswer';
import type { Reel } from '@/records';
import { store } from '@/store';
import { reelFeed } from './reelFeed';

/**
 * Makes one reel per letter, so "BD" gives two reels with the ids B and D.
 */
const reels = (names: string) => [...names].map((content_id): Reel => ({ content_id }));

// With B and D watched, the server's order ABCD becomes ACBD.
beforeAll(() => reels('BD').forEach((payload) => store.dispatch({ type: 'WATCH_REELS_ID', payload })));

test.each([
  ['a shared style turns the feed to styles', { content_id: 'S', reel_type: 'style' }, 'style', 'SACBD'],
  ['a shared product comes first', { content_id: 'S', reel_type: 'product' }, 'product', 'SACBD'],
  ['a shared reel that is gone leaves the plain feed', undefined, 'product', 'ACBD'],
])('%s, and watched reels come last', async (_, shared, mode, order) => {
  jest.spyOn(ReelsApi, 'sharedReel').mockResolvedValue(answer(shared));
  const fetchReels = jest.spyOn(ReelsApi, 'fetchReels').mockResolvedValue(answer(reels('ABCD')));
  const fetchReelList = reelFeed();
  const pageOf = async (page: number) => (await fetchReelList({ shared: 'S' }, page)).items.map(({ reel }) => reel.content_id).join('');
  expect(await pageOf(1)).toBe(order);
  // The shared reel is passed again but must not lead the second page, while the mode chosen on
  // the first page must last.
  expect(await pageOf(2)).toBe('ACBD');
  expect(fetchReels).toHaveBeenLastCalledWith(mode, 2);
});
