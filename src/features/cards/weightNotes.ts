const DIFFERENCE = 'The price you see is based on our average product weight. Your actual product weight may vary.';
const SETTLED = 'Excess/refunds, if any, shall be adjusted within 48 hours post delivery.';

/** Beside the price of a piece made to order. */
export const WEIGHT_NOTE = `${DIFFERENCE} ${SETTLED}`;

/** Like `WEIGHT_NOTE`, for pieces whose shopper hears of the difference before the delivery. */
export const WEIGHT_NOTE_WITH_DETAILS = `${DIFFERENCE} Details of deviations will be communicated within 48 hours of your order. ${SETTLED}`;
