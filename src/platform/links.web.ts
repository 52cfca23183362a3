import { showDialog } from './dialog';
import { pageHost } from './pageHost';

const shopHost = process.env.EXPO_PUBLIC_SHOP_HOST ?? pageHost;
const HANDLED = /^(https?|mailto|tel|sms):/i;

export const links = {
  /** The page's address, as a link to the shop's own host wherever the app is served. Null without a path, which is an ordinary start. */
  async launchLink(): Promise<string | null> {
    const { host, pathname, search, href } = window.location;
    if (pathname === '/') return null;
    return host.replace(/^www\./, '') === shopHost ? href : `https://${shopHost}${pathname}${search}`;
  },

  /** Never calls the listener, as a new address in the browser starts the app again. */
  onLink:
    (_listener: (url: string) => void): (() => void) =>
    () => {},

  async open(url: string): Promise<void> {
    if (!HANDLED.test(url)) throw new Error('No app takes this address');
    if (/^http/i.test(url)) window.open(url, '_blank', 'noopener');
    else window.location.href = url;
  },

  canOpen: async (url: string): Promise<boolean> => HANDLED.test(url),

  /** A web page can't open the browser's settings, so this says where they are. */
  openSettings: async (): Promise<void> =>
    showDialog('Site settings', 'Press the icon to the left of this page’s address, and change its permissions there.', [{ text: 'OK' }], true),
};
