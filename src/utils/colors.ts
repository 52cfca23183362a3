/** Dark buttons, titles and icons. */
export const INK = '#1E1F20';
/** Main buttons, links and what is chosen. */
export const PINK = '#E9718B';
/** Running text. */
export const GREY = '#545454';
/** Frames and dividers. */
export const LINE = '#E0E0E0';
