/*
 * Checks the icon registry against the files on disk and each registered icon against the parser
 * of `react-native-svg`. The faults of all icons are gathered before the comparison, so one
 * failure names every icon concerned. The last tests pin down how the icons that take a colour
 * treat it.
 */
import { readdirSync } from 'node:fs';
import { parse } from 'react-native-svg';
import { getAddCartSvgXml, getRemoveCartSvgXml, svgIcons, xmlTemplate } from './registry';

test('a renderer finds the picture behind the prologue', () => {
  const root = parse(xmlTemplate('<svg viewBox="0 0 4 2"><path d="M0 0h4"/></svg>'));
  expect(root).toMatchObject({ props: { viewBox: '0 0 4 2' }, children: [{ props: { d: 'M0 0h4' } }] });
});

test('the registry holds every icon of the library: no family is forgotten, and none hides a name of another', () => {
  const files = readdirSync(`${__dirname}/library`).filter((file) => file.endsWith('.ts'));
  const families = files.map((file) => jest.requireActual<object>(`./library/${file}`));
  // Functions are compared, not names: if two families export one name, the later spread in
  // `svgIcons` wins and the other function is missing here, so its name turns up in `lost`. The
  // two quantity icons are exported outside `svgIcons` and are added by hand.
  const held = new Set<unknown>([...Object.values(svgIcons), getAddCartSvgXml, getRemoveCartSvgXml]);
  const lost = families.flatMap(Object.entries).filter(([name, icon]) => name.startsWith('get') && !held.has(icon));
  expect(lost.map(([name]) => name)).toEqual([]);
});

/** What is wrong with an icon's SVG. Renderers report none of these faults. */
function faultsOf(xml: string) {
  const ids = [...xml.matchAll(/\sid="([^"]+)"/g)].map(([, id]) => id);
  const used = [...xml.matchAll(/url\(#([^)]+)\)/g)].map(([, id]) => id);
  // The `more` text of a shape helper can repeat an attribute that the helper writes itself, such
  // as `fill` in `solid`. Names are compared within one tag, as other tags may use them again.
  const attributes = [...xml.matchAll(/<\w+([^>]*)>/g)].map(([, text]) => [...text.matchAll(/([\w:-]+)="/g)].map(([, name]) => name));
  return [
    !parse(xml) && 'no picture',
    /NaN|undefined|Infinity|e-\d/.test(xml.replace(/base64,[^"]+/g, '')) && 'a number is missing',
    new Set(ids).size < ids.length && 'one id stands twice',
    used.some((id) => !ids.includes(id)) && 'a paint is missing',
    attributes.some((names) => new Set(names).size < names.length) && 'an attribute stands twice',
  ].filter(Boolean);
}

test('every icon can be drawn', () => {
  const faults = Object.entries(svgIcons).map(([name, get]) => [name, faultsOf(get())] as const);
  expect(faults.filter(([, found]) => found.length)).toEqual([]);
});

test('the price tag takes the colour it is given, else black', () => {
  const { getOfferTagXml, getOfferTagSvg } = svgIcons;
  expect(getOfferTagXml()).toBe(getOfferTagSvg());
  expect(getOfferTagXml('grey')).toBe(getOfferTagSvg().replaceAll('stroke="black"', 'stroke="grey"'));
  // Without this, the line above would also pass if the tag had no black stroke to replace.
  expect(getOfferTagXml('grey')).not.toBe(getOfferTagSvg());
});

test.each([
  ['plus', getAddCartSvgXml, svgIcons.getAddCartPinkSvgXml()],
  ['minus', getRemoveCartSvgXml, svgIcons.getRemoveCartPinkSvgXml()],
])('the quantity %s is pink, unless the colour is exactly "grey"', (_, get, pink) => {
  expect([get(), get(''), get('Grey')]).toEqual([pink, pink, pink]);
  expect(get('grey')).not.toBe(pink);
});
