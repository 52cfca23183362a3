import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { keyValue } from '@/platform/keyValue';
import type { PictureSize } from '@/platform/Picture';
import { KEYS } from '@/config/storageKeys';

/** The long side of a picture that can't be read, measured in short ones. */
const FALLBACK = 4.54;

/** `ratio` is a picture's width to its height. */
export const heightFor = (width: number, ratio?: number) => width / (ratio ?? FALLBACK);
export const widthFor = (height: number, ratio?: number) => (ratio ? height * ratio : height / FALLBACK);

const MOST = 400;
const SAVE_DELAY_MS = 2000;

/**
 * The ratio of every picture seen, by address, the latest last. Kept across launches: a page that was seen before
 * takes its final shape at once instead of jumping as its pictures arrive.
 */
const ratios = new Map<string, number>();
const listeners = new Set<() => void>();
let saving: ReturnType<typeof setTimeout> | undefined;

const isRatio = (value: unknown): value is number => typeof value === 'number' && value > 0 && Number.isFinite(value);

function save() {
  saving = undefined;
  const remote = [...ratios].filter(([address]) => address.startsWith('http'));
  keyValue.set(KEYS.pictureRatios, JSON.stringify(remote.slice(-MOST))).catch(() => undefined);
}

function saveSoon() {
  saving ??= setTimeout(save, SAVE_DELAY_MS);
}

function learn(address: string, ratio: number) {
  ratios.set(address, ratio);
  listeners.forEach((listener) => listener());
}

async function recall() {
  const stored: unknown = JSON.parse((await keyValue.get(KEYS.pictureRatios)) ?? '[]');
  for (const [address, ratio] of stored as [string, unknown][]) if (isRatio(ratio) && !ratios.has(address)) learn(address, ratio);
}
// What can't be read is learned again.
recall().catch(() => undefined);

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/**
 * The shape of a remote picture and the handlers that learn it from the picture itself as it loads.
 * `settled` says that there is nothing more to learn: the ratio is known, or the picture can't be read.
 */
export function useRatio(address: string) {
  const current = () => ratios.get(address);
  const ratio = useSyncExternalStore(subscribe, current, current);
  const [unreadable, setUnreadable] = useState<string>();

  const onLoad = ({ width, height }: PictureSize) => {
    const read = Number((width / height).toFixed(4));
    if (!isRatio(read)) return setUnreadable(address);
    if (read === ratio) return;
    learn(address, read);
    saveSoon();
  };
  return { ratio, settled: ratio !== undefined || unreadable === address, onLoad, onError: () => setUnreadable(address) };
}

/** Tells a picture's owner the side that follows from the ratio: 0 at first, then whenever it becomes known or changes. */
export function useReport(side: number, tell?: (side: number) => void) {
  const report = useEffectEvent(() => tell?.(side));
  useEffect(() => report(), [side]);
}
