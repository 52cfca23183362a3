export { default as PersonalisedPage } from './personal/PersonalisedPage';
export { default as ProductPage } from './ProductPage';
