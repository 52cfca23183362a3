import { startTransition, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, type NativeScrollEvent } from 'react-native';
import { useOfferBar } from '@/features/offerBar';
import { afterPaint } from '@/utils/afterPaint';
import { sectionsByStep, needsMore, STEP, type ServerPage, type Measures } from './serverPage';

/** New sections have their height by then. Empty ones change no size, so nothing else tells of the room that is left. */
const SETTLE_MS = 150;
/** They fill the window at first. */
const FIRST_LOOK = 3;

/** Deals the page out as the shopper comes to its end, and tells the bars around it how far it is scrolled. */
export function useScrolledPage(page: ServerPage, version: number) {
  const [progress, setProgress] = useState({ version, pageNo: 1, rendered: FIRST_LOOK });
  const { pageNo, rendered } = progress.version === version ? progress : { pageNo: 1, rendered: STEP };
  const count = page.sections.length;
  const isJoining = rendered < sectionsByStep(page, pageNo);
  const paginateDynamicData = () => setProgress({ version, pageNo: pageNo + 1, rendered });

  // What was dealt out joins one by one: all at once would hold up the shopper's finger.
  const join = useEffectEvent(() => startTransition(() => setProgress({ version, pageNo, rendered: rendered + 1 })));
  useEffect(() => (isJoining ? afterPaint(join) : undefined), [isJoining, rendered]);

  const measures = useRef<Measures>({ offset: 0, window: 0, content: 0 });
  const measure = (part: Partial<Measures>) => {
    Object.assign(measures.current, part);
    if (!isJoining && rendered < count && needsMore(measures.current)) paginateDynamicData();
  };
  const onSettled = useEffectEvent(() => measure({}));
  useEffect(() => {
    const timer = setTimeout(onSettled, SETTLE_MS);
    return () => clearTimeout(timer);
  }, [page, rendered]);

  const offerBar = useOfferBar(page.offers);
  const [scrolled] = useState(() => new Animated.Value(0));
  const handleScroll = ({ contentOffset, layoutMeasurement, contentSize }: NativeScrollEvent) => {
    // A browser tells of the end of a movement even when another screen lies above by then, where nothing can be measured.
    if (layoutMeasurement.height === 0) return scrolled.setValue(measures.current.offset);
    measure({ offset: contentOffset.y, window: layoutMeasurement.height, content: contentSize.height });
    offerBar.follow(contentOffset.y);
  };

  return {
    sections: page.sections.slice(0, rendered),
    /** The sections that a visit begins with have all joined. */
    hasBegun: rendered >= sectionsByStep(page, 1),
    isMoreComing: rendered >= STEP && rendered < count,
    offers: offerBar.offers,
    footRoom: offerBar.room,
    scrolled,
    /** Of the top bar's own background. */
    headerOpacity: scrolled.interpolate({ inputRange: [0, page.header?.fadeOffset ?? 500], outputRange: [1, 0], extrapolate: 'clamp' }),
    handleScroll,
    measure,
  };
}
