/** Starts the app anew. Only a browser needs it, as the code of a phone's app never has to be downloaded. */
export const restart = (): void => {};
