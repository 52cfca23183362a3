export type { CardNavigation, NewProductCardProps, ProductCardProps } from './cardProps';
export { NewProductCard } from './NewProductCard';
export { hasPrice, memberPrice, percentOff, withAppPrice } from './prices';
export { ProductCard } from './ProductCard';
export * from './productLists';
