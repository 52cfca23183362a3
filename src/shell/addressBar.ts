import { StackActions } from '@react-navigation/native';
import { isAnyWaiting, navigationRef } from '@/navigation/navigate';
import { ownLinks } from '@/navigation/ownLink';
import { browserHistory } from '@/platform/browserHistory';
import { parseAddress } from '@/platform/pageAddress';
import { linkOf, linkTo, type OpenScreen } from './screenLinks';

/** Screens that the browser's forward button can open again, by their keys. */
const reopenable = new Map<string, OpenScreen>();

let linksUnderWay = 0;
/** The link that the shop has yet to resolve. If it didn't answer, the link stays in the address bar, so that a reload tries again. */
let unresolved: string | undefined;

/** The open screens, from the first to the top one, each with the link that it has found out itself. Empty before a navigator is rendered. */
function openScreens() {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const found = ownLinks.get();
  return (state?.routes.slice(0, state.index + 1) ?? []).map(({ key, name, params }) => {
    const link = found[key];
    return { key, name, params: link ? { ...params, link } : params };
  });
}

export const topScreen = () => openScreens().at(-1)?.key;

/** Must be called at every change of the screens and of their links. */
export function showAddress(): void {
  const screens = openScreens();
  const top = screens.at(-1);
  if (!top) return;
  const isOpening = linksUnderWay > 0 || isAnyWaiting();
  const keys = screens.map(({ key }) => key);
  browserHistory.show(keys, () => {
    if (linkOf(top)) reopenable.set(top.key, top);
    const link = linkTo(screens);
    if (link !== '/') unresolved = undefined;
    // While a link is still opening its screen above the home page, it stays in the address bar, so that a reload opens it again.
    return isOpening && link === '/' ? undefined : (unresolved ?? link);
  });
}

/** Keeps the link in the address bar while it opens. If `opening` resolves with false, it stays until a screen with a link of its own opens. */
export async function keepAddressWhile(opening: Promise<boolean>, link: string | null): Promise<void> {
  const address = parseAddress(link ?? '');
  linksUnderWay += 1;
  unresolved = address && address.pathname + address.search;
  const isResolved = await opening;
  linksUnderWay -= 1;
  if (isResolved) unresolved = undefined;
  showAddress();
}

/** Closes all screens above the one with this key, or if there are none, the top screen. Returns false if only one screen is open. */
export function goBackTo(key?: string): boolean {
  const screens = openScreens();
  if (screens.length < 2) return false;
  const place = screens.findIndex((screen) => screen.key === key);
  navigationRef.dispatch(StackActions.pop(place < 0 ? 1 : Math.max(1, screens.length - 1 - place)));
  return true;
}

/** Opens a closed screen again, on top of the others. Returns false if it can't be opened. */
export function reopen(key = ''): boolean {
  const screen = reopenable.get(key);
  if (!screen || !navigationRef.isReady()) return false;
  const before = topScreen();
  navigationRef.dispatch(StackActions.push(screen.name, screen.params));
  return topScreen() !== before;
}
