export { ProductCarousel, type CarouselHandle, type ProductCarouselProps } from './ProductCarousel';
export { SecondarySlider } from './SecondarySlider';
export { slidesOf, type ProductPicture, type ProductVideo, type Slide } from './slides';
export { ZoomModal } from './ZoomModal';
