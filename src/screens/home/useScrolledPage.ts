import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { afterPaint } from '@/utils/afterPaint';
import { isWhole, needsMore, sectionsAt, showsOffers, type HomePage, type Measures } from './homePage';

/** New sections have their height by then. Empty ones change no size, so nothing else tells of the room that is left. */
const SETTLE_MS = 150;

/** Deals the page out step by step as the shopper comes to its end, and tells whether the offers' bar shows. */
export function useScrolledPage(page: HomePage, edition: number) {
  const [dealt, setDealt] = useState({ edition, step: 0 });
  const step = dealt.edition === edition ? dealt.step : 1;
  const isAllShown = isWhole(page, step);
  const next = () => setDealt({ edition, step: step + 1 });

  const measures = useRef<Measures>({ offset: 0, window: 0, content: 0 });
  const measure = (part: Partial<Measures>) => {
    Object.assign(measures.current, part);
    if (!isAllShown && needsMore(measures.current)) next();
  };

  const isFirstLook = step === 0 && page.sections.length > 0;
  const onFirstLook = useEffectEvent(next);
  useEffect(() => (isFirstLook ? afterPaint(onFirstLook) : undefined), [isFirstLook]);
  const onSettled = useEffectEvent(() => measure({}));
  useEffect(() => {
    const timer = setTimeout(onSettled, SETTLE_MS);
    return () => clearTimeout(timer);
  }, [page, step]);

  const [bar, setBar] = useState({ page, isShown: showsOffers(page.offers, 0, true) });
  const areOffersShown = bar.page === page ? bar.isShown : showsOffers(page.offers, 0, true);

  return {
    sections: sectionsAt(page, step),
    isMoreComing: !isAllShown && !isFirstLook,
    areOffersShown,
    measure,
    follow(now: Measures) {
      measure(now);
      const isShown = showsOffers(page.offers, now.offset, areOffersShown);
      if (isShown !== areOffersShown) setBar({ page, isShown });
    },
  };
}
