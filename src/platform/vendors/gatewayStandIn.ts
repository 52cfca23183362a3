/** A gateway that this build can't open. Nothing was charged. */
export class GatewayUnavailable extends Error {
  constructor(gateway: string) {
    super(`${gateway} is not available. Please choose another way to pay.`);
  }
}

export type GatewayStandIn = {
  /** Whether the backend is the demo shop, the only one that accepts payments from a stand-in. */
  isAvailable: () => Promise<boolean>;
  /**
   * Lets the tester choose how the payment ends, and reports that to the demo shop. `reference` is the gateway's id for the
   * payment. Resolves to false if the tester cancelled; rejects with `GatewayUnavailable` if the backend isn't the demo shop.
   */
  checkout: (gateway: string, reference: string) => Promise<boolean>;
  /** Whether the payment of that checkout succeeded. */
  wasPaid: (reference: string) => boolean;
};

/** Used by the gateway modules instead of the vendors' checkouts. `features/payments` sets these functions, so that their code is lazy. */
export const gatewayStandIn: GatewayStandIn = {
  isAvailable: async () => false,
  checkout: (gateway) => Promise.reject(new GatewayUnavailable(gateway)),
  wasPaid: () => false,
};
