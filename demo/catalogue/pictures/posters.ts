/*
 * Builds finished SVG pictures as strings: posters, backdrops, medallions, tickets, a shop front
 * and icons. A mood names a colour scheme in `MOODS`; `wall` turns its two background colours into
 * the gradient `mood`, which the backgrounds then fill themselves with. `poster` first breaks its
 * title by measured width, then stacks the words with a running `y` and paints them over the disc
 * and the pieces. `locked` works on a finished picture, putting its layer in front of the first
 * closing tag so that it covers everything before it.
 */
import { pendantOf, type Look } from '../studio';
import { wordmark } from './brand';
import { lettering, textWidth } from './lettering';
import { n, piece, svg } from './scenes';

/** Colour schemes: the background from light to dark, the disc behind the pieces, the text and the accents. */
const MOODS = {
  blush: { wall: ['#fdeeee', '#f6c6cf'], disc: '#fff6f5', ink: '#6b2438', accent: '#d9536f' },
  cream: { wall: ['#fff8ec', '#f0d9ae'], disc: '#fffdf7', ink: '#5c3f14', accent: '#b47a21' },
  sage: { wall: ['#f1f6ee', '#c6d8c2'], disc: '#fafdf8', ink: '#25432f', accent: '#4f7d5b' },
  lilac: { wall: ['#f7f2fb', '#d9cbe9'], disc: '#fdfbff', ink: '#44295e', accent: '#8a5cb4' },
  sky: { wall: ['#eff7fb', '#c2dcea'], disc: '#fafdff', ink: '#1d4258', accent: '#3f7f9f' },
  night: { wall: ['#4c2a45', '#1f1326'], disc: '#6a3a58', ink: '#ffe9e4', accent: '#f2b6a4' },
};
/**
 * Derived from the table, so a new scheme there becomes a valid mood by itself.
 */
export type Mood = keyof typeof MOODS;

/** A piece in a picture: its centre is at (x, y), and it extends by `reach` to either side. */
export type Placed = { look: Look; x: number; y: number; reach: number; turn?: number };

/**
 * `turn` is in degrees around the piece's own centre, so turning doesn't move it. Later pieces
 * cover earlier ones.
 */
const placed = (pieces: Placed[]) =>
  pieces
    .map(({ look, x, y, reach, turn }) =>
      turn ? `<g transform="rotate(${turn} ${x} ${y})">${piece(look, x, y, reach)}</g>` : piece(look, x, y, reach),
    )
    .join('');

/**
 * The direction is in fractions of the filled shape: by default from the top left corner to the
 * bottom right, whatever the picture's size.
 */
const wall = ([light, deep]: string[], direction = 'x1="0" y1="0" x2="1" y2="1"') =>
  `<linearGradient id="mood" ${direction}><stop offset="0" stop-color="${light}"/><stop offset="1" stop-color="${deep}"/></linearGradient>`;

/** Breaks a heading into lines that fit into the space. */
function broken(text: string, size: number, space: number): string[] {
  // There is at least one line in the result, even for an empty text, because `split` then still
  // returns one entry.
  const result: string[] = [];
  for (const word of text.split(' ')) {
    // For the first word there is no line to extend and this string is meaningless; the length
    // check below keeps it from being used.
    const longer = `${result[result.length - 1]} ${word}`;
    // A word is added to the last line while that still fits. A single word wider than the space
    // gets a line of its own and sticks out, since words are never divided.
    if (result.length && textWidth(longer, size) <= space) result[result.length - 1] = longer;
    else result.push(word);
  }
  return result;
}

/** As few lines as possible, all about equally long. */
function lines(text: string, size: number, space: number): string[] {
  // Filling each line as far as it goes gives the smallest number of lines, which the loop then
  // keeps.
  let best = broken(text, size, space);
  // Narrows the space by a quarter of the letter size until one more line would be needed. Four
  // words of 100 with spaces of 20 break into three and one at a width of 350, but into two and
  // two from 330 down to 220. `size` has to be above zero, or the width would never shrink.
  for (let width = space; width > 0; width -= size / 4) {
    const narrower = broken(text, size, width);
    if (narrower.length > best.length) break;
    best = narrower;
  }
  return best;
}

export type Poster = {
  width: number;
  height: number;
  mood: Mood;
  kicker?: string;
  title: string;
  line?: string;
  button?: string;
  /**
   * Letter size of the title, 16% of the height if left out. The other words are sized from it.
   */
  size?: number;
  /**
   * Positions are in the poster's own coordinates. Nothing moves the pieces onto the disc, so the
   * caller has to aim for it.
   */
  pieces: Placed[];
  side?: 'left' | 'top';
};

/** Words on one side, jewellery on a pale disc on the other. */
export function poster({ width, height, mood, kicker, title, line, button, size = height * 0.16, pieces, side = 'left' }: Poster): string {
  const { wall: colours, disc, ink, accent } = MOODS[mood];
  const centred = side === 'top';
  const x = centred ? width / 2 : width * 0.065;
  // On the left, the words may reach to just before the disc, whose centre is at 0.76 of the width
  // and whose radius is 0.47 of the height; 0.49 leaves a small gap. At 1000 by 400 that is 760 -
  // 196 - 65 = 499. Keep these shares in step with the disc's numbers further down.
  const space = centred ? width * 0.86 : width * 0.76 - height * 0.49 - x;
  const heading = lines(title, size, space);
  const anchor = centred ? 'middle' : 'start';
  // Small text follows the title but stays at 13 or more, so it remains readable on low posters.
  const small = Math.max(size * 0.38, 13);
  // Adds up the height of all the words in advance, so each share has to cover what the steps
  // below add to `y`.
  const block = (kicker ? small * 1.8 : 0) + heading.length * size * 1.02 + (line ? small * 1.8 : 0) + (button ? small * 3.3 : 0);
  // Text is placed by its baseline, so the start is moved down by the height of small letters.
  // With a height of 400, a kicker, two title lines of 64 and a button, the block is about 255
  // high and `y` starts near 92. Under `top` the words start near the upper edge instead.
  let y = centred ? height * 0.08 + small : (height - block) / 2 + small * 0.8;
  let words = '';
  if (kicker) {
    words += lettering(kicker.toUpperCase(), { x, y, size: small * 0.8, face: 'sans', fill: accent, tracking: 16, anchor });
    y += small * 0.8;
  }
  for (const text of heading) {
    // `y` moves to the bottom of the line first; the baseline then sits 16% of the size higher,
    // which leaves room for letters that reach below it.
    y += size * 1.02;
    words += lettering(text, { x, y: y - size * 0.16, size, fill: ink, anchor });
  }
  if (line) {
    y += small * 1.5;
    words += lettering(line, { x, y, size: small, face: 'sans', fill: ink, anchor });
  }
  if (button) {
    // Measured with the same size, face and tracking as the label below, or the padding of 1.2
    // `small` on either side would be off.
    const wide = textWidth(button, small * 0.9, 'sans', 4) + small * 2.4;
    const left = centred ? x - wide / 2 : x;
    // This step of 1.2 and the button's height of 2.1 make up the 3.3 reserved in `block`.
    y += small * 1.2;
    words +=
      `<rect x="${n(left)}" y="${n(y)}" width="${n(wide)}" height="${n(small * 2.1)}" rx="${n(small * 1.05)}" fill="${accent}"/>` +
      lettering(button, {
        x: left + wide / 2,
        y: y + small * 1.36,
        size: small * 0.9,
        face: 'sans',
        fill: mood === 'night' ? '#3a1f35' : '#fff',
        tracking: 4,
        anchor: 'middle',
      });
  }
  // Centre and radius of the disc: in the lower part under centred words, otherwise on the right.
  const [dx, dy, radius] = centred ? [width / 2, height * 0.72, width * 0.42] : [width * 0.76, height * 0.52, height * 0.47];
  // Background, disc and ring come first, then the pieces, and the words last, so that no piece
  // can hide them.
  return svg(
    width,
    height,
    wall(colours),
    `<path fill="url(#mood)" d="M0 0H${width}V${height}H0Z"/><circle cx="${n(dx)}" cy="${n(dy)}" r="${n(radius)}" fill="${disc}" fill-opacity=".72"/>` +
      `<circle cx="${n(dx)}" cy="${n(dy)}" r="${n(radius * 1.09)}" fill="none" stroke="${disc}" stroke-opacity=".7" stroke-width="1.5"/>${placed(pieces)}${words}`,
  );
}

/** A poster under a pale layer with a padlock, for an offer that isn't unlocked yet. */
export const locked = (width: number, height: number, picture: string) =>
  picture.replace(
    '</svg>',
    `<path fill="#fff" fill-opacity=".22" d="M0 0H${width}V${height}H0Z"/><g transform="translate(${width / 2} ${height * 0.42})"><circle r="40" fill="#6B2438"/><path d="M-11 -4V-12A11 11 0 0 1 11 -12V-4" fill="none" stroke="#fff" stroke-width="5"/><rect x="-18" y="-5" width="36" height="27" rx="5" fill="#fff"/></g></svg>`,
  );

/** A background in one colour scheme, with a few dots of light. */
export const backdrop = (width: number, height: number, mood: Mood) => {
  const { wall: colours, accent } = MOODS[mood];
  // Multiples of 137 and 61, wrapped at the edges, scatter the dots without chance, so the same
  // arguments give the same picture. At a width of 400 the dot with index 3 lands at x = 411 - 400
  // = 11. The radii go 1, 1.7, 2.4 and start over.
  const lights = Array.from(
    { length: 26 },
    (_, index) => `<circle cx="${(index * 137) % width}" cy="${(index * 61) % height}" r="${n(1 + (index % 3) * 0.7)}"/>`,
  ).join('');
  return svg(
    width,
    height,
    wall(colours),
    `<path fill="url(#mood)" d="M0 0H${width}V${height}H0Z"/><g fill="${accent}" fill-opacity=".55">${lights}</g>`,
  );
};

/** A round picture of one piece for menus and tiles. */
export function medallion(look: Look, mood: Mood): string {
  const { wall: colours, disc } = MOODS[mood];
  // Looks for which `pendantOf` finds something are drawn lower and smaller than the others.
  const [y, reach] = pendantOf(look) ? [112, 52] : [98, 72];
  // The picture is clipped at a radius of 94 while the thin ring runs at 99, which leaves a clear
  // gap between them.
  return svg(
    200,
    200,
    wall(colours) + '<clipPath id="edge"><circle cx="100" cy="100" r="94"/></clipPath>',
    `<circle cx="100" cy="100" r="99" fill="none" stroke="${colours[1]}" stroke-width="1.6"/><g clip-path="url(#edge)"><path fill="url(#mood)" d="M0 0H200V200H0Z"/><circle cx="92" cy="84" r="70" fill="${disc}" fill-opacity=".6"/>${piece(look, 100, y, reach)}</g>`,
  );
}

/** A wide strip of plain words, such as a promise or a coupon. */
export function ticket(width: number, height: number, mood: Mood, title: string, line: string): string {
  const { wall: colours, ink, accent } = MOODS[mood];
  // Radius of the half circles cut into the middle of both short ends. Their arcs have the
  // opposite sweep flag to the rounded corners, which is what makes them curve inwards.
  const notch = height * 0.09;
  // Each text is measured at a trial size and scaled to 80% of the width, up to a limit set by the
  // height. On a ticket of 600 by 200, a title 600 wide at the trial size of 60 gets 480 × 60 /
  // 600 = 48, below the limit of 68.
  return svg(
    width,
    height,
    wall(colours),
    `<path fill="url(#mood)" d="M12 0H${width - 12}A12 12 0 0 1 ${width} 12V${n(height / 2 - notch)}A${n(notch)} ${n(notch)} 0 0 0 ${width} ${n(height / 2 + notch)}V${height - 12}A12 12 0 0 1 ${width - 12} ${height}H12A12 12 0 0 1 0 ${height - 12}V${n(height / 2 + notch)}A${n(notch)} ${n(notch)} 0 0 0 0 ${n(height / 2 - notch)}V12A12 12 0 0 1 12 0Z"/>` +
      `<rect x="${n(height * 0.14)}" y="${n(height * 0.1)}" width="${n(width - height * 0.28)}" height="${n(height * 0.8)}" rx="8" fill="none" stroke="${accent}" stroke-opacity=".55" stroke-dasharray="5 5"/>` +
      lettering(title, {
        x: width / 2,
        y: height * 0.52,
        size: Math.min(height * 0.34, (width * 0.8 * height * 0.3) / textWidth(title, height * 0.3)),
        fill: ink,
        anchor: 'middle',
      }) +
      lettering(line, {
        x: width / 2,
        y: height * 0.74,
        size: Math.min(height * 0.13, (width * 0.8 * height * 0.12) / textWidth(line, height * 0.12, 'sans', 4)),
        face: 'sans',
        tracking: 4,
        fill: accent,
        anchor: 'middle',
      }),
  );
}

/** A shop front with its name over the door. */
export function storefront(mood: Mood, place: string): string {
  const { wall: colours, disc, ink, accent } = MOODS[mood];
  // The upper rectangle is fully round at its ends, because 90 is half its width; the second one
  // squares off the lower corners. The three stands get lower with `index`, and the balls sink
  // with them: the first mound peaks at 317 and its ball reaches down to 318.
  const window = (x: number) =>
    `<rect x="${x}" y="190" width="180" height="190" rx="90" fill="#fffaf3"/><rect x="${x}" y="280" width="180" height="100" fill="#fffaf3"/><path d="M${x + 20} 350h140" stroke="${accent}" stroke-width="3"/>` +
    [36, 90, 144]
      .map(
        (dx, index) =>
          `<path d="M${x + dx - 16} 350c0-${44 - index * 6} 32-${44 - index * 6} 32 0Z" fill="${colours[1]}"/><circle cx="${x + dx}" cy="${312 + index * 4}" r="6" fill="${accent}"/>`,
      )
      .join('');
  // Coordinates are fixed for 800 by 460, with the windows mirrored around x = 400. `wordmark`
  // goes on the sign, while `place` is written on the ground at the bottom.
  return svg(
    800,
    460,
    wall(colours, 'x1="0" y1="0" x2="0" y2="1"'),
    `<path fill="url(#mood)" d="M0 0H800V460H0Z"/><path fill="${disc}" d="M80 90H720V410H80Z"/><path fill="${ink}" d="M60 76H740V150H60Z"/>${wordmark(400, 126, 26, '#fff')}` +
      `${window(120)}${window(500)}<rect x="340" y="200" width="120" height="210" rx="60" fill="${accent}"/><rect x="340" y="290" width="120" height="120" fill="${accent}"/><circle cx="438" cy="316" r="5" fill="#fff"/><path fill="${ink}" fill-opacity=".2" d="M0 410H800V460H0Z"/>` +
      lettering(place, { x: 400, y: 444, size: 24, face: 'sans', fill: ink, tracking: 6, anchor: 'middle' }),
  );
}

export const logo = (colour: string) => svg(190, 54, '', wordmark(95, 48.5, 43, colour));

/** The paths of the small icons, on a grid of 24 by 24. */
export const ICONS: Record<string, string> = {
  home: 'M3.5 11L12 3.8 20.5 11M5.6 9.6V19.4C5.6 19.9 6 20.2 6.4 20.2H17.6C18 20.2 18.4 19.9 18.4 19.4V9.6M9.8 20.2V14.4H14.2V20.2',
  gifts: 'M4 10.4H20V20.2H4ZM3 7H21V10.4H3ZM12 7V20.2M12 7C9 7 6.6 5.8 7.4 4.2C8.3 2.6 11.2 3.6 12 7C12.8 3.6 15.7 2.6 16.6 4.2C17.4 5.8 15 7 12 7',
  offers:
    'M11.6 3.4H20.6V12.4L12.2 20.8C11.9 21.1 11.4 21.1 11.1 20.8L3.2 12.9C2.9 12.6 2.9 12.1 3.2 11.8ZM16.6 7.4V7.5M12.8 10.8L9.2 15.2M8.9 11.7V11.8M13.1 14.2V14.3',
  stores:
    'M4.4 9.6V20.2H19.6V9.6M3 9.6L5 3.8H19L21 9.6C21 11.4 18 11.4 18 9.6C18 11.4 15 11.4 15 9.6C15 11.4 12 11.4 12 9.6C12 11.4 9 11.4 9 9.6C9 11.4 6 11.4 6 9.6C6 11.4 3 11.4 3 9.6M9.8 20.2V14.6H14.2V20.2',
  profile:
    'M12 11.6C14.3 11.6 16 9.8 16 7.6C16 5.4 14.3 3.6 12 3.6C9.7 3.6 8 5.4 8 7.6C8 9.8 9.7 11.6 12 11.6ZM4.4 20.4C4.9 16.6 8 14.4 12 14.4C16 14.4 19.1 16.6 19.6 20.4Z',
  silver: 'M8.2 4H15.8L19 8.4L12 20.4L5 8.4ZM5 8.4H19M9.4 8.4L12 20.4L14.6 8.4L12 4L9.4 8.4',
  shipping: 'M2.6 6.4H14.4V16.4H2.6ZM14.4 9.6H18.4L21.4 12.8V16.4H14.4ZM6.8 18.4V18.5M17.4 18.4V18.5',
  shield: 'M12 3L19.6 5.8V11.6C19.6 16 16.6 19.4 12 21C7.4 19.4 4.4 16 4.4 11.6V5.8ZM8.8 11.8L11.2 14.2L15.4 9.6',
  shine: 'M10 5C10.8 10 13 12.2 18 13C13 13.8 10.8 16 10 21C9.2 16 7 13.8 2 13C7 12.2 9.2 10 10 5ZM18.5 3V8M16 5.5H21',
  seal: 'M8.4 14.6L7 21L12 18.8L17 21L15.6 14.6ZM12 3A6.5 6.5 0 1 1 12 16A6.5 6.5 0 1 1 12 3ZM9.4 9.6L11.4 11.6L14.8 7.8',
  leaf: 'M5.6 17.4C3.4 10 9 4 20 4C20 14 14.6 20.4 5.6 17.4ZM3.6 20.4L14 10',
  returns: 'M4 9.4H15.4C18.2 9.4 20 11.4 20 13.8C20 16.2 18.2 18.2 15.4 18.2H8M7.6 5.4L3.8 9.4L7.6 13.4',
};
/**
 * `ICONS` accepts any string as a key in its type, and `icon` and `badge` look names up unchecked,
 * so ask here first when a name comes from data. `hasOwn` also turns down inherited names such as
 * `toString`.
 */
export const hasIcon = (name: string) => Object.hasOwn(ICONS, name);

/**
 * An icon that isn't active is an outline without a fill. The round caps matter: they turn strokes
 * of 0.1, as in `offers` and `shipping`, into visible dots.
 */
export const icon = (name: string, active: boolean) =>
  svg(
    24,
    24,
    '',
    `<path d="${ICONS[name]}" fill="${active ? '#ffe1e7' : 'none'}" stroke="${active ? '#FF3F6C' : '#666666'}" stroke-width="1.45" stroke-linecap="round" stroke-linejoin="round"/>`,
  );

/** A trust badge: an icon over two words. */
export const badge = (name: string, words: string) =>
  svg(
    120,
    96,
    '',
    `<g transform="translate(40 8)scale(1.667)"><path d="${ICONS[name]}" fill="#ffeef1" stroke="#d9536f" stroke-width="1.3" stroke-linecap="round" stroke-linejoin="round"/></g>${lettering(words, { x: 60, y: 76, size: 14.5, face: 'sans', fill: '#5c4048', anchor: 'middle' })}`,
  );
