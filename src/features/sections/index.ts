export { BestSellerBlockSecond, type BestSellerBlockSecondProps } from './BestSellerBlockSecond';
export { CartDynamicContent } from './CartDynamicContent';
export { DynamicHomeContent, type DynamicHomeContentProps } from './DynamicHomeContent';
export { stillApplied } from './filterStrip';
export { useProductFeeds } from './productFeeds';
export { QuickFilter } from './QuickFilter';
export { retailProducts } from './retailProducts';
export { computeTotalPadding, getSectionStyles } from './sectionStyles';
export type { DynamicSection, DynamicSectionItem, SectionOptions } from './types';
