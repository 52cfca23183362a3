import { parse } from 'react-native-svg';
import { getAddCartSvgXml, getRemoveCartSvgXml, svgIcons, xmlTemplate } from './registry';

test('a document is the prologue, the given text and a line feed', () => {
  expect(xmlTemplate(' <svg/>\n')).toBe(
    '\n<?xml version="1.0" standalone="no"?>\n<!DOCTYPE svg PUBLIC "-//W3C//DTD SVG 20010904//EN"\n "http://www.w3.org/TR/2001/REC-SVG-20010904/DTD/svg10.dtd">\n  <svg/>\n\n',
  );
});

/** What keeps a text from being drawn as meant; renderers stay silent about all of it. */
function faultsOf(xml: string) {
  const ids = [...xml.matchAll(/\sid="([^"]+)"/g)].map(([, id]) => id);
  const used = [...xml.matchAll(/url\(#([^)]+)\)/g)].map(([, id]) => id);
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
  expect(faults).toHaveLength(132);
  expect(faults.filter(([, found]) => found.length)).toEqual([]);
});

test('the price tag takes the colour it is given, else black', () => {
  const { getOfferTagXml, getOfferTagSvg } = svgIcons;
  expect(getOfferTagXml()).toBe(getOfferTagSvg());
  expect(getOfferTagXml('grey')).toBe(getOfferTagSvg().replaceAll('stroke="black"', 'stroke="grey"'));
  expect(getOfferTagXml('grey')).not.toBe(getOfferTagSvg());
});

test.each([
  ['plus', getAddCartSvgXml, svgIcons.getAddCartPinkSvgXml()],
  ['minus', getRemoveCartSvgXml, svgIcons.getRemoveCartPinkSvgXml()],
])('the quantity %s is pink unless asked for in exactly "grey"', (_, get, pink) => {
  expect([get(), get(''), get('Grey')]).toEqual([pink, pink, pink]);
  expect(get('grey')).not.toBe(pink);
});
