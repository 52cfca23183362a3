import type * as Phone from './BrandLoader';

/** Reuses the drawing that `public/index.html` shows from the start, so that the first screen needn't wait for the animation engine. */
export const BrandLoader: typeof Phone.BrandLoader = () => (
  <svg className="mark" viewBox="0 0 414 861" preserveAspectRatio="xMidYMid slice">
    <use href="#mark-ring" />
    <circle className="light" cx="207" cy="449" r="44.2" pathLength="100" />
    <use href="#mark-stone-and-name" />
  </svg>
);

/** None when the page was opened in the background, where nothing is painted. */
export const shownBeforeApp: typeof Phone.shownBeforeApp = () => {
  const [firstPaint] = performance.getEntriesByType('paint');
  return firstPaint ? performance.now() - firstPaint.startTime : 0;
};
