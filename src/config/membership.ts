let zennoPercentage = 0;
let zennoCashbackPercentage = 0;

/** The members' extra discount as a fraction: 5 % is 0.05. Read it when it is needed, it changes during start-up. */
export const getZennoPercentage = () => zennoPercentage;
export const setZennoPercentage = (fraction: number) => {
  zennoPercentage = fraction;
};

/** The members' cashback as a fraction. */
export const getZennoCashbackPercentage = () => zennoCashbackPercentage;
export const setZennoCashbackPercentage = (fraction: number) => {
  zennoCashbackPercentage = fraction;
};
