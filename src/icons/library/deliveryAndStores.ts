/*
 * Draws delivery, timer and map icons by joining strings of SVG shapes and handing them to `icon`
 * with a canvas size. The bodies are built once, when the module loads, so their colours are fixed
 * by then. In a joined body later shapes paint over earlier ones. The stopwatch and the half
 * aeroplane are kept as separate pieces because they are recoloured, resized or mirrored.
 */
import { fastTruck } from '../figures';
import { icon } from '../picture';
import { burst, circle, line, moved, ring, solid } from '../shapes';

const PINK = '#E9708A';

/** A stopwatch that leaves speed lines behind; its face has radius 4.76 about the middle of a 13 wide canvas. */
const stopwatch = (colour: string) =>
  line('M2.13 7.22A4.76 4.76 0 1 1 6.89 11.98H3.92M6.89 7.22V4.84M5.7 1.27H8.08M.94 8.41H3.92M2.13 10.19H5.11', 0.856812, colour);

/** The right half of a jet seen from above, flying up: hull, wing and tail, then its two engines. */
const aeroplaneHalf =
  solid('M-.1-8.3C.7-8.3 1.15-6.9 1.15-5.6V-2.4L7.7 2.7V4.3L1.15 2.2V5.2L3.2 6.8V8L-.1 7.2z', '#0EAD69') +
  solid('M2.4-2.7H3.6V0H2.4zM4.8-.8H6V2H4.8z', '#0EAD69');

/**
 * SVG applies the rightmost transform first, so the jet is shrunk, turned clockwise to point to
 * the upper right, then placed. Its nose at about 0 -8.3 becomes 0 -7.14, then 5.05 -5.05, and
 * ends near 15.66 4.22. The hull starts at x -.1, so the half and its mirror image overlap by .2
 * and leave no seam down the middle.
 */
export const getAeroplaneXml = icon({
  width: 21,
  height: 21,
  body: moved('translate(10.61 9.27) rotate(45) scale(.86)', aeroplaneHalf + moved('scale(-1 1)', aeroplaneHalf)),
});

export const getCartXml = icon({
  width: 18,
  height: 18,
  body:
    line('M3.06 3.06H4.5L6.45 11.6H12.9Q13.5 11.6 13.7 11L15.03 5.91H5.15M6.45 11.6L5.9 13.2H13.44', 0.8, 'black') +
    ring([7.1, 14.14], 0.875, 0.79, 'black') +
    ring([13.44, 14.14], 0.875, 0.79, 'black'),
});

export const getDeliveryCartPinkSvgXml = icon({
  width: 19,
  height: 14,
  body: [
    line(
      'M2.3 10.73H1.9A.7.7 0 0 1 1.22 10.03V1.82A.7.7 0 0 1 1.92 1.12H11.65A.7.7 0 0 1 12.35 1.82V7.9M7.8 10.73H10.4M12.35 3.29H14.7Q15.2 3.29 15.45 3.7L16.92 6.2Q17.05 6.4 17.05 6.7V10.73H15.9M17.05 10.73H17.84M12.35 6.74H17',
      1.2,
      '#E9718B',
    ),
    ring([5.02, 10.73], 1.93, 1.14, '#E9718B'),
    ring([13.17, 10.73], 1.93, 1.14, '#E9718B'),
  ].join(''),
});

export const getGetItByDeliverySvg = icon({ width: 12, height: 10, body: moved('translate(.5 .56) scale(.724)', fastTruck) });

export const getTimerSvg = icon({ width: 13, height: 13, body: stopwatch(PINK) });
/**
 * The stroke shrinks along with the drawing, .856812 × .7055 being about .6. The scaled canvas
 * would be 9.17 wide, and the small negative shift settles it within 9.
 */
export const getWhiteTimerSvg = icon({ width: 9, height: 9, body: moved('translate(-.27 -.16) scale(.7055)', stopwatch('white')) });

export const getRedTimerSvg = icon({
  width: 12,
  height: 13,
  body: ring([6, 6.35], 5, 1, '#E52032') + line('M6 3.35V6.35L8 7.35', 1, '#E52032'),
});

/**
 * The hourglass is symmetrical about x 8.895, so a change to one side needs its mirror on the
 * other: 7.2 on the left pairs with 10.59 on the right.
 */
export const getTimerClockSvg = icon({
  width: 18,
  height: 17,
  body: [
    solid(burst([8.89, 8.55], 8.42, 7.3), 'white'),
    line(
      'M6.79 4.76H11M6.79 12.34H11M7.2 4.76V6.3Q7.2 7.2 8.2 8.1 8.7 8.55 8.2 9 7.2 9.9 7.2 10.8V12.34M10.59 4.76V6.3Q10.59 7.2 9.59 8.1 9.09 8.55 9.59 9 10.59 9.9 10.59 10.8V12.34',
      0.84,
      PINK,
    ),
    solid('M8.06 6.03H9.74L8.9 7.21z', PINK),
  ].join(''),
});

/**
 * The outline runs clockwise, while the handle opening and the two slots run anticlockwise. That
 * keeps them open under either SVG fill rule, so keep the directions when editing the path.
 */
export const getBagPinkXml = icon({
  width: 15,
  height: 18,
  body: solid(
    'M2.5 3.75H4.17A3.33 3.33 0 0 1 10.83 3.75H12.5A1.67 1.67 0 0 1 14.17 5.42V15.42A1.67 1.67 0 0 1 12.5 17.09H2.5A1.67 1.67 0 0 1 .83 15.42V5.42A1.67 1.67 0 0 1 2.5 3.75zM5.83 3.75H9.17A1.67 1.67 0 0 0 5.83 3.75zM4.17 5.42V7.09A.83.83 0 0 0 5.83 7.09V5.42zM9.17 5.42V7.09A.83.83 0 0 0 10.83 7.09V5.42z',
    PINK,
  ),
});

export const getLocatePinkXml = icon({
  width: 15,
  height: 18,
  body: solid('M7.38.78A7.03 7.03 0 0 1 14.41 7.81C14.41 11.6 10.3 15.3 7.38 17.97 4.46 15.3.35 11.6.35 7.81A7.03 7.03 0 0 1 7.38.78z', PINK),
});

/**
 * The arrow is an opening in the diamond, not a shape on top, so the background shows through it.
 * It runs against the direction of the outline, as the openings in the bag do.
 */
export const getDirectionsPinkXml = icon({
  width: 18,
  height: 18,
  body: solid(
    'M7.82.9A1.67 1.67 0 0 1 10.18.9L16.85 7.57A1.67 1.67 0 0 1 16.85 9.93L10.18 16.6A1.67 1.67 0 0 1 7.82 16.6L1.15 9.93A1.67 1.67 0 0 1 1.15 7.57zM5.67 11.25H7.33V8.75H10.67V10.84L13.58 7.92 10.67 5V7.09H6.5A.83.83 0 0 0 5.67 7.92z',
    PINK,
  ),
});

export const getLocate = icon({
  width: 15,
  height: 15,
  body:
    solid(circle([7.5, 7.5], 2.73), PINK) +
    ring([7.5, 7.5], 5.435, 1.33, PINK) +
    solid('M6.82 0H8.18V1.7H6.82zM6.82 13.3H8.18V15H6.82zM0 6.82H1.7V8.18H0zM13.3 6.82H15V8.18H13.3z', PINK),
});

export const getCompassXml = icon({
  width: 25,
  height: 25,
  body: ring([12.5, 12.33], 10, 2, '#1E1F20') + line('M16.74 8.09L14.62 14.45 8.26 16.57 10.38 10.21z', 2, '#1E1F20'),
});
