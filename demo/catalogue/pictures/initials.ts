/*
 * Turns a metal and a letter into a complete SVG picture, or undefined when the name doesn't fit.
 * The chain is painted first, then the same letter outline as shadow, edge and polished face, so
 * the order gives the depth.
 */
import { entry } from '../../lookup';
import { textOutline } from './lettering';

/** The colours of highlight, surface and edge. */
const METALS: Record<string, [string, string, string]> = {
  Silver: ['#F7F8FA', '#B9BDC4', '#6F747C'],
  Gold: ['#FFF0BE', '#DDAA48', '#93651A'],
  ROSEGOLD: ['#FDE3D8', '#DB9C88', '#96584A'],
};

/** One letter on a chain, for a name like "Gold_A". */
export function initialCharm(name: string): string | undefined {
  // A failed match, as for "Gold_AB", leaves both parts undefined and ends at the check below.
  const [, word, letter] = /^(\w+)_([A-Z])$/.exec(name) ?? [];
  const metal = letter ? entry(METALS, word) : undefined;
  if (!metal) return undefined;
  const [light, body, edge] = metal;
  const { d, width } = textOutline(letter);
  // Half the letter's width at scale .54 is width * 0.27, which centres it on 150.
  const glyph = (shift: number, paint: string) =>
    `<path transform="translate(${150 - width * 0.27 + shift / 2} ${262 + shift})scale(.54)" stroke-width="13" stroke-linejoin="round" ${paint} d="${d}"/>`;
  // Links 10.7 apart run from 0 to 299.6, the full width.
  const links = Array.from({ length: 29 }, (_, link) => `<ellipse cx="${link * 10.7}" cy="62" rx="7.5" ry="${link % 2 ? 4.2 : 0.8}"/>`).join('');
  const wire = (colour: string, thickness: number) =>
    `<g fill="none" stroke="${colour}" stroke-width="${thickness}">${links}<ellipse cx="150" cy="76" rx="7" ry="17"/></g>`;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="300" height="300" viewBox="0 0 300 300">
<linearGradient id="m" x2="1" y2="1"><stop stop-color="${body}"/><stop offset=".3" stop-color="${light}"/><stop offset=".55" stop-color="${body}"/><stop offset=".8" stop-color="${light}"/><stop offset="1" stop-color="${body}"/></linearGradient>
${wire(edge, 3.4)}${wire(light, 1.4)}${glyph(9, 'fill="#000" stroke="#000" opacity=".07"')}${glyph(3, `fill="${edge}" stroke="${edge}"`)}${glyph(0, 'fill="url(#m)" stroke="url(#m)"')}</svg>`;
}
