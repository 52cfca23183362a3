import { pressBack } from './backButton.web';

/** Whether the page's history has our entry on top; going back from it reaches us instead of leaving the shop. */
let kept = false;

function keep(hasScreensBelow: boolean) {
  if (kept || !hasScreensBelow) return;
  window.history.pushState(null, '');
  kept = true;
}

/** The browser's back button leaves one screen at a time, as a phone's does. */
export const browserBack = {
  follow(goBack: () => boolean): () => void {
    const onPop = () => {
      kept = false;
      // A screen may refuse to go, and then no change of the screens renews the entry.
      if (pressBack() || goBack()) keep(true);
      else window.history.back();
    };
    window.addEventListener('popstate', onPop);
    return () => window.removeEventListener('popstate', onPop);
  },
  /** Told at every change of the screens. */
  keep,
};
