/** Lets the shopper pick one of the phone's own numbers; null when there is none or they decline. Only Android has such a list. */
export const requestPhoneNumber = async (): Promise<string | null> => null;
