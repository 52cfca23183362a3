import { startTransition, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, type NativeScrollEvent } from 'react-native';
import { useOfferBar } from '@/features/offerBar';
import { afterPaint } from '@/utils/afterPaint';
import { sectionsInBatches, needsMore, BATCH_SIZE, type ServerPage, type Measures } from './serverPage';

/** By then new sections have their height. Empty sections change no size, so no layout event would show that more are needed. */
const SETTLE_MS = 150;
/** These fill the window, so they are rendered at once. */
const FIRST_SECTIONS = 3;

/** Renders a page's sections in batches as the shopper comes to the end, and tells the bars around the page how far it is scrolled. */
export function useScrolledPage(page: ServerPage, version: number) {
  const [progress, setProgress] = useState({ version, batches: 1, rendered: FIRST_SECTIONS });
  const { batches, rendered } = progress.version === version ? progress : { batches: 1, rendered: BATCH_SIZE };
  const count = page.sections.length;
  const isRenderingBatch = rendered < sectionsInBatches(page, batches);
  const paginateDynamicData = () => setProgress({ version, batches: batches + 1, rendered });

  // The sections of a batch are rendered one by one, as all at once would make the scrolling stutter.
  const renderNext = useEffectEvent(() => startTransition(() => setProgress({ version, batches, rendered: rendered + 1 })));
  useEffect(() => (isRenderingBatch ? afterPaint(renderNext) : undefined), [isRenderingBatch, rendered]);

  const measures = useRef<Measures>({ offset: 0, window: 0, content: 0 });
  const measure = (part: Partial<Measures>) => {
    Object.assign(measures.current, part);
    if (!isRenderingBatch && rendered < count && needsMore(measures.current)) paginateDynamicData();
  };
  const onSettled = useEffectEvent(() => measure({}));
  useEffect(() => {
    const timer = setTimeout(onSettled, SETTLE_MS);
    return () => clearTimeout(timer);
  }, [page, rendered]);

  const offerBar = useOfferBar(page.offers);
  const [scrolled] = useState(() => new Animated.Value(0));
  const handleScroll = ({ contentOffset, layoutMeasurement, contentSize }: NativeScrollEvent) => {
    // A browser may report the end of a scroll when another screen already covers this one, so that all heights are 0.
    if (layoutMeasurement.height === 0) return scrolled.setValue(measures.current.offset);
    measure({ offset: contentOffset.y, window: layoutMeasurement.height, content: contentSize.height });
    offerBar.follow(contentOffset.y);
  };

  return {
    sections: page.sections.slice(0, rendered),
    hasFirstBatch: rendered >= sectionsInBatches(page, 1),
    isMoreComing: rendered >= BATCH_SIZE && rendered < count,
    offers: offerBar.offers,
    bottomPadding: offerBar.bottomSpace,
    scrolled,
    /** For the top bar's background. */
    headerOpacity: scrolled.interpolate({ inputRange: [0, page.header?.fadeOffset ?? 500], outputRange: [1, 0], extrapolate: 'clamp' }),
    handleScroll,
    measure,
  };
}
