/*
 * Turns a `Look` into SVG markup for one piece of jewellery, drawn around x = 200. `drawPiece`
 * finds the form's entry in `FORMS` and hands its draw function the look and a finish derived from
 * it; `layoutOf` gives callers the matching focus, middle and reach. The draw functions join
 * strings, and since SVG paints in document order, the order of joining decides what covers what:
 * back of a band, front, stones, then the motif. Several drawings refer to ids such as `link` and
 * `bead`, so the markup from `pieceDefinitions` has to stand in the same picture.
 */
import { textOutline } from './lettering';
import { ball, band, joint, plate, TONES, wire, type Metal } from './metals';
import { claw, hung, motif, type Finish, type Motif } from './motifs';
import { around, flatten, n, place, repeat, stations, type Point } from './shapes';
import { chip, gem, profile, type Cut, type Stone } from './stones';

export type Form =
  | 'ring'
  | 'band'
  | 'signet'
  | 'studs'
  | 'drops'
  | 'hoops'
  | 'jhumkas'
  | 'nosepin'
  | 'pendant'
  | 'station'
  | 'name'
  | 'engraved'
  | 'mangalsutra'
  | 'chain'
  | 'curb'
  | 'bracelet'
  | 'tennis'
  | 'bangle'
  | 'kada'
  | 'links'
  | 'anklet';

/** Everything that a picture of a piece depends on. */
export type Look = { form: Form; motif: Motif; metal: Metal; stone: Stone; cut: Cut; pave?: boolean; text?: string };

/** A fine chain: links are dashes of three widths laid over each other. */
const fineChain = (d: string, metal: Metal, width = 3) => {
  // Tones are picked by position: the first for the thread beneath, the third for the links, the
  // fifth for the highlights.
  const [deep, , mid, , shine] = TONES[metal];
  const layer = (colour: string, share: number, dash: string) =>
    `<path d="${d}" stroke="${colour}" stroke-width="${n(width * share)}" stroke-dasharray="${dash}"/>`;
  // Links and highlights must repeat at the same distance or they drift apart along the chain. At
  // width 3 a link is 5.1 long with a gap of 2.4, and a highlight is 3.57 with a gap of 3.93; both
  // add up to 7.5. The round caps add half the stroke width at either end of a dash, which closes
  // the gap between links.
  const [long, gap] = [width * 1.7, width * 0.8];
  return `<g fill="none" stroke-linecap="round">${layer(deep, 0.62, 'none')}${layer(mid, 1, `${n(long)} ${n(gap)}`)}${layer(shine, 0.34, `${n(long * 0.7)} ${n(long * 0.3 + gap)}`)}</g>`;
};

/**
 * Both ends lie above y = 0, so the chain seems to come in from outside the picture. Its lowest
 * point is (200, 204), and whatever hangs from it is positioned by that.
 */
const NECK = 'M84 -10C94 104 150 184 200 204C250 184 306 104 316 -10';
/**
 * Centred on the origin, so a drawing that uses it has to be moved into the picture afterwards.
 */
const WRIST = (rx: number, ry: number): Point[] => [...around(72, rx, ry), [0, -ry]];

/** Places on the nearer half of a loop that lies on a table, from left to right, with how far forward each lies. */
const nearSide = (rx: number, ry: number, count: number, spread = 0.8) =>
  Array.from({ length: count }, (_, index) => {
    // Angles run from left to right around 90 degrees, which is the nearest point because y grows
    // downwards. A spread of 0.8 goes from 162 to 18 degrees, so `near` rises from about 0.31 to 1
    // and falls again. A single place gets the middle, as the division would otherwise be by zero.
    const angle = Math.PI / 2 + (count > 1 ? (0.5 - index / (count - 1)) * Math.PI * spread : 0);
    return { x: Math.cos(angle) * rx, y: Math.sin(angle) * ry, near: Math.sin(angle) };
  });

/**
 * Drawn 16 long around the origin, so that `linked` can turn and scale each copy about its own
 * centre.
 */
const LINK = (metal: Metal) => `<g id="link">${wire('M-8 0C-8 -6 8 -6 8 0C8 6 -8 6 -8 0Z', metal, 4.4)}</g>`;

const isStone = (name: Motif) => ['solitaire', 'halo', 'trio', 'cluster'].includes(name);

function ring({ motif: name, metal, pave }: Look, finish: Finish): string {
  const { back, front } = band({ rx: 92, ry: 54, height: 13, thickness: 7 });
  // The trio counts as a stone too, so its larger radius has to be chosen before `isStone` is
  // asked.
  const radius = name === 'trio' || name === 'infinity' ? 50 : isStone(name) ? 38 : 42;
  // Chips under the motif are left out: with a radius of 38, those within 28.5 of the middle go.
  // The rest shrink towards the sides as `near` falls.
  const shoulders = pave
    ? nearSide(92, 54, 15, 0.7)
        .filter(({ x }) => Math.abs(x) > radius * 0.75)
        .map(({ x, y, near }) => chip(x, y, 2.2 + 2.6 * near))
        .join('')
    : '';
  return place(back + front + shoulders + motif(name, finish, 0, 56, radius), 200, 172);
}

function studs({ motif: name, metal }: Look, finish: Finish): string {
  // The post runs to the right from `x`, with the fastening across it near the far end. It is
  // drawn before the second stud, which therefore hides where it begins; that stud is the first
  // one's drawing, squeezed to 80% of its width to look turned away.
  const post = (x: number) => wire(`M${x} 0h46`, metal, 4) + wire(`M${x + 34} -9C${x + 22} -12 ${x + 22} 12 ${x + 34} 9`, metal, 5);
  return (
    place(`<g id="one">${motif(name, finish, 0, 0, 54)}</g>`, 132, 196, 1, -8) +
    `<g transform="translate(262 214)rotate(10)">${post(20)}<use xlink:href="#one" transform="scale(.8 1)"/></g>`
  );
}

/** Two of the same earring: drawn once and repeated. */
const pair = (drawing: string, left = 136, right = 264) => place(`<g id="one">${drawing}</g>`, left, 0) + repeat('one', right, 14);

function drops({ motif: name, metal }: Look, finish: Finish): string {
  const hook = wire('M16 92C18 60 -2 50 -6 70C-8 86 0 96 0 112', metal, 3.4);
  // The parts follow each other downwards, each starting about where the last one ends: the hook
  // stops at 112, the claw sits at 124, the chain spans 146 to 176 and the motif hangs from 182.
  // Moving one means moving those below it.
  return pair(
    hook +
      claw(metal, 0, 124, 9) +
      joint(metal, 0, 141, 4) +
      fineChain('M0 146V176', metal, 3) +
      joint(metal, 0, 180, 4) +
      hung(name, finish, 0, 182, 50),
  );
}

function hoops({ metal, pave, motif: name }: Look, finish: Finish): string {
  const { back, front } = band({ rx: 84, ry: 40, height: 15, thickness: 6 });
  const stones = pave
    ? nearSide(84, 40, 15, 0.86)
        .map(({ x, y, near }) => chip(x, y, 1.8 + 3 * near))
        .join('')
    : '';
  // The band is drawn lying down, stones included, and then turned by 82 degrees so that it stands
  // almost upright.
  const hoop = place(back + front + stones, 0, 0, 1, 82);
  // The charm stays outside the turned group so that it hangs straight, just below the hoop's
  // lower end, which is about 84 from the centre. Bars and stone settings leave the hoop without a
  // charm.
  const charm = name === 'bar' || isStone(name) ? '' : joint(metal, -4, 90, 4.5) + hung(name, finish, -4, 94, 27);
  return place(`<g id="one">${hoop}${charm}</g>`, 140, 168) + repeat('one', 268, 184);
}

function jhumkas({ metal, stone, motif: name }: Look, finish: Finish): string {
  const dome = 'M-47 40C-47 -6 -24 -30 0 -32C24 -30 47 -6 47 40Z';
  // The ribs fan out because each multiplies its x by a growing share: the one for 30 starts at
  // 7.5 near the top and ends at 33 by the rim. In the fringe, the group that defines `fringe` is
  // itself the middle drop, so the copies skip 0.
  const bell =
    `<path d="${dome}" fill="url(#wall)" stroke="${TONES[metal][0]}"/>` +
    [-30, -15, 0, 15, 30]
      .map(
        (x) =>
          `<path d="M${x * 0.25} -30C${x * 0.8} -14 ${x} 8 ${x * 1.1} 34" fill="none" stroke="${TONES[metal][1]}" stroke-width="1.4"/>`,
      )
      .join('') +
    wire('M-48 40H48', metal, 7) +
    [-36, -24, -12, 0, 12, 24, 36].map((x) => chip(x, 25, 4.6)).join('') +
    `<g id="fringe">${wire('M0 44v7', metal, 1.6)}${stone === 'pearl' ? gem(0, 57, 6) : ball(metal, 0, 57, 5.4)}</g>` +
    [-42, -28, -14, 14, 28, 42].map((x) => repeat('fringe', x, 0)).join('');
  // At a scale of 1.12 the top of the bell comes to 190 - 32 × 1.12, about 154, right under the
  // joint at 148.
  return pair(
    wire('M0 104V146', metal, 3.4) + motif(name, finish, 0, 104, 40) + joint(metal, 0, 148, 4.5) + place(bell, 0, 190, 1.12),
    130,
    270,
  );
}

function pendant({ motif: name, metal }: Look, finish: Finish): string {
  // Reaches from 203 to 226, around the lowest point of the chain and the top of the motif. It is
  // added last so that it passes in front of both.
  const bail = wire('M200 203C192 212 192 224 200 226C208 224 208 212 200 203Z', metal, 4.5);
  return fineChain(NECK, metal) + hung(name, finish, 200, 223, 64) + bail;
}

function station({ metal, motif: name }: Look, finish: Finish): string {
  const strand = 'M84 -10C92 130 138 236 200 244C262 236 308 130 316 -10';
  // Two places at either end are dropped, which keeps the motifs away from the upper ends of the
  // strand. The motif itself sits in `defs` and doesn't show there; what shows are its copies.
  const places = stations(flatten(strand), 62).slice(2, -2);
  return (
    `<defs><g id="one">${motif(name, finish, 0, 0, 20)}</g></defs>` +
    fineChain(strand, metal) +
    places.map(({ point: [x, y] }) => repeat('one', x, y)).join('')
  );
}

/** Long outlines are written once and filled twice. */
const lettersInMetal = (d: string, metal: Metal) =>
  `<defs><path id="word" d="${d}"/></defs><use xlink:href="#word" fill="${TONES[metal][0]}" stroke="${TONES[metal][0]}" stroke-width="10" transform="translate(5 9)"/><use xlink:href="#word" fill="url(#face)" stroke="${TONES[metal][1]}" stroke-width="7"/>`;

function name({ metal, text = 'Aanya' }: Look): string {
  const { d, width } = textOutline(text, 'script');
  // Short names keep the scale of 0.28, long ones shrink to 226 across. An outline 500 wide
  // becomes 140, while one 1000 wide gets 0.226.
  const scale = Math.min(0.28, 226 / width);
  // The joints sit 6 inside the edges of the word. For a word 140 wide they are at 136 and 264,
  // and the lettering starts at 130, which is why 6 is taken off again below.
  const [left, right] = [200 - (width * scale) / 2 + 6, 200 + (width * scale) / 2 - 6];
  return (
    fineChain(`M70 -10C74 90 ${n(left - 22)} 176 ${n(left)} 212M330 -10C326 90 ${n(right + 22)} 176 ${n(right)} 212`, metal) +
    place(lettersInMetal(d, metal), left - 6, 244, scale) +
    joint(metal, left, 214, 5) +
    joint(metal, right, 214, 5)
  );
}

/**
 * Centred on the origin, 156 by 40, and shared by the engraved bar and the bar of the link
 * bracelet.
 */
const BAR = 'M-78 -14C-78 -18 -75 -20 -72 -20L72 -20C75 -20 78 -18 78 -14L78 14C78 18 75 20 72 20L-72 20C-75 20 -78 18 -78 14Z';
function engraved({ metal, text = 'forever', motif: shape }: Look): string {
  const face =
    shape === 'coin'
      ? `<circle cx="1" cy="3" r="58" fill="${TONES[metal][0]}"/><circle r="57" fill="url(#face)" stroke="${TONES[metal][1]}"/>`
      : plate(BAR, metal, 2);
  const { d, width } = textOutline(text, 'script');
  // The limits leave a margin inside the plate: 92 of the coin's 114 across, 128 of the bar's 156.
  const scale = Math.min(0.085, (shape === 'coin' ? 92 : 128) / width);
  const cut = `<path d="${d}" fill="${TONES[metal][0]}"/>`;
  // The bar ends at 122 and 278 in the picture, so these joints sit just outside it, where the two
  // chains arrive. A coin has one joint at the top instead and hangs from the unbroken neck chain.
  const chainEnds = shape === 'coin' ? '' : joint(metal, 116, 232, 5) + joint(metal, 284, 232, 5);
  return (
    fineChain(shape === 'coin' ? NECK : 'M66 -10C70 100 90 190 114 230M334 -10C330 100 310 190 286 230', metal) +
    chainEnds +
    (shape === 'coin' ? joint(metal, 200, 212, 6) : '') +
    place(face + place(cut, (-width * scale) / 2, 10, scale), 200, shape === 'coin' ? 272 : 232)
  );
}

function mangalsutra({ motif: pendantMotif, metal }: Look, finish: Finish): string {
  // Places above the picture are removed before the beads are numbered, so the pattern starts with
  // the first bead that remains.
  const beads = stations(flatten(NECK), 10.4).filter(({ point }) => point[1] > -8);
  // Beads 3, 9, 15 and so on, counted from 0, are metal balls; the others copy `bead`. There is no
  // thread underneath: black beads 9.8 across at steps of 10.4 nearly touch and make the line
  // themselves.
  const strand = beads.map(({ point: [x, y] }, index) => (index % 6 === 3 ? ball(metal, x, y, 4.6) : repeat('bead', x, y))).join('');
  return strand + wire('M186 202C190 214 210 214 214 202', metal, 3) + hung(pendantMotif, finish, 200, 208, 54);
}

/**
 * Needs the `link` definition, which `pieceDefinitions` supplies for `curb` and `links` alone.
 * Each copy is turned along the line, and `near` may scale it by its height in the drawing.
 */
const linked = (line: Point[], step: number, closed: boolean, near: (y: number) => number = () => 1) =>
  stations(line, step, closed)
    .map(({ point: [x, y], angle }) => repeat('link', x, y, near(y), angle))
    .join('');

const chain = ({ metal }: Look) =>
  fineChain('M84 -10C92 130 128 262 200 290C272 262 308 130 316 -10M112 -10C120 120 148 216 200 236C252 216 280 120 288 -10', metal, 4.4);
/**
 * Takes no look, since the metal is already in the definition of `link`. Steps of 12.6 are shorter
 * than a link's 16, so neighbours overlap.
 */
const curb = () => linked(flatten('M92 -14C96 120 130 262 200 282C270 262 304 120 308 -14'), 12.6, false);

/**
 * Links at the far side of the wrist loop, y = -74, shrink to about 0.64; those at the near side,
 * y = 74, come to almost 1.
 */
const lying = (y: number) => 0.82 + y / 420;
const links = ({ metal, motif: shape }: Look, finish: Finish) =>
  place(
    linked(WRIST(138, 74), 12.6, true, lying) +
      (shape === 'bar' ? place(plate(BAR, metal, 2.4), 0, 78, 0.62) : motif(shape, finish, 0, 78, 28)),
    200,
    190,
  );

function bracelet({ motif: shape, metal }: Look, finish: Finish): string {
  // A curve like this reaches three quarters of the way to its control points, so 100 gives a half
  // height of 75, the same as in `nearSide` below. Change both together.
  const loop = `M-140 0C-140 -100 140 -100 140 0C140 100 -140 100 -140 0Z`;
  // Of nine places, the middle three lie within 44 of the centre, at 0 and about 42 to either
  // side, where the motif goes. Six claws remain.
  const beads = nearSide(140, 75, 9, 0.78)
    .filter(({ x }) => Math.abs(x) > 44)
    .map(({ x, y }) => claw(metal, x, y, 7))
    .join('');
  return place(fineChain(loop, metal, 4.2) + beads + motif(shape, finish, 0, 76, 42), 200, 178);
}

/**
 * Stones are sorted from far to near, so that nearer and larger ones overlap those behind. The
 * radius grows from 4.35 at the back to 8.05 at the front, and a slightly lower metal circle under
 * each stone shows as its setting.
 */
const tennis = ({ metal }: Look) =>
  place(
    stations(WRIST(140, 74), 17.5, true)
      .map(({ point: [x, y] }) => ({ x, y, radius: 6.2 + y / 40 }))
      .sort((a, b) => a.y - b.y)
      .map(
        ({ x, y, radius }) =>
          `<circle cx="${n(x)}" cy="${n(y + 1.2)}" r="${n(radius * 1.25)}" fill="${TONES[metal][1]}"/>` + gem(x, y, radius),
      )
      .join(''),
    200,
    188,
  );

function bangle({ motif: shape, pave }: Look, finish: Finish): string {
  const { back, front } = band({ rx: 142, ry: 74, height: 14, thickness: 7 });
  // The 34 on either side of the middle that stay empty are covered by the motif, whose size is
  // 36.
  const stones = pave
    ? nearSide(142, 74, 17, 0.7)
        .filter(({ x }) => Math.abs(x) > 34)
        .map(({ x, y, near }) => chip(x, y, 2.4 + 2.4 * near))
        .join('')
    : '';
  return place(back + front + stones + motif(shape, finish, 0, 75, 36), 200, 176);
}

function kada({ metal }: Look): string {
  const { back, front } = band({ rx: 140, ry: 72, height: 34, thickness: 10 });
  // Drawn from left to right with a sweep flag of 0, these arcs bend through the lower half and so
  // stay on the front of the band.
  const grooves = [-9, 9]
    .map(
      (y) => `<path d="M-140 ${y}A140 72 0 0 0 140 ${y}" fill="none" stroke="${TONES[metal][0]}" stroke-opacity=".7" stroke-width="1.6"/>`,
    )
    .join('');
  // The diamonds keep their height but narrow with `near`, from 12 across in the middle to about 1
  // at the sides, which makes the pattern seem to curve away.
  const pattern = nearSide(140, 72, 21, 0.94)
    .map(
      ({ x, y, near }) =>
        `<path d="M${n(x - 6 * near)} ${n(y)}L${n(x)} ${n(y - 6)}L${n(x + 6 * near)} ${n(y)}L${n(x)} ${n(y + 6)}Z" fill="${TONES[metal][0]}" fill-opacity=".75"/>`,
    )
    .join('');
  return place(back + front + grooves + pattern, 200, 190);
}

function plainBand({ metal, pave }: Look): string {
  const { back, front } = band({ rx: 100, ry: 58, height: 26, thickness: 9 });
  const trim = pave
    ? nearSide(100, 58, 17, 0.9)
        .map(({ x, y, near }) => chip(x, y, 2.4 + 4.2 * near))
        .join('')
    : `<path d="M-100 -5A100 58 0 0 0 100 -5M-100 5A100 58 0 0 0 100 5" fill="none" stroke="${TONES[metal][0]}" stroke-opacity=".55" stroke-width="1.8"/>`;
  return place(back + front + trim, 200, 190);
}

function signet({ metal, stone }: Look): string {
  const { back, front } = band({ rx: 94, ry: 54, height: 20, thickness: 9 });
  const top = 'M-44 -14C-44 -30 -34 -36 0 -36C34 -36 44 -30 44 -14L44 14C44 30 34 36 0 36C-34 36 -44 30 -44 14Z';
  // The outline is used twice, the second time at 78%, which leaves a rim. Black is the only stone
  // that changes the drawing: a dark face with a pale gleam.
  return place(
    back +
      front +
      place(
        plate(top, metal, 3) +
          `<path d="${top}" transform="scale(.78)" fill="${stone === 'black' ? '#15171b' : 'url(#face)'}" stroke="${TONES[metal][0]}" stroke-width="1.6"/>` +
          (stone === 'black' ? '<path d="M-26 -20L6 -25L-14 10L-31 8Z" fill="#fff" fill-opacity=".16"/>' : ''),
        0,
        56,
      ),
    200,
    172,
  );
}

const CHARMS: Motif[] = ['heart', 'star', 'moon', 'drop'];
function anklet({ metal, motif: shape, stone }: Look, finish: Finish): string {
  // Both strands share their end points, where the two balls at the end of the drawing cover the
  // joins. Their lowest points are near 188 and 224.
  const [upper, lower] = ['M22 112C96 214 304 214 378 112', 'M22 112C84 262 316 262 378 112'];
  const bead = `<g id="drip">${wire('M0 0v8', metal, 1.8)}${stone === 'pearl' ? gem(0, 14, 6.4) : ball(metal, 0, 13, 5.6)}</g>`;
  const charm = (name: Motif) => joint(metal, 0, 6, 3.4) + hung(name, finish, 0, 9, 19);
  // Odd places get a bead, even ones a charm. With `bar` the charms differ: places 0, 2, 4 and 6
  // show heart, star, moon and drop, and place 8 starts over. Any other motif is drawn once, in
  // `defs`, and copied.
  const hang = ({ point: [x, y] }: { point: Point }, index: number) =>
    index % 2 ? repeat('drip', x, y) : shape === 'bar' ? place(charm(CHARMS[(index / 2) % 4]), x, y) : repeat('charm', x, y);
  const hidden = `<defs>${bead}${shape === 'bar' ? '' : `<g id="charm">${charm(shape)}</g>`}</defs>`;
  return (
    hidden +
    fineChain(upper, metal, 3.2) +
    fineChain(lower, metal, 3.6) +
    stations(flatten(lower), 36).slice(2, -2).map(hang).join('') +
    ball(metal, 22, 112, 5) +
    ball(metal, 378, 112, 5)
  );
}

/**
 * The pin starts beneath the motif, which is drawn afterwards and hides the join.
 */
const nosepin = ({ metal, motif: shape }: Look, finish: Finish) =>
  wire('M206 206C230 240 262 262 296 262C318 262 322 236 304 232', metal, 6) + motif(shape, finish, 178, 178, 62);

type Drawing = {
  draw: (look: Look, finish: Finish) => string;
  /** Where the eye goes first. */
  focus: Point;
  /** Hangs from above the picture, or else lies on the ground, `reach` wide around its middle. */
  hangs?: boolean;
  /**
   * Given in the coordinates the draw function uses, like `focus`, so a drawing that is moved
   * needs new numbers here.
   */
  middle: Point;
  reach: number;
};

/**
 * The `Record` type makes the compiler ask for an entry whenever a form is added.
 */
const FORMS: Record<Form, Drawing> = {
  ring: { draw: ring, focus: [200, 226], middle: [200, 190], reach: 110 },
  band: { draw: plainBand, focus: [200, 236], middle: [200, 194], reach: 114 },
  signet: { draw: signet, focus: [200, 228], middle: [200, 188], reach: 112 },
  studs: { draw: studs, focus: [136, 198], middle: [208, 204], reach: 134 },
  drops: { draw: drops, focus: [136, 232], middle: [200, 186], reach: 130 },
  hoops: { draw: hoops, focus: [140, 190], middle: [204, 180], reach: 130 },
  jhumkas: { draw: jhumkas, focus: [130, 190], middle: [200, 174], reach: 132 },
  nosepin: { draw: nosepin, focus: [178, 178], middle: [216, 196], reach: 110 },
  pendant: { draw: pendant, focus: [200, 276], hangs: true, middle: [200, 200], reach: 60 },
  station: { draw: station, focus: [200, 236], hangs: true, middle: [200, 150], reach: 120 },
  name: { draw: name, focus: [200, 232], hangs: true, middle: [200, 170], reach: 120 },
  engraved: { draw: engraved, focus: [200, 246], hangs: true, middle: [200, 170], reach: 90 },
  mangalsutra: { draw: mangalsutra, focus: [200, 246], hangs: true, middle: [200, 190], reach: 70 },
  chain: { draw: chain, focus: [200, 262], hangs: true, middle: [200, 170], reach: 100 },
  curb: { draw: curb, focus: [200, 268], hangs: true, middle: [200, 170], reach: 100 },
  bracelet: { draw: bracelet, focus: [200, 252], middle: [200, 190], reach: 142 },
  tennis: { draw: tennis, focus: [200, 258], middle: [200, 190], reach: 150 },
  bangle: { draw: bangle, focus: [200, 248], middle: [200, 188], reach: 148 },
  kada: { draw: kada, focus: [200, 258], middle: [200, 192], reach: 146 },
  links: { draw: links, focus: [200, 264], middle: [200, 198], reach: 148 },
  anklet: { draw: anklet, focus: [200, 246], middle: [200, 190], reach: 178 },
};

/**
 * The finish repeats the parts of the look that motifs need; `letter` stays undefined when there
 * is no text.
 */
export const drawPiece = (look: Look) => FORMS[look.form].draw(look, { metal: look.metal, pave: look.pave, letter: look.text?.[0] });
/**
 * Returns the shared table entry itself, so callers must not change it.
 */
export const layoutOf = ({ form }: Look) => FORMS[form];

/** What a piece's drawing repeats, besides its stones. */
export const pieceDefinitions = ({ form, metal }: Look) =>
  (form === 'curb' || form === 'links' ? LINK(metal) : '') +
  (form === 'mangalsutra'
    ? '<g id="bead"><circle r="4.9" fill="#17161a"/><circle cx="-1.6" cy="-1.7" r="1.3" fill="#fff" fill-opacity=".75"/></g>'
    : '');

/** A ring from the side: the whole hoop, with its stone's crown and pavilion in a basket of prongs. */
export function ringFromSide({ metal, stone, motif: shape }: Look): string {
  const size = shape === 'solitaire' ? 40 : 33;
  // `side` mirrors the prong. For size 40 its tip is at 40.8 across and 40 up, where the metal
  // balls sit.
  const prong = (side: 1 | -1) =>
    wire(`M${side * 6} 0C${side * 12} -14 ${side * size} -18 ${side * size * 1.02} -${size * 0.9 + 4}`, metal, 5);
  // An arc that ends exactly where it starts isn't drawn at all, hence the end at 199.9. The hoop
  // has its centre at y = 230, and the setting stands on its top.
  return (
    wire('M200 132A98 98 0 1 1 199.9 132Z', metal, 17) +
    place(
      prong(1) + prong(-1) + profile(stone, 0, -size * 0.85, size) + ball(metal, size, -size, 3.6) + ball(metal, -size, -size, 3.6),
      200,
      130,
    )
  );
}
