/** The developer's own machine, as phones, emulators and browsers reach it. */
const OWN_NETWORK = /^(localhost|(127|10|192\.168|172\.(1[6-9]|2\d|3[01]))(\.\d+)+)$/;

export function parseAddress(address: string, base?: string): URL | undefined {
  try {
    return new URL(address, base);
  } catch {
    return undefined;
  }
}

type Surroundings = {
  /** Plain http is for development only, and there only within the developer's network. */
  isDevelopment: boolean;
  /** What a relative address stands on. */
  base?: string;
};

/** The whole address when the app may show its page: secure pages only. */
export function pageAddress(address: string, { isDevelopment, base }: Surroundings): string | undefined {
  const url = parseAddress(address, base);
  const isShown = url?.protocol === 'https:' || (isDevelopment && url?.protocol === 'http:' && OWN_NETWORK.test(url.hostname));
  return isShown ? url?.href : undefined;
}

/** For a phone's web view, which asks us about each address: it would hand one outside this list to another app unasked. */
export const EVERY_ORIGIN = ['*'];
