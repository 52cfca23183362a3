import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, type NativeScrollEvent } from 'react-native';
import { afterPaint } from '@/utils/afterPaint';
import { isWhole, needsMore, sectionsAt, showsOffers, type HomePage, type Measures } from './homePage';

/** New sections have their height by then. Empty ones change no size, so nothing else tells of the room that is left. */
const SETTLE_MS = 150;

/** Deals the page out step by step as the shopper comes to its end, and tells the bars around it how far it is scrolled. */
export function useScrolledPage(page: HomePage, edition: number) {
  const [dealt, setDealt] = useState({ edition, step: 0 });
  const step = dealt.edition === edition ? dealt.step : 1;
  const isAllShown = isWhole(page, step);
  const paginateDynamicData = () => setDealt({ edition, step: step + 1 });

  const measures = useRef<Measures>({ offset: 0, window: 0, content: 0 });
  const measure = (part: Partial<Measures>) => {
    Object.assign(measures.current, part);
    if (!isAllShown && needsMore(measures.current)) paginateDynamicData();
  };

  const isFirstLook = step === 0 && page.sections.length > 0;
  const onFirstLook = useEffectEvent(paginateDynamicData);
  useEffect(() => (isFirstLook ? afterPaint(onFirstLook) : undefined), [isFirstLook]);
  const onSettled = useEffectEvent(() => measure({}));
  useEffect(() => {
    const timer = setTimeout(onSettled, SETTLE_MS);
    return () => clearTimeout(timer);
  }, [page, step]);

  const [bar, setBar] = useState({ page, isShown: showsOffers(page.offers, 0, true) });
  const areOffersShown = bar.page === page ? bar.isShown : showsOffers(page.offers, 0, true);

  const [scrolled] = useState(() => new Animated.Value(0));
  const handleScroll = ({ contentOffset, layoutMeasurement, contentSize }: NativeScrollEvent) => {
    // A browser tells of the end of a movement even when another screen lies above by then, where nothing can be measured.
    if (layoutMeasurement.height === 0) return scrolled.setValue(measures.current.offset);
    measure({ offset: contentOffset.y, window: layoutMeasurement.height, content: contentSize.height });
    const isShown = showsOffers(page.offers, contentOffset.y, areOffersShown);
    if (isShown !== areOffersShown) setBar({ page, isShown });
  };

  return {
    sections: sectionsAt(page, step),
    isMoreComing: !isAllShown && !isFirstLook,
    areOffersShown,
    scrolled,
    handleScroll,
    measure,
  };
}
