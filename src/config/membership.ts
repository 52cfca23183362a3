import { holder, useHeld } from '@/utils/holder';

const discount = holder(0);
const cashback = holder(0);

/** The members' extra discount as a fraction: 5 % is 0.05. */
export const useZennoPercentage = () => useHeld(discount);
export const getZennoPercentage = discount.get;
export const setZennoPercentage = discount.set;

/** The members' cashback as a fraction. */
export const useZennoCashbackPercentage = () => useHeld(cashback);
/** Not in use. */
export const getZennoCashbackPercentage = cashback.get;
export const setZennoCashbackPercentage = cashback.set;
