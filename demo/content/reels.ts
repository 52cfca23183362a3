/*
 * Generates a fixed list of reels at load, from which the pages and each reel's pieces are
 * computed.
 */
import { productMini, products } from '../catalogue';

const PER_PAGE = 5;
const OF_EACH_KIND = 12;
const WORN_TOGETHER = 4;

const REELS = ['product', 'style'].flatMap((reel_type) =>
  Array.from({ length: OF_EACH_KIND }, (_, place) => ({ content_id: `${reel_type}-${place + 1}`, reel_type })),
);

export const findReel = (id: unknown) => REELS.find(({ content_id }) => content_id === id);

/**
 * Pages count from 1: of a kind's 12 reels, page 3 holds the last two and page 4 none.
 */
export const reelPage = (kind: unknown, page: number) =>
  REELS.filter(({ reel_type }) => reel_type === kind).slice((page - 1) * PER_PAGE, page * PER_PAGE);

/** The pieces of a reel: a few from all over the catalogue. */
export function wornIn(id: unknown, origin: string) {
  // An unknown id gives -1, which no remainder equals, so the result is empty. Place 3 of 24 picks
  // products 3, 27, 51 and 75.
  const place = REELS.findIndex(({ content_id }) => content_id === id);
  const worn = products.filter((_, number) => number % REELS.length === place).slice(0, WORN_TOGETHER);
  return worn.map((product) => productMini(product, origin));
}
