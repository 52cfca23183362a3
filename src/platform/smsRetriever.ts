/**
 * Android's service that hands an app the text messages meant for it. Elsewhere the shopper types the password, or
 * takes it from the keyboard's suggestion.
 */
export const smsRetriever = {
  /** Starts the service and tells the next message, once. Returns how to stop waiting. */
  next:
    (_listener: (message: string) => void): (() => void) =>
    () => {},
};
