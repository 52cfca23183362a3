const listeners: (() => boolean)[] = [];

function onKey(event: KeyboardEvent) {
  if (event.key === 'Escape' && !event.defaultPrevented) [...listeners].reverse().some((listener) => listener());
}

/** Browsers have no back button of the device's kind: Escape stands for it. */
export const backButton = {
  on(listener: () => boolean): () => void {
    if (!listeners.length) document.addEventListener('keydown', onKey);
    listeners.push(listener);
    return () => {
      const position = listeners.lastIndexOf(listener);
      if (position >= 0) listeners.splice(position, 1);
      if (!listeners.length) document.removeEventListener('keydown', onKey);
    };
  },
};
