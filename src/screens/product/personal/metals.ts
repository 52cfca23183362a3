import type { EngravingColor } from '@/api/personalisation';

/** Lightens a colour such as "#E3B55B" by a share of up to 1; a negative share darkens it. A colour in another notation isn't changed. */
export function lighten(colour: string, share: number): string {
  const channels = /^#(\w\w)(\w\w)(\w\w)$/.exec(colour)?.slice(1);
  if (!channels) return colour;
  const mixed = channels.map((hex) => parseInt(hex, 16)).map((value) => Math.round(value + ((share > 0 ? 255 : 0) - value) * Math.abs(share)));
  return `rgb(${mixed.join(',')})`;
}

const SILVER = '#C4C7CC';
const PLATES: Record<string, string> = { 'engravedGold.png': '#E3B55B', 'engravedRoseGold.png': '#E0A692' };
const COLOUR_WORDS: Record<string, string> = { '#F2C73C': 'Gold', '#E38492': 'ROSEGOLD' };

export const letterMetal = ({ selectionColor }: EngravingColor): string => selectionColor || SILVER;
export const plateMetal = ({ background = '' }: EngravingColor): string => PLATES[background] ?? SILVER;

/** The name of the metal in the addresses of the initials' pictures. */
export const getEngravedColor = ({ textColor = '' }: EngravingColor): string => COLOUR_WORDS[textColor] ?? 'Silver';

export const CHAIN = { width: 130, height: 300 };

/** Draws a chain that rises to the upper left from a ring in the lower right corner. Its links are seen from the front and from the side in turn. */
export function chainXml(metal: string): string {
  let [x, y] = [CHAIN.width - 8.5, CHAIN.height - 10];
  let links = `<circle cx="${CHAIN.width - 5}" cy="${CHAIN.height - 6}" r="3.8"/>`;
  for (let link = 0; link < 62; link++) {
    const slope = Math.min(48 + link, 76);
    links += `<ellipse rx="3.5" ry="${link % 2 ? 2 : 0.4}" transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${slope})"/>`;
    x -= 4.9 * Math.cos((slope * Math.PI) / 180);
    y -= 4.9 * Math.sin((slope * Math.PI) / 180);
  }
  const wire = (colour: string, width: number) => `<g fill="none" stroke="${colour}" stroke-width="${width}">${links}</g>`;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${CHAIN.width} ${CHAIN.height}">${wire(lighten(metal, -0.32), 1.7)}${wire(lighten(metal, 0.3), 0.8)}</svg>`;
}
