/** The old way, for a page that is not secure or was denied the clipboard. Tells whether it worked. */
function copyByCommand(text: string): boolean {
  const fill = (event: ClipboardEvent) => {
    event.clipboardData?.setData('text/plain', text);
    event.preventDefault();
  };
  document.addEventListener('copy', fill);
  const isCopied = document.execCommand('copy');
  document.removeEventListener('copy', fill);
  return isCopied;
}

/** Our own, because the package's browser form reports a refused copy as done. */
export const clipboard = {
  async set(text: string): Promise<void> {
    try {
      await navigator.clipboard.writeText(text);
    } catch (error) {
      if (!copyByCommand(text)) throw error;
    }
  },
};
