export { default as CollectionPersonalisedProductPage } from './CollectionPersonalisedProductPage';
export { default as CollectionProductPage } from './CollectionProductPage';
export { default as NewArrivalsScreen } from './arrivals/NewArrivalsScreen';
export { default as NewSearchPage } from './search/NewSearchPage';
