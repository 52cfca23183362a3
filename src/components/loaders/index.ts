export { BOSLoader } from './BOSLoader';
export { MinLoader } from './MinLoader';
export { ProgressBar } from './ProgressBar';
export { Shimmer } from './Shimmer';
export { ListSkeleton, ProductGridSkeleton, ProductRailSkeleton } from './skeletons';
