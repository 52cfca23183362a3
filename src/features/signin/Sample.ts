/** Draws nothing: a stand-in for a piece of the launcher that is yet to be designed. */
export const Sample = () => null;
