import { Fragment, useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import { Pressable } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { PageStrip, type PageStripHandle } from '@/platform/PageStrip';
import type { ProductMini } from '@/records';
import { LongStripDots, StripDots } from './StripDots';
import { useProductState } from './useProductState';

export type StripMotion = {
  /** Called when a picture is tapped. Without it, the taps reach the component around the strip. */
  onPress?: () => void;
  /** Scrolls by itself while it is visible: `scrollLoops` steps, one every `scrollTimeOut` milliseconds, until the shopper swipes. */
  autoScroll?: boolean;
  scrollLoops?: number;
  scrollTimeOut?: number;
  /** Puts the dots below the strip, and makes the current one long. */
  isByob?: boolean;
};

export type PictureHeight = number | `${number}%`;

type PictureStripProps = StripMotion & {
  product: Partial<ProductMini>;
  pictures: string[];
  height: PictureHeight;
  renderPicture: (picture: string) => ReactNode;
};

const SETTLE_MS = 100;
const SWIPE_BACK_MS = 200;
const SLIDE_MS = 400;

const UNTOUCHED = { index: 0, steps: 0, missed: 0, isReached: false, isSwiped: false };

/**
 * Pictures to swipe through. A copy of the first one follows the last: from there the strip jumps back to the start, which
 * can't be seen. Only the first picture is rendered until the strip is touched or scrolls by itself.
 */
export function PictureStrip(props: PictureStripProps) {
  const { product, pictures, height, renderPicture, onPress, autoScroll = false, scrollLoops = 0, isByob = false } = props;
  const scrollTimeOut = props.scrollTimeOut || 1000;
  const strip = useRef<PageStripHandle>(null);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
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
    // When a list reuses the card for another product, that one begins with its first picture.
    if (isOpen) return () => pages?.show(0, false);
  }, [isOpen, product.id]);

  const settle = (position: number) => {
    const page = Math.round(Number(position.toFixed(2)));
    if (page >= count) jumpToFirst(SWIPE_BACK_MS);
    // On an iPhone the first picture can be pulled backwards, which gives a page below 0.
    const now = page > 0 && page < count ? page : 0;
    if (now === index) return;
    change({ index: now });
    const values = { product_id: product.id ?? '', product_name: product.name ?? '', image_index: now };
    sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'ProductCardImageSwipe', values);
  };
  const handleMove = (position: number) => {
    if (!isSwiped) return;
    clearTimeout(settling.current);
    settling.current = setTimeout(() => settle(position), SETTLE_MS);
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
              {renderPicture(picture)}
            </Pressable>
          ) : (
            <Fragment key={page}>{renderPicture(picture)}</Fragment>
          ),
        )}
      </PageStrip>
      <Dots count={count} index={Math.min(index, count - 1)} />
    </>
  );
}
