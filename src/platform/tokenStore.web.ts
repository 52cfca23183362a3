import type * as Phone from './tokenStore';

const KEY = 'token';

const stored = () => window.localStorage.getItem(KEY) ?? '';

/** The token as this tab last read or wrote it. */
let known: string | undefined;

/** Browsers have no secure store. */
export const tokenStore: typeof Phone.tokenStore = {
  read: async () => (known = stored()),

  async write(token) {
    window.localStorage.setItem(KEY, token);
    known = token;
  },

  replacement() {
    const now = known === undefined ? known : stored();
    return now === known ? undefined : now;
  },
};
