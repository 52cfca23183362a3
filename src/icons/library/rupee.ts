/*
 * Holds the rupee sign as path data and draws it at a chosen place and size. Width and height
 * scale separately, so a box that is not in the ratio 54 to 86 stretches the sign.
 */
import { moved, solid } from '../shapes';

/** The outline of the rupee sign, 54 wide and 86 high. */
export const RUPEE =
  'M0 0H54V10H38.5C41.2 12.6 43 16 43.8 20H54V30H43.8C41.5 40.5 33 48.5 20 48.5H18.5L50.5 86H37L3 47V38.5H19C26.5 38.5 31.5 35.5 33.2 30H0V20H33C31 13.5 26 10 19 10H0z';

export const rupee = ({ left, top, width, height }: { left: number; top: number; width: number; height: number }, colour: string) =>
  moved(`translate(${left} ${top}) scale(${(width / 54).toFixed(4)} ${(height / 86).toFixed(4)})`, solid(RUPEE, colour));
