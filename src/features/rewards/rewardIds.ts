/** The tasks of the earlier reward scheme, as the `type` of `settings.currentRewardId` names them. */
export const REWARD_IDS = {
  DOB: 'dob',
  ANNIVERSARY_DATE: 'anniversary_date',
  SPECIAL_OCCASION_DATE: 'special_occasion_date',
  PRODUCT_PAGE_VIEW: 'product_page_view',
  COLLECTION_SCROLL: 'collection_scroll',
  TEXT_REVIEW: 'text_review',
  IMAGE_REVIEW: 'image_review',
  VIDEO_REVIEW: 'video_review',
  GENDER: 'gender',
} as const;
