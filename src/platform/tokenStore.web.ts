import type * as Phone from './tokenStore';

const KEY = 'token';

const stored = () => window.localStorage.getItem(KEY) ?? '';

/** The token as this tab first read it, or last wrote it. */
let known: string | undefined;

/** Browsers have no secure store. */
export const tokenStore: typeof Phone.tokenStore = {
  async read() {
    const now = stored();
    // A later reading doesn't tell the rest of the app, so the token of another tab is still new to it.
    known ??= now;
    return now;
  },

  async write(token) {
    window.localStorage.setItem(KEY, token);
    known = token;
  },

  replacement() {
    const now = known === undefined ? known : stored();
    return now === known ? undefined : now;
  },
};
