import { Fragment, useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import { Pressable } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { PageStrip, type PageStripHandle } from '@/platform/PageStrip';
import type { ProductMini } from '@/records';
import { LongStripDots, StripDots } from './StripDots';
import { useProductState } from './useProductState';

export type StripMotion = {
  /** Takes the taps on a picture; without it they go to what lies around the strip. */
  onPress?: () => void;
  /** Moves on by itself while it is in the window: `scrollLoops` steps, one each `scrollTimeOut` milliseconds, until the first swipe. */
  autoScroll?: boolean;
  scrollLoops?: number;
  scrollTimeOut?: number;
  /** Long dots below the strip. */
  isByob?: boolean;
};

export type PictureHeight = number | `${number}%`;

type PictureStripProps = StripMotion & {
  product: Partial<ProductMini>;
  pictures: string[];
  height: PictureHeight;
  draw: (picture: string) => ReactNode;
};

const REST_MS = 100;
const SWIPE_BACK_MS = 200;
const SLIDE_MS = 400;

const UNTOUCHED = { index: 0, steps: 0, missed: 0, isReached: false, isSwiped: false };

/**
 * Pictures to swipe through, the first one again behind the last, from where the strip jumps back unseen.
 * Only the first is drawn until a finger reaches the strip or it moves by itself.
 */
export function PictureStrip(props: PictureStripProps) {
  const { product, pictures, height, draw, onPress, autoScroll = false, scrollLoops = 0, isByob = false } = props;
  const scrollTimeOut = props.scrollTimeOut || 1000;
  const strip = useRef<PageStripHandle>(null);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [{ index, steps, missed, isReached, isSwiped }, change] = useProductState(product.id, UNTOUCHED);
  const count = pictures.length;

  const jumpToFirst = (delay: number) => setTimeout(() => strip.current?.show(0, false), delay);

  const advance = useEffectEvent((isSeen: boolean) => {
    if (!isSeen) return change({ missed: missed + 1 });
    const next = index + 1;
    strip.current?.show(next, true);
    if (next === count) jumpToFirst(SLIDE_MS);
    change({ index: next % count, steps: steps + 1 });
  });
  const isAdvancing = autoScroll && !isSwiped && count > 1 && steps < scrollLoops;
  useEffect(() => {
    if (!isAdvancing) return;
    let isDue = true;
    const step = setTimeout(async () => {
      const isSeen = !!(await strip.current?.isSeen());
      if (isDue) advance(isSeen);
    }, scrollTimeOut);
    return () => {
      isDue = false;
      clearTimeout(step);
    };
  }, [isAdvancing, steps, missed, scrollTimeOut]);

  const isOpen = isReached || isAdvancing || steps > 0;
  useEffect(() => {
    const pages = strip.current;
    // The next product begins with its first picture.
    if (isOpen) return () => pages?.show(0, false);
  }, [isOpen, product.id]);

  const settle = (position: number) => {
    const page = Math.round(Number(position.toFixed(2)));
    if (page >= count) jumpToFirst(SWIPE_BACK_MS);
    // An iPhone lets the first picture be pulled backwards, to a page that isn't there.
    const now = page > 0 && page < count ? page : 0;
    if (now === index) return;
    change({ index: now });
    const values = { product_id: product.id ?? '', product_name: product.name ?? '', image_index: now };
    sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'ProductCardImageSwipe', values);
  };
  const handleMove = (position: number) => {
    if (!isSwiped) return;
    clearTimeout(rest.current);
    rest.current = setTimeout(() => settle(position), REST_MS);
  };

  const Dots = isByob ? LongStripDots : StripDots;
  const pages = isOpen ? [...pictures, pictures[0]] : [pictures[0]];
  return (
    <>
      <PageStrip
        ref={strip}
        height={height}
        count={count + 1}
        label="Pictures"
        onReach={() => !isReached && change({ isReached: true })}
        onDragStart={() => !isSwiped && change({ isSwiped: true })}
        onMove={handleMove}>
        {pages.map((picture, page) =>
          onPress ? (
            <Pressable key={page} onPress={onPress} tabIndex={-1}>
              {draw(picture)}
            </Pressable>
          ) : (
            <Fragment key={page}>{draw(picture)}</Fragment>
          ),
        )}
      </PageStrip>
      <Dots count={count} index={Math.min(index, count - 1)} />
    </>
  );
}
