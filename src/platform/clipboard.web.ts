/** An older way to copy, for pages without https or without permission for the clipboard. Returns whether it worked. */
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

/** Doesn't use the package, as its version for browsers reports success even if copying was refused. */
export const clipboard = {
  async set(text: string): Promise<void> {
    try {
      await navigator.clipboard.writeText(text);
    } catch (error) {
      if (!copyByCommand(text)) throw error;
    }
  },
};
