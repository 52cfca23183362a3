export { AdaptiveImage } from './AdaptiveImage';
export { CachedImage } from './CachedImage';
export { fadeEffectHOC } from './fadeEffectHOC';
export { Footer } from './Footer';
export { HeightAdaptiveImage } from './HeightAdaptiveImage';
export { ProductPageBanner } from './ProductPageBanner';
export { PromiseModal } from './PromiseModal';
