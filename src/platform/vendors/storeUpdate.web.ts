/** A page is as new as its server. */
export const checkPlaystoreUpdate = async (): Promise<true> => true;
