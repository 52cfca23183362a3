/**
 * Android's service that gives an app the text messages meant for it. On other systems the shopper types the one-time
 * password, or taps the keyboard's suggestion.
 */
export const smsRetriever = {
  /** Starts the service and calls the listener with the next message. Returns the function that stops waiting. */
  next:
    (_listener: (message: string) => void): (() => void) =>
    () => {},
};
