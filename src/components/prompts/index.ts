export { InAppReviewModal } from './InAppReviewModal';
export { SelectGenderModal } from './SelectGenderModal';
