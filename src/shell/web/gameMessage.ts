import { parseJson } from '@/utils/json';

export type GameCoupon = { title?: string; desc?: string; description?: string; code?: string };

/** The message that a game's page may send to the app. It comes from outside, so any field may be missing or wrong. */
type GameMessage = { mode?: unknown; coupon?: unknown };

/** The coupon that a game page reports as won. */
export function wonCoupon(message: string): GameCoupon | undefined {
  const { mode, coupon } = parseJson<GameMessage>(message) ?? {};
  return mode === 'games' && coupon && typeof coupon === 'object' ? (coupon as GameCoupon) : undefined;
}
