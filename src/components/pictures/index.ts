export { BackgroundWrapper, type BackgroundWrapperProps } from '../BackgroundWrapper';
export { SvgImage } from '../SvgImage';
export { AdaptiveImage } from './AdaptiveImage';
export { CachedImage, type CachedImageProps } from './CachedImage';
export { fadeEffectHOC } from './fadeEffectHOC';
export { Footer, type PromiseBadge } from './Footer';
export { HeightAdaptiveImage } from './HeightAdaptiveImage';
export { ProductPageBanner } from './ProductPageBanner';
export { PromiseModal } from './PromiseModal';
