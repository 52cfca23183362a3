/**
 * Takes the page's host, or undefined where no `location` exists.
 */
export const pageHost: string | undefined = globalThis.location?.host;
