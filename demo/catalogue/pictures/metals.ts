import { n } from './shapes';

export type Metal = 'silver' | 'gold' | 'rose' | 'oxidised';

/** Five tones from the deepest shade to the brightest light. */
export const TONES: Record<Metal, [deep: string, dark: string, mid: string, light: string, shine: string]> = {
  silver: ['#6d7580', '#98a1ac', '#c6ccd4', '#eceff3', '#ffffff'],
  gold: ['#8a5a14', '#b9842c', '#deb050', '#f7dd94', '#fffae0'],
  rose: ['#91503f', '#c07f6b', '#e0a692', '#f8d4c6', '#fff4ef'],
  oxidised: ['#2e3238', '#575d66', '#8b929c', '#c9ced5', '#f4f6f8'],
};

const gradient = (id: string, direction: string, stops: [offset: number, colour: string][]) =>
  `<linearGradient id="${id}" ${direction}>${stops.map(([offset, colour]) => `<stop offset="${offset}" stop-color="${colour}"/>`).join('')}</linearGradient>`;

/**
 * The lights of one metal: `face` for flat pieces, `wall` for the outside of a curved band and `inside`
 * for its far inner side. A studio lamp on the left and a softer one on the right give the bright lines.
 */
export function metalLights(metal: Metal): string {
  const [deep, dark, mid, light, shine] = TONES[metal];
  return (
    gradient('face', 'x1="0" y1="0" x2="1" y2="1"', [
      [0, light],
      [0.22, shine],
      [0.42, mid],
      [0.6, light],
      [0.8, mid],
      [1, dark],
    ]) +
    gradient('wall', 'x1="0" x2="1"', [
      [0, deep],
      [0.07, mid],
      [0.2, light],
      [0.3, shine],
      [0.4, light],
      [0.56, mid],
      [0.7, dark],
      [0.82, light],
      [0.92, mid],
      [1, deep],
    ]) +
    gradient('inside', 'x1="0" x2="1"', [
      [0, dark],
      [0.2, deep],
      [0.42, dark],
      [0.6, light],
      [0.74, mid],
      [1, deep],
    ]) +
    gradient('rim', 'x1="0" y1="0" x2="1" y2="0.4"', [
      [0, mid],
      [0.25, shine],
      [0.5, light],
      [0.75, dark],
      [1, light],
    ])
  );
}

export type Band = { rx: number; ry: number; height: number; thickness: number };

/** A band standing on its edge, seen from a little above: its far inside, its near outside and its upper rim. */
export function band({ rx, ry, height, thickness }: Band): { back: string; front: string } {
  const [innerX, innerY] = [rx - thickness, ry - thickness * (ry / rx) * 1.6];
  const half = height / 2;
  const reach = innerX * Math.sqrt(Math.max(0, 1 - (half / innerY) ** 2));
  const arc = (x: number, y: number, large: 0 | 1, sweep: 0 | 1, to: string) => `A${n(x)} ${n(y)} 0 ${large} ${sweep} ${to}`;
  const inside = `M${n(-reach)} 0${arc(innerX, innerY, 1, 1, `${n(reach)} 0`)}${arc(innerX, innerY, 0, 0, `${n(-reach)} 0`)}Z`;
  const outside = `M${n(-rx)} ${n(-half)}${arc(rx, ry, 0, 0, `${n(rx)} ${n(-half)}`)}V${n(half)}${arc(rx, ry, 0, 1, `${n(-rx)} ${n(half)}`)}Z`;
  const ring = (x: number, y: number) =>
    `M${n(-x)} ${n(-half)}${arc(x, y, 1, 1, `${n(x)} ${n(-half)}`)}${arc(x, y, 1, 1, `${n(-x)} ${n(-half)}`)}Z`;
  return {
    back: `<path fill="url(#inside)" d="${inside}"/>`,
    front: `<path fill="url(#wall)" d="${outside}"/><path fill="url(#rim)" fill-rule="evenodd" d="${ring(rx, ry)}${ring(innerX, innerY)}"/>`,
  };
}

/** A round wire: the same line drawn ever thinner and brighter. */
export function wire(d: string, metal: Metal, width: number, extra = ''): string {
  const [deep, , mid, light, shine] = TONES[metal];
  const layer = (colour: string, share: number, shift: number) =>
    `<path d="${d}" stroke="${colour}" stroke-width="${n(width * share)}"${shift ? ` transform="translate(${n(-width * shift)} ${n(-width * shift)})"` : ''}/>`;
  return `<g fill="none" stroke-linecap="round" stroke-linejoin="round"${extra}>${layer(deep, 1, 0)}${layer(mid, 0.78, 0)}${layer(light, 0.42, 0.08)}${layer(shine, 0.16, 0.14)}</g>`;
}

/** A flat piece of metal with a bevelled edge. */
export function plate(d: string, metal: Metal, edge = 2, bevel = true): string {
  const [deep, dark, , , shine] = TONES[metal];
  return (
    `<path d="${d}" fill="${deep}" stroke="${deep}" stroke-width="${n(edge * 0.6)}" stroke-linejoin="round" transform="translate(${n(edge * 0.35)} ${n(edge * 0.7)})"/>` +
    `<path d="${d}" fill="url(#face)" stroke="${dark}" stroke-width="${n(edge * 0.5)}" stroke-linejoin="round"/>` +
    (bevel
      ? `<path d="${d}" fill="none" stroke="${shine}" stroke-opacity=".8" stroke-width="${n(edge * 0.4)}" transform="scale(.94)"/>`
      : '')
  );
}

/** A small ball or ring of metal, such as a prong's tip, a bead or a joint. */
export const ball = (metal: Metal, x: number, y: number, radius: number) => {
  const [deep, , mid, , shine] = TONES[metal];
  return `<circle cx="${n(x)}" cy="${n(y)}" r="${n(radius)}" fill="${mid}" stroke="${deep}" stroke-width="${n(radius * 0.25)}"/><circle cx="${n(x - radius * 0.3)}" cy="${n(y - radius * 0.3)}" r="${n(radius * 0.4)}" fill="${shine}"/>`;
};
export const joint = (metal: Metal, x: number, y: number, radius: number) =>
  wire(`M${n(x - radius)} ${n(y)}a${n(radius)} ${n(radius)} 0 1 1 0 .1Z`, metal, radius * 0.62);
