/** Not in use. A placeholder for a part of the launcher that isn't designed yet. */
export const Sample = () => null;
