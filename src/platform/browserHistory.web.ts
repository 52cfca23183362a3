import { pressBack } from './backButton.web';
import type * as Phone from './browserHistory';

/** Each entry that the shop makes knows its place among them, and the screen that it was made for. */
type Entry = { place: number; screen?: string };

const current = () => window.history.state as Entry | null;

/** The entry that the shopper is at. */
let place = current()?.place ?? 0;
/** The screens, from the first to the one on top, and the link that stands for them. */
let shown: { screens: string[]; link?: string } = { screens: [] };

/** Written out, so that a path with two leading strokes names no other host. */
const address = () => (shown.link ? window.location.origin + shown.link : window.location.href);

function write(how: 'pushState' | 'replaceState', at: number) {
  place = at;
  window.history[how]({ place, screen: shown.screens.at(-1) } satisfies Entry, '', address());
}

/** An entry of ours below the current one: going back then reaches the app instead of leaving the shop. */
function keep() {
  if (current()?.place) return;
  write('replaceState', 0);
  write('pushState', 1);
}

/** The browser's buttons go through the screens, and its address links to the one on top. */
export const browserHistory: typeof Phone.browserHistory = {
  follow({ top, goBack, reopen }) {
    const onPop = () => {
      const [from, entry] = [place, current()];
      // Somebody has changed what follows the "#" in the address.
      if (!entry) return write('replaceState', from + 1);
      place = entry.place;
      if (place > from) {
        const isOtherLink = window.location.pathname !== '/' && window.location.href !== address();
        if (!reopen?.(entry.screen, isOtherLink)) write('replaceState', place);
        return;
      }
      const before = top();
      if (pressBack() || goBack(entry.screen)) {
        // A modal has closed, or the screen refused to go.
        if (top() === before) write('pushState', place + 1);
        return;
      }
      write('replaceState', place);
      window.history.go(-1 - place);
    };
    window.addEventListener('popstate', onPop);
    return () => window.removeEventListener('popstate', onPop);
  },

  /** Told at every change of the screens. Without a link the address stays as it is. */
  show(screens, link) {
    const before = shown.screens.at(-1);
    const isSame = before === screens.at(-1);
    // What the page's own link opens takes over its entry. At an entry of another screen the browser's buttons led here.
    const isOpened = !isSame && !!shown.link && !!before && screens.includes(before) && current()?.screen === before;
    shown = { screens, link: link?.() };
    if (isOpened) write('pushState', place + 1);
    else if (!isSame || window.location.href !== address()) write('replaceState', place);
    if (screens.length > 1) keep();
  },

  keep,
};
