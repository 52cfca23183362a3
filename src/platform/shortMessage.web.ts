/** Browsers have no short message of their own. */
export const showShortMessage = (): boolean => false;
