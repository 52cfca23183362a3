/** A web page has no app store. */
export async function askForRating(): Promise<void> {}
