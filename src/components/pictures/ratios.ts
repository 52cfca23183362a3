import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import type { PictureSize } from '@/platform/Picture';

/** How many times longer the long side is taken to be when a picture can't be read. */
const FALLBACK = 4.54;

/** `ratio` is a picture's width divided by its height. */
export const heightFor = (width: number, ratio?: number) => width / (ratio ?? FALLBACK);
export const widthFor = (height: number, ratio?: number) => (ratio ? height * ratio : height / FALLBACK);

const MOST_SAVED = 400;
const SAVE_DELAY_MS = 2000;

/**
 * The ratio of each picture seen, by address, the newest last. The ratios are stored, so that a page that was seen before
 * has its final layout at once and doesn't jump while its pictures load.
 */
const ratios = new Map<string, number>();
const listeners = new Set<() => void>();
let saving: ReturnType<typeof setTimeout> | undefined;

const isRatio = (value: unknown): value is number => typeof value === 'number' && value > 0 && Number.isFinite(value);

function save() {
  saving = undefined;
  const remote = [...ratios].filter(([address]) => address.startsWith('http'));
  keyValue.set(KEYS.pictureRatios, JSON.stringify(remote.slice(-MOST_SAVED))).catch(() => undefined);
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
// If the stored ratios can't be read, they are learned again.
recall().catch(() => undefined);

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/**
 * The ratio of a remote picture, and the handlers that learn it from the picture when that loads.
 * `settled` means that there is nothing more to learn: the ratio is known, or the picture can't be read.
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

/** Calls `onChange` with the side calculated from the ratio, at first and after each change. */
export function useReport(side: number, onChange?: (side: number) => void) {
  const report = useEffectEvent(() => onChange?.(side));
  useEffect(() => report(), [side]);
}
