let taking = 0;

/** Whether this tab is taking a payment or sending an order now, which a reload would interrupt. */
export const isTakingPayment = () => taking > 0;

/** Runs from before the gateway opens, or the order is sent, until its end is known or the shopper leaves it. */
export async function whileTaking<Result>(work: () => Promise<Result>): Promise<Result> {
  taking++;
  try {
    return await work();
  } finally {
    taking--;
  }
}
