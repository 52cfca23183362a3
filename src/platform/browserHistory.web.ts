import { pressBack } from './backButton.web';
import type * as Phone from './browserHistory';

/** What the app stores with each of its entries in the browser's history: the entry's position, and the screen it was made for. */
type Entry = { place: number; screen?: string };

const current = () => window.history.state as Entry | null;

/** The position of the current entry. */
let place = current()?.place ?? 0;
/** The open screens, from the first to the top one, and the link shown in the address bar. */
let shown: { screens: string[]; link?: string } = { screens: [] };

/** With the host, as a link that begins with two slashes would otherwise name another host. */
const address = () => (shown.link ? window.location.origin + shown.link : window.location.href);

function write(how: 'pushState' | 'replaceState', at: number) {
  place = at;
  window.history[how]({ place, screen: shown.screens.at(-1) } satisfies Entry, '', address());
}

/** Makes sure that there is an entry of the app below the current one. Going back then calls `onPop` instead of leaving the shop. */
function keep() {
  if (current()?.place) return;
  write('replaceState', 0);
  write('pushState', 1);
}

/** Lets the browser's Back and Forward buttons move through the screens, and shows a link to the top one in the address bar. */
export const browserHistory: typeof Phone.browserHistory = {
  follow({ top, goBack, reopen }) {
    const onPop = () => {
      const [from, entry] = [place, current()];
      // Not an entry of the app: somebody has changed the part after "#" in the address.
      if (!entry) return write('replaceState', from + 1);
      place = entry.place;
      if (place > from) {
        const isOtherLink = window.location.pathname !== '/' && window.location.href !== address();
        if (!reopen?.(entry.screen, isOtherLink)) write('replaceState', place);
        return;
      }
      const before = top();
      if (pressBack() || goBack(entry.screen)) {
        // Only a modal has closed, or the screen refused to close, so the entry that Back has left is still needed.
        if (top() === before) write('pushState', place + 1);
        return;
      }
      write('replaceState', place);
      window.history.go(-1 - place);
    };
    window.addEventListener('popstate', onPop);
    return () => window.removeEventListener('popstate', onPop);
  },

  /** Called at every change of the screens. Without a link the address doesn't change. */
  show(screens, link) {
    const before = shown.screens.at(-1);
    const isSame = before === screens.at(-1);
    // A new screen gets a new entry, unless it has one: the first screen has the page's own, and so has one that Back or Forward opened.
    const isOpened = !isSame && !!shown.link && !!before && screens.includes(before) && current()?.screen === before;
    shown = { screens, link: link?.() };
    if (isOpened) write('pushState', place + 1);
    else if (!isSame || window.location.href !== address()) write('replaceState', place);
    if (screens.length > 1) keep();
  },

  keep,
};
