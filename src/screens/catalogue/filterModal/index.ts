export { CollectionFilterNew } from './CollectionFilterNew';
