const listeners: (() => boolean)[] = [];

/** An open window above the screens takes the key for itself. */
const isCovered = () => document.querySelector('dialog[open], [aria-modal="true"]') !== null;

let wasCovered = false;

const askListeners = () => [...listeners].reverse().some((listener) => listener());

/** For the browser's own back button: a window above the screens closes first, then the listeners are asked. */
export function pressBack(): boolean {
  if (!isCovered()) return askListeners();
  for (const type of ['keydown', 'keyup']) {
    (document.activeElement ?? document).dispatchEvent(new KeyboardEvent(type, { key: 'Escape', bubbles: true }));
  }
  return true;
}

function onPress({ key }: KeyboardEvent) {
  if (key === 'Escape') wasCovered = isCovered();
}

// On release, when a window that the press closed is gone and one that a listener opens is not closed by the same press.
function onRelease({ key }: KeyboardEvent) {
  if (key === 'Escape' && !wasCovered && !isCovered()) askListeners();
}

/** Browsers have no back button of the device's kind: the Escape key stands for it. */
export const backButton = {
  on(listener: () => boolean): () => void {
    if (!listeners.length) {
      document.addEventListener('keydown', onPress);
      document.addEventListener('keyup', onRelease);
    }
    listeners.push(listener);
    return () => {
      const position = listeners.lastIndexOf(listener);
      if (position >= 0) listeners.splice(position, 1);
      if (listeners.length) return;
      document.removeEventListener('keydown', onPress);
      document.removeEventListener('keyup', onRelease);
    };
  },
};
