const listeners: (() => boolean)[] = [];

/** Whether a modal is open, which handles the Escape key itself. */
const isCovered = () => document.querySelector('dialog[open], [aria-modal="true"]') !== null;

let wasCovered = false;

const callListeners = () => [...listeners].reverse().some((listener) => listener());

/** Handles the browser's Back button: an open modal closes, otherwise the listeners are called. Returns whether anything was done. */
export function pressBack(): boolean {
  if (!isCovered()) return callListeners();
  for (const type of ['keydown', 'keyup']) {
    (document.activeElement ?? document).dispatchEvent(new KeyboardEvent(type, { key: 'Escape', bubbles: true }));
  }
  return true;
}

function onPress({ key }: KeyboardEvent) {
  if (key === 'Escape') wasCovered = isCovered();
}

// When the key is released. By then a modal that it closed is gone, and a modal that a listener opens isn't closed by the same key press.
function onRelease({ key }: KeyboardEvent) {
  if (key === 'Escape' && !wasCovered && !isCovered()) callListeners();
}

/** A browser has no Back button like a phone's, so the Escape key does the same. */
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
