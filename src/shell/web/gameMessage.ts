import { parseJson } from '@/utils/json';

export type GameCoupon = { title?: string; desc?: string; description?: string; code?: string };

/** All that a page may post to the app; it comes from outside, so nothing in it is sure. */
type GameMessage = { mode?: unknown; coupon?: unknown };

/** The coupon that a game page reports as won. */
export function wonCoupon(message: string): GameCoupon | undefined {
  const { mode, coupon } = parseJson<GameMessage>(message) ?? {};
  return mode === 'games' && coupon && typeof coupon === 'object' ? (coupon as GameCoupon) : undefined;
}
