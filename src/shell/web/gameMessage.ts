import { parseJson } from '@/utils/json';

export type GameCoupon = { title?: string; desc?: string; description?: string; code?: string };

/** The coupon that a game page reports as won. */
export function wonCoupon(message: string): GameCoupon | undefined {
  const { mode, coupon } = parseJson<{ mode?: unknown; coupon?: unknown }>(message) ?? {};
  return mode === 'games' && coupon && typeof coupon === 'object' ? (coupon as GameCoupon) : undefined;
}
