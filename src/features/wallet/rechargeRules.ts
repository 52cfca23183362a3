/** What was entered when "Pay and Add" was pressed. The PAN is kept in memory only: never store, log or report it. */
export type Recharge = { amount: number; pan_link: string; pan_number: string };

export const needsPan = (amount: number) => amount > 50000;
