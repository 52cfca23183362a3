export { CustomerReviews } from './CustomerReviews';
export { RecentPurchasedProducts } from './RecentPurchasedProducts';
export { ReviewImageListScreen } from './ReviewImageListScreen';
export { ReviewImageScreen } from './ReviewImageScreen';
export { WriteReviewsNew } from './write/WriteReviewsNew';
