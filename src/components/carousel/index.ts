export { CarouselPagination, type PaginationStyle } from './CarouselPagination';
export { CustomCarousel } from './CustomCarousel';
export { Pager, type PagerHandle } from './Pager';
