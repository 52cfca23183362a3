export { default as ProductContainerScreen } from './ProductContainerScreen';
export { default as ReelsNew } from './ReelsNew';
