import { box, circle, disc, gradient, line, moved, solid } from './shapes';

/** Shapes that icons of several families use. */

/** The outline of the rupee sign, 54 wide and 86 high. */
export const RUPEE =
  'M0 0H54V10H38.5C41.2 12.6 43 16 43.8 20H54V30H43.8C41.5 40.5 33 48.5 20 48.5H18.5L50.5 86H37L3 47V38.5H19C26.5 38.5 31.5 35.5 33.2 30H0V20H33C31 13.5 26 10 19 10H0z';

export const rupee = ({ left, top, width, height }: { left: number; top: number; width: number; height: number }, colour: string) =>
  moved(`translate(${left} ${top}) scale(${(width / 54).toFixed(4)} ${(height / 86).toFixed(4)})`, solid(RUPEE, colour));

const GREY = '#464646';
const wheels = [3.77, 11.28];

/** A truck that leaves speed lines behind, 15 wide and 12 high. Grey shows through its window and its hubs, and between the lines. */
export const fastTruck = [
  box([1.5, 2.6, 7, 4.25], GREY),
  solid('M9.8 3.4H12.2L13.9 6.5H9.8z', GREY),
  gradient(
    'truck',
    [0, 0],
    [0, 12],
    [
      [0, '#FDCED6'],
      [1, '#ED849B'],
    ],
  ),
  solid(
    'M3 0H8.2A.8.8 0 0 1 9 .8V2.25H12.1A1.4 1.4 0 0 1 13.3 2.95L14.75 5.5A1.9 1.9 0 0 1 15 6.45V8.7A.6.6 0 0 1 14.4 9.3H13.92A2.65 2.65 0 0 0 8.64 9.3H6.41A2.65 2.65 0 0 0 1.13 9.3H.6A.6.6 0 0 1 0 8.7V7.35A.6.6 0 0 1 .6 6.75H5.25V6H0V5.25H6V4.5H.75V3.75H6.75V3H0V2.25H1.5V1.5A1.5 1.5 0 0 1 3 0zM10.2 3.75V6.2H13.5L12.45 4.1A.65.65 0 0 0 11.87 3.75z',
    'url(#truck)',
  ),
  ...wheels.map((x) => disc([x, 9.57], 1.3, GREY) + solid(circle([x, 9.57], 2.2) + circle([x, 9.57], 1.05), 'url(#truck)')),
].join('');

/** The payment app's logo, a disc 122.88 across. */
export const phonePe = disc([61.44, 61.44], 61.44, '#5F259F') + line('M34 46H86M75 46V99M47 46V66a14 14 0 0 0 28 0M75 46Q66 28 47 22', 8.5, 'white');
