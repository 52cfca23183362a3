/*
 * Holds the texts and pictures that present the membership, and builds three things from the one
 * BENEFITS table: short tiles, a web page and a set of slides. A change to a benefit therefore
 * shows in all three, though only the web page uses the long text in `more`. The percentages and
 * the price come from the membership's own constants, which keeps most promises in step with them.
 * The sparkles are an animation document that the first slide refers to by address.
 */
import { entry } from '../lookup';
import { COINS_PERCENT, MEMBERS_PERCENT, MEMBERSHIP_PRICE } from '../shoppers/membership';
import { LATO } from './articles';
import { toCollection } from './sections';

const picture = (origin: string, path: string) => `${origin}/pictures/${path}.webp`;

/** Only benefits that the demo shop really gives. `more` is the text for the membership's own pages. */
const BENEFITS = [
  {
    tile: 'rings',
    title: `${MEMBERS_PERCENT}% back on every piece`,
    subtitle: `In RUVO Cash, beside everyone’s ${COINS_PERCENT}% in Coins`,
    more: `You pay the usual price. On delivery ${MEMBERS_PERCENT}% comes back as RUVO Cash, on top of everyone’s ${COINS_PERCENT}% in RUVO Coins.`,
  },
  {
    tile: 'gold-jewellery',
    title: '10% on wallet recharges',
    subtitle: 'In RUVO Coins, instead of 5%',
    more: 'Whatever you add to your wallet earns twice the usual RUVO Coins.',
  },
  {
    tile: 'gifts',
    title: `Your ₹${MEMBERSHIP_PRICE} comes back`,
    subtitle: 'As RUVO Cash',
    more: 'At once when you join here, and on delivery when you join with an order.',
  },
];

export const benefits = (origin: string) =>
  BENEFITS.map(({ tile, title, subtitle }) => ({ imgUrl: picture(origin, `tiles/${tile}`), title, subtitle }));

/** What a member's "Open Weekly Deals" opens. */
export const WEEKLY_DEAL = toCollection('offers').pageData;

const PAGES: Record<string, [title: string, line: string]> = {
  'ostra-one': ['The club that pays you back', `${MEMBERS_PERCENT}% in cash and ${COINS_PERCENT}% in coins on every piece, for two years.`],
  'ostra-two': ['You are in the club', 'All of this is yours for two years from the day you joined.'],
};

const STYLE = `${LATO}
body{margin:0;font:14px/1.45 Lato,system-ui,sans-serif;color:#545454}
header{padding:36px 24px 32px;text-align:center;color:#ffe9e4;background:linear-gradient(135deg,#4c2a45,#1f1326)}
small{letter-spacing:.25em;color:#f2b6a4}
h1{margin:10px 0;font:28px/1.2 Lato,sans-serif;text-wrap:balance}
h2{margin:0 0 2px;font-size:16px;color:#1e1f20}
p{margin:0}
ul{max-width:36em;margin:0 auto;padding:8px 20px}
li{display:flex;align-items:center;gap:16px;padding:14px 0}
li+li{border-top:1px solid #f1f1f1}`;

/** What the membership screen shows: "ostra-one" to everyone, "ostra-two" to members. */
export function membershipPage(name: string, origin: string): string | undefined {
  // An unknown name falls back to an empty array, which leaves `title` undefined for the check
  // below.
  const [title, line] = entry(PAGES, name) ?? [];
  if (!title) return undefined;
  const points = BENEFITS.map(
    (point) =>
      `<li><img src="${picture(origin, `tiles/${point.tile}`)}" width="76" height="76" alt=""><div><h2>${point.title}</h2><p>${point.more}</p></div></li>`,
  );
  return (
    `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width,initial-scale=1"><title>RUVO Ostra</title>` +
    `<style>${STYLE}</style><header><small>RUVO OSTRA</small><h1>${title}</h1><p>${line}</p></header><ul>${points.join('')}</ul></html>`
  );
}

/**
 * Lottie wraps each property in an object: `a` is 0 for a value that stays the same, and `k` is
 * the value.
 */
const fixed = (k: unknown) => ({ a: 0, k });
/**
 * Eight corners around the point 0,0, by turns 14 out along an axis and 3 by 3 in between. They
 * have to be centred there, because the layer's anchor is 0,0 and its position moves the star into
 * place.
 */
const STAR = [
  [0, -14],
  [3, -3],
  [14, 0],
  [3, 3],
  [0, 14],
  [-3, 3],
  [-14, 0],
  [-3, -3],
];
/**
 * Lottie counts a corner's curve handles from the corner itself, so zeros make straight edges.
 * There must be one pair for each corner of STAR.
 */
const STRAIGHT = STAR.map(() => [0, 0]);

/**
 * Serves as the callback of `map`, so the index decides both the layer's number and when its star
 * lights up.
 */
function star([x, y]: number[], index: number) {
  // Opacity goes from 0 to 100 and back in 40 frames, and each star starts 10 frames after the one
  // before. The fourth has its keyframes at 30, 50 and 70, so it is dark again before the document
  // ends at frame 80. A fifth would still fit exactly; a sixth would be cut off.
  const glow = [0, 100, 0].map((opacity, step) => ({ t: index * 10 + step * 20, s: [opacity], i: { x: [0.5], y: [1] }, o: { x: [0.5], y: [0] } }));
  const shapes = [
    { ty: 'sh', ks: fixed({ c: true, v: STAR, i: STRAIGHT, o: STRAIGHT }) },
    { ty: 'fl', c: fixed([0.95, 0.71, 0.64, 1]), o: fixed(100) },
  ];
  // Only the opacity is animated, hence `a: 1` and a list of keyframes instead of a fixed value.
  const ks = { o: { a: 1, k: glow }, p: fixed([x, y, 0]), a: fixed([0, 0, 0]), s: fixed([100, 100, 100]), r: fixed(0) };
  return { ty: 4, ind: index + 1, ip: 0, op: 80, st: 0, sr: 1, ks, shapes };
}

/** A Lottie document: stars that light up in turn. */
export const SPARKLES = {
  v: '5.7.0',
  fr: 30,
  ip: 0,
  op: 80,
  w: 414,
  h: 861,
  assets: [],
  layers: [
    [70, 300],
    [350, 340],
    [90, 600],
    [330, 570],
  ].map(star),
};

export const slides = (origin: string) =>
  BENEFITS.map(({ tile, title, subtitle }, index) => {
    // The last slide has a pale background, so its text colour changes along with it. Both follow
    // the table's length, not a fixed number.
    const isLast = index === BENEFITS.length - 1;
    // Ids count from 1. Only the first slide gets an animation: for the others the condition is
    // false, and spreading false adds no key.
    return {
      id: index + 1,
      bg: {
        url: picture(origin, `tiles/${tile}`),
        bg_color: isLast ? '#FDEEEE' : '#2E1A31',
        relative_width: 52,
        relative_height: 25,
        top: 38,
        left: 24,
      },
      title: { text: `<b>${title}</b>\n${subtitle}`, color: isLast ? '#6B2438' : '#FFE9E4', font_size: 24, top: 160 },
      ...(index === 0 && { anim_configurations: { url: `${origin}/media/sparkles.json`, autoplay: true, loop: true, duration: 3000 } }),
    };
  });
