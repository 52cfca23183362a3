export { BOSLoader } from './BOSLoader';
export { MinLoader } from './MinLoader';
export { OrderDetailsSkeleton } from './OrderDetailsSkeleton';
export { ProgressBar } from './ProgressBar';
export { Shimmer } from './Shimmer';
export { Spinner } from './Spinner';
export { ListSkeleton, ProductGridSkeleton, ProductPageSkeleton, ProductRailSkeleton } from './skeletons';
