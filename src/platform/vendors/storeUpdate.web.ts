/** A web page is always the newest version. */
export const checkPlaystoreUpdate = async (): Promise<true> => true;
