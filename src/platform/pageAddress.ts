/** Hosts of the developer's own machine, as phones, emulators and browsers reach it. */
const OWN_NETWORK = /^(localhost|(127|10|192\.168|172\.(1[6-9]|2\d|3[01]))(\.\d+)+)$/;

export function parseAddress(address: string, base?: string): URL | undefined {
  try {
    return new URL(address, base);
  } catch {
    return undefined;
  }
}

type Options = {
  /** Plain http is for development only, and there only within the developer's network. */
  isDevelopment: boolean;
  /** The address to which a relative one is added. */
  base?: string;
};

/** The full address, or undefined if the app may not show the page. Pages need https. */
export function pageAddress(address: string, { isDevelopment, base }: Options): string | undefined {
  const url = parseAddress(address, base);
  const isShown = url?.protocol === 'https:' || (isDevelopment && url?.protocol === 'http:' && OWN_NETWORK.test(url.hostname));
  return isShown ? url?.href : undefined;
}

/** The `originWhitelist` of web views. They open other origins in another app without asking; with this list they ask about each address. */
export const EVERY_ORIGIN = ['*'];
