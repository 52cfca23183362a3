/** No store stands behind a browser. */
export async function askForRating(): Promise<void> {}
