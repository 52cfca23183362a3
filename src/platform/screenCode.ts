/**
 * Nothing runs here; the empty export makes this a module.
 */
export {};
