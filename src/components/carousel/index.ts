export { CarouselPagination, type PaginationStyle } from './CarouselPagination';
export { CustomCarousel } from './CustomCarousel';
