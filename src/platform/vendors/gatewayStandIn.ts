/** A gateway that this build can't open. Nothing was charged. */
export class GatewayUnavailable extends Error {
  constructor(gateway: string) {
    super(`${gateway} is not available. Please choose another way to pay.`);
  }
}

export type GatewayStandIn = {
  /** Whether the backend is the demo shop, the only one that takes a stand-in's word. */
  isAvailable: () => Promise<boolean>;
  /**
   * Lets the tester choose how the payment ends, and tells the demo shop. `reference` is what the gateway knows the
   * payment by. False when the tester cancelled; rejects with `GatewayUnavailable` anywhere but in the demo shop.
   */
  checkout: (gateway: string, reference: string) => Promise<boolean>;
  /** Whether the demo shop took the money of that checkout. */
  wasPaid: (reference: string) => boolean;
};

/** What the gateways' modules open in place of their vendors' checkouts. The payment service fills it in, so that its code comes with that. */
export const gatewayStandIn: GatewayStandIn = {
  isAvailable: async () => false,
  checkout: (gateway) => Promise.reject(new GatewayUnavailable(gateway)),
  wasPaid: () => false,
};
