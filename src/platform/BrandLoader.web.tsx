import type * as Phone from './BrandLoader';

/** The page has drawn the same mark since its first bytes (`public/index.html`): no first screen waits for the animations' engine. */
export const BrandLoader: typeof Phone.BrandLoader = () => (
  <svg className="mark" viewBox="0 0 414 861" preserveAspectRatio="xMidYMid slice">
    <use href="#mark-drawing" />
  </svg>
);
