/*
 * Draws ticks, crosses, information signs and other marks of state, mostly as a coloured disc with
 * a white sign over it. `rimmedDisc` and `sharpTick` hold the parts that several icons have in
 * common. The sign always follows the disc in the string, or the disc would hide it.
 */
import { icon } from '../picture';
import { cross, disc, line, ring, sharpLine, solid } from '../shapes';

const GREEN = '#0EAD69';
const ORANGE = '#F79009';

/** A tick with round ends and a sharp corner. */
const sharpTick = (d: string, width: number) => sharpLine(d, width, 'white', 'stroke-linecap="round"');

/**
 * The radius allows for the half of the rim that lies outside it, so the disc just fills its
 * canvas: a side of 20 and a rim of .5 give 9.75 + .25 = 10. The callers keep the rim at a
 * fortieth of the side.
 */
const rimmedDisc = (side: number, colour: string, rim: number) =>
  disc([side / 2, side / 2], (side - rim) / 2, colour, `stroke="white" stroke-width="${rim}"`);

const info = icon({
  width: 20,
  height: 20,
  body: rimmedDisc(20, ORANGE, 0.5) + solid('M9.07 7.45h1.72v6.94H9.07z', 'white') + disc([9.93, 5.29], 1.15, 'white'),
});

export const getGreenTickXml = icon({
  width: 50,
  height: 50,
  body: disc([25, 25], 25, GREEN) + sharpTick('M12.38 25.76L19.28 33.17 38.12 18.81', 3.29045),
});

export const getCircleCheckXml = icon({
  width: 17,
  height: 18,
  body: disc([8.5, 9.4617], 8.5, '#108043') + sharpTick('M4.21 9.72L6.56 12.24 12.96 7.36', 1.11875),
});

export const getCheckIconSvg = icon({
  width: 8,
  height: 9,
  body: disc([3.89, 4.55], 3.836, GREEN) + line('M2.26 4.55L3.35 5.63 5.52 3.46', 0.383599, 'white'),
});

export const getCheckIconLoyalty = icon({
  width: 8,
  height: 8,
  body: disc([3.89, 3.98], 3.836, '#F79903') + line('M2.26 3.98L3.35 5.07 5.52 2.89', 0.5, 'white'),
});

export const getPurpleSvgXml = icon({
  width: 17,
  height: 12,
  body: line('M1.7 5.81L6.3 10.1Q6.96 10.7 7.57 10.05L15.89 1.35', 2, '#7370BC'),
});

export const getWrongTickXml = icon({
  width: 30,
  height: 30,
  body: rimmedDisc(30, '#DA3A33', 0.75) + sharpLine(cross([14.75, 14.75], 10), 1.25, 'white'),
});

/**
 * Both names share one icon, so a change to `info` alters the warning too.
 */
export const getInfoXml = info;
export const getWarningXml = info;

export const getBlackInfoXml = icon({
  width: 15,
  height: 15,
  body: ring([7.52, 7.59], 6.65306, 0.950437, 'black') + solid('M6.83 6.36h1.33v3.99H6.83z', 'black') + disc([7.49, 4.99], 0.725, 'black'),
});

/**
 * The second arrow is the first turned half way round 10 10: a point at 13.75 5.42 returns at 6.25
 * 14.58. Change both together.
 */
export const getReorderXml = icon({
  width: 20,
  height: 20,
  body:
    disc([10, 10], 10, GREEN) +
    line('M5 10A3.33 3.33 0 0 1 8.33 6.67H15M13.75 5.42L15 6.67 13.75 7.92', 0.833333, 'white') +
    line('M15 10A3.33 3.33 0 0 1 11.67 13.33H5M6.25 12.08L5 13.33 6.25 14.58', 0.833333, 'white'),
});

/**
 * The hands are both 9.45 long and meet at the centre of the ring, so they must move with it.
 */
export const getRepairSuccessIcon = icon({
  width: 72,
  height: 72,
  body: rimmedDisc(72, ORANGE, 1.8) + ring([35.37, 35.27], 16.2, 2.025, 'white') + line('M35.37 25.82V35.27H44.82', 2.025, 'white'),
});
