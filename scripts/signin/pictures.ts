/**
 * Paints the pictures of the sign-in screen, with the jewellery of the demo shop.
 * Run it after a change: npx tsx scripts/signin/pictures.ts
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { wordmark } from '../../demo/catalogue/pictures/brand';
import { piece } from '../../demo/catalogue/pictures/scenes';
import { withPhotos, type Look } from '../../demo/catalogue/studio';
import type { Picture } from '../../src/icons/picture';
import { sparkle } from '../../src/icons/shapes';
import { withPainter } from '../painter';

const assets = join(__dirname, '../../src/assets');

/**
 * The filter's area reaches half the shape's size beyond each side, because a blur spreads
 * outwards and would be cut off at a tighter edge.
 */
const soft = (id: string, blur: number) =>
  `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${blur}"/></filter>`;
/**
 * A gradient from top to bottom; x1 and x2 are equal, so the colour changes with height only.
 */
const fall = (id: string, [from, to]: [string, string]) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;

/**
 * Pairs run from top to bottom. The second wall colour is also laid over the upper right corner,
 * so a lighter one makes the text there harder to read. `top` is the upper face of a plinth and
 * `light` the beam across the niche.
 */
type Colours = { wall: [string, string]; niche: [string, string]; stone: [string, string]; top: string; light: string };

/**
 * Units of the drawing, not pixels: a scene is painted at three times this size, 1242 by 1119.
 */
const WIDTH = 414;
const HEIGHT = 373;
/** Where the pieces stand; the caption lies below. */
const FLOOR = 222;

/** A round plinth whose upper face lies at `y`. */
const plinth = (x: number, y: number, rx: number, top: string) =>
  `<path d="M${x - rx} ${y}V${HEIGHT}H${x + rx}V${y}z" fill="url(#stone)"/><path d="M${x - rx} ${y}V${HEIGHT}H${x + rx}V${y}z" fill="url(#round)"/>` +
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${rx * 0.2}" fill="${top}"/>`;

/**
 * A blurred ellipse that makes a piece seem to stand on its plinth. It refers to the filter
 * "near", so it shows properly only in a picture that defines it, as scene does.
 */
const shade = (x: number, y: number, rx: number, ry: number, opacity = 0.4) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="#2A0F1C" opacity="${opacity}" filter="url(#near)"/>`;

/**
 * A sparkle over a soft halo. The halo comes first, or it would veil the sparkle.
 */
const glint = (x: number, y: number, size: number) =>
  `<circle cx="${x}" cy="${y}" r="${size * 0.8}" fill="white" opacity=".5" filter="url(#near)"/><path d="${sparkle([x, y], size)}" fill="white"/>`;

/**
 * Returns path data, not an element. Ten points lie 36 degrees apart, starting at the top, by
 * turns at the full radius and at 0.45 of it. For star(52, 36, 13) the first is 52.00 23.00 and
 * the second, at radius 5.85, is 55.44 31.27.
 */
const star = (x: number, y: number, r: number) =>
  `M${Array.from({ length: 10 }, (_, index) => {
    const angle = (index * Math.PI) / 5;
    const reach = index % 2 ? r * 0.45 : r;
    return `${(x + Math.sin(angle) * reach).toFixed(2)} ${(y - Math.cos(angle) * reach).toFixed(2)}`;
  }).join('L')}z`;

/** The shadow of leaves on the wall. */
const leaves = (x: number, y: number, turn: number) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})" fill="#3A1226" opacity=".13" filter="url(#far)">${Array.from({ length: 9 }, (_, index) => {
    const side = index % 2 ? 1 : -1;
    return `<path transform="translate(0 ${index * 24}) rotate(${side * 58})" d="M0 0C16 -22 18 -64 0 -96C-18 -64 -16 -22 0 0"/>`;
  }).join('')}</g>`;

/** A niche in a wall with the light from the upper left; the pieces stand before it. */
function scene({ wall, niche, stone, top, light }: Colours, pieces: string): Picture {
  // SVG paints in document order, so the order of the body is the order of depth: wall, the
  // niche's shadow, niche, beam of light, leaves, dark corner, and the pieces last. The ids
  // defined here are what plinth, shade, glint and gift refer to, so those helpers belong in a
  // scene; renaming an id means changing them too.
  return {
    width: WIDTH * 3,
    height: HEIGHT * 3,
    viewBox: `0 0 ${WIDTH} ${HEIGHT}`,
    body:
      '<defs><filter id="drop" x="-20%" y="-20%" width="140%" height="140%"><feDropShadow dx="7" dy="9" stdDeviation="6" flood-color="#2A0F1C" flood-opacity=".3"/></filter>' +
      `${soft('near', 5)}${soft('far', 9)}${soft('haze', 26)}${fall('wall', wall)}${fall('niche', niche)}${fall('stone', stone)}${fall('paper', ['#E0758A', '#B84A63'])}${fall('lid', ['#F095A6', '#D5637A'])}${fall('ribbon', ['#F7D793', '#D59F48'])}` +
      '<linearGradient id="round"><stop offset="0" stop-color="#000" stop-opacity=".02"/><stop offset=".3" stop-color="#fff" stop-opacity=".28"/><stop offset="1" stop-color="#2A0F1C" stop-opacity=".34"/></linearGradient></defs>' +
      `<radialGradient id="corner" cx="1" cy="0" r=".62"><stop offset="0" stop-color="${wall[1]}"/><stop offset=".45" stop-color="${wall[1]}" stop-opacity=".6"/><stop offset="1" stop-color="${wall[1]}" stop-opacity="0"/></radialGradient>` +
      `<path d="M0 0H${WIDTH}V${HEIGHT}H0z" fill="url(#wall)"/>` +
      `<path d="M77 ${HEIGHT}V160a130 130 0 0 1 260 0V${HEIGHT}z" fill="#2A0F1C" opacity=".3" filter="url(#near)"/>` +
      `<path d="M77 ${HEIGHT}V160a130 130 0 0 1 260 0V${HEIGHT}z" fill="url(#niche)"/>` +
      `<path d="M-40 -20L150 -20L330 ${HEIGHT}L90 ${HEIGHT}z" fill="${light}" opacity=".34" filter="url(#haze)"/>` +
      leaves(392, -10, 38) +
      leaves(10, 70, -30) +
      // The upper corner is darker, as white text is shown there.
      `<path d="M0 0H${WIDTH}V${HEIGHT}H0z" fill="url(#corner)"/>` +
      pieces,
  };
}

const rose: Colours = {
  wall: ['#F3C3CB', '#B8566F'],
  niche: ['#FBE3E3', '#C4677E'],
  stone: ['#F2C4CB', '#A84862'],
  top: '#FBE6E7',
  light: '#FFF6EE',
};
const plum: Colours = {
  wall: ['#8A4763', '#3A1830'],
  niche: ['#B66C84', '#4C2140'],
  stone: ['#9C5672', '#381630'],
  top: '#C98BA0',
  light: '#FFD9C8',
};
const amber: Colours = {
  wall: ['#F0D3B0', '#A5663F'],
  niche: ['#FAEBD5', '#CB9361'],
  stone: ['#EFCFA9', '#96572F'],
  top: '#FBEEDB',
  light: '#FFFDF2',
};
const blush: Colours = {
  wall: ['#F7D5D0', '#C05F6B'],
  niche: ['#FDEEEA', '#E2949A'],
  stone: ['#F7D3CF', '#B0505F'],
  top: '#FDEFEC',
  light: '#FFFFFF',
};

/**
 * What the slides show. A look describes only the jewellery; its place and size are given where
 * piece is called, so the same look can be used at any scale.
 */
const silverRing: Look = { form: 'ring', motif: 'solitaire', metal: 'silver', stone: 'white', cut: 'round', pave: true };
const goldRing: Look = { form: 'ring', motif: 'halo', metal: 'gold', stone: 'white', cut: 'round', pave: true };
const heart: Look = { form: 'pendant', motif: 'heart', metal: 'rose', stone: 'white', cut: 'round', pave: true };
const jhumkas: Look = { form: 'jhumkas', motif: 'lotus', metal: 'gold', stone: 'pearl', cut: 'round' };
const studs: Look = { form: 'studs', motif: 'flower', metal: 'rose', stone: 'white', cut: 'round', pave: true };

/** A wrapped box whose foot stands at (x, y). */
function gift(x: number, y: number): string {
  // Loop and tail are drawn for one side only and start near the origin, which is the middle of
  // the bow. That lets a mirrored copy complete it.
  const loop = 'M0 0C-14 -34 -58 -44 -64 -20C-68 0 -30 8 0 0z';
  const tail = 'M-3 0C-10 14 -22 26 -36 32L-26 36L-24 46C-10 38 0 20 4 2z';
  // Draws the shape and its mirror image about x = 0, so changes to one half of the bow appear in
  // the other.
  const both = (drawing: string) => `${drawing}<g transform="scale(-1 1)">${drawing}</g>`;
  return (
    `<g filter="url(#drop)" transform="translate(${x} ${y})">` +
    '<path d="M-58 -84H58V0Q0 9 -58 0z" fill="url(#paper)"/><path d="M-58 -84H58V0Q0 9 -58 0z" fill="url(#round)"/>' +
    '<path d="M-13 -84H13V4.4Q0 4.8 -13 4.4z" fill="url(#ribbon)"/>' +
    '<path d="M-64 -106H64V-82Q0 -74 -64 -82z" fill="url(#lid)"/><path d="M-64 -106H64V-82Q0 -74 -64 -82z" fill="url(#round)" opacity=".7"/><path d="M-14 -106H14V-78.3Q0 -78 -14 -78.3z" fill="url(#ribbon)"/>' +
    `<g transform="translate(0 -108)">${both(`<path d="${tail}" fill="#C98F3C"/><path d="${loop}" fill="url(#ribbon)"/><path d="M-8 -4C-22 -20 -44 -28 -52 -18C-44 -10 -24 -4 -8 -4z" fill="#A86F24" opacity=".55"/>`)}<ellipse rx="10" ry="9" fill="#E5B660"/></g></g>`
  );
}

/**
 * The position of a slide is also its file name, img0 to img3, so reordering the list changes
 * which picture each file holds. Within a slide, later parts cover earlier ones: plinth, shadow,
 * piece, glint. On the plum slide the left plinth reaches x = 230 and the right one starts at 218,
 * so the right one, painted later, stands in front.
 */
const slides: Picture[] = [
  scene(rose, piece(heart, 207, 158, 68) + glint(234, 128, 9)),
  scene(
    plum,
    plinth(146, 200, 84, plum.top) +
      shade(148, 202, 54, 8) +
      piece(goldRing, 146, 160, 74) +
      glint(158, 170, 8) +
      plinth(290, 228, 72, plum.top) +
      shade(292, 230, 44, 7) +
      piece(silverRing, 290, 192, 62) +
      glint(300, 202, 7),
  ),
  scene(amber, plinth(207, FLOOR, 130, amber.top) + shade(207, FLOOR, 92, 10) + piece(jhumkas, 207, 126, 104) + glint(151, 98, 8)),
  scene(
    blush,
    plinth(207, FLOOR, 130, blush.top) +
      shade(162, FLOOR + 4, 74, 10) +
      gift(158, FLOOR + 6) +
      shade(276, FLOOR + 4, 44, 6, 0.3) +
      piece(studs, 272, 184, 58) +
      glint(246, 160, 6),
  ),
];

/** The wall behind the card of the guest's page. */
const background: Picture = {
  width: 828,
  height: 1722,
  viewBox: '0 0 414 861',
  body:
    `<defs><filter id="drop"><feDropShadow dx="7" dy="9" stdDeviation="6" flood-color="#2A0F1C" flood-opacity=".2"/></filter>${soft('far', 9)}${soft('haze', 34)}${fall('wall', ['#F9DEDB', '#DE95A2'])}</defs>` +
    '<path d="M0 0H414V861H0z" fill="url(#wall)"/><path d="M-80 -20L170 -20L420 881L60 881z" fill="#FFFFFF" opacity=".42" filter="url(#haze)"/>' +
    leaves(400, -20, 40) +
    leaves(-6, 120, -28) +
    leaves(430, 560, 34) +
    leaves(0, 700, -40),
};

/**
 * Three pixels for each unit of the view box, 510 by 150 for 170 by 50. Change both together, or
 * the proportions no longer agree.
 */
const logo: Picture = { width: 510, height: 150, viewBox: '0 0 170 50', body: wordmark(85, 44, 38, '#E9718B') };

/**
 * Shared by the trophy and the prize, but put into the defs of each, because every picture is a
 * document of its own and can't refer to another's ids. No direction is set, so the shine runs
 * from left to right across each shape.
 */
const GOLD =
  '<linearGradient id="gold"><stop offset="0" stop-color="#D9922B"/><stop offset=".34" stop-color="#FFE9A8"/><stop offset=".55" stop-color="#F6C55A"/><stop offset="1" stop-color="#B36E17"/></linearGradient>';

const trophy: Picture = {
  width: 312,
  height: 312,
  viewBox: '0 0 104 104',
  body:
    `<defs>${GOLD}</defs>` +
    '<path d="M26 20H12C10 42 20 54 36 56M78 20H92C94 42 84 54 68 56" stroke="#C9832A" stroke-width="6" stroke-linejoin="round"/><path d="M26 20H12C10 42 20 54 36 56M78 20H92C94 42 84 54 68 56" stroke="#F9D272" stroke-width="2.4" stroke-linejoin="round"/>' +
    '<path d="M46 62H58V82H46z" fill="url(#gold)"/><path d="M34 82H70L74 92H30z" fill="url(#gold)"/><path d="M26 92H78V99H26z" fill="#7A3B4E"/>' +
    '<path d="M24 10H80C80 44 70 66 52 68C34 66 24 44 24 10z" fill="url(#gold)"/><ellipse cx="52" cy="10" rx="28" ry="5" fill="#C9832A"/><ellipse cx="52" cy="9.4" rx="25" ry="3.4" fill="#8E5410"/>' +
    `<path d="${star(52, 36, 13)}" fill="#FFF8E2"/>`,
};

const prize: Picture = {
  width: 64,
  height: 64,
  viewBox: '0 0 16 16',
  body: `<defs>${GOLD}</defs><path d="M4 1H7.4L9.4 7H6.4zM12 1H8.6L6.6 7H9.6z" fill="#E9708A"/><circle cx="8" cy="10.4" r="5" fill="url(#gold)"/><path d="${star(8, 10.5, 3)}" fill="white"/>`,
};

async function main() {
  // The painter's function `soft` is renamed, as `soft` is already the blur helper above. All
  // painting is awaited inside this callback, so the painter isn't given up while a picture is
  // unfinished.
  await withPainter(async ({ soft: paint }) => {
    // For pictures that fill their whole rectangle, as JPEG has no transparency. The body goes
    // through withPhotos before it is painted, and the copy made with the spread leaves the
    // original picture unchanged.
    const photo = async (name: string, picture: Picture) => {
      const body = await withPhotos(picture.body, 3);
      writeFileSync(join(assets, `${name}.jpg`), await paint({ ...picture, body }, 'image/jpeg', 0.84));
    };
    // For drawings without a backdrop: PNG keeps the area around them transparent. They contain no
    // pieces, so withPhotos isn't needed.
    const cutout = async (name: string, picture: Picture) => writeFileSync(join(assets, `${name}.png`), await paint(picture, 'image/png'));
    // Each picture is awaited before the next begins, so only one is painted at a time.
    for (const [index, slide] of slides.entries()) await photo(`images/launcherImages/img${index}`, slide);
    await photo('images/login_bg', background);
    await cutout('images/prize', prize);
    await cutout('logo', logo);
    await cutout('trophy', trophy);
  });
}
main();
