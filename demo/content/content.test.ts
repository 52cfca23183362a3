import { findProduct } from '../catalogue';
import { findCollection } from '../catalogue/collections';
import { picture } from './gallery';
import { dynamicPage, PAGES } from './pages';
import { combinedStatics, socialProof } from './statics';

const ORIGIN = 'http://shop';

/** Every object inside a piece of content, however deep. */
const parts = (value: unknown): Record<string, unknown>[] =>
  value && typeof value === 'object'
    ? [...(Array.isArray(value) ? [] : [value as Record<string, unknown>]), ...Object.values(value).flatMap(parts)]
    : [];

const contents: [string, unknown][] = [
  ...Object.keys(PAGES).map((name): [string, unknown] => [name, dynamicPage(name, ORIGIN)]),
  ['statics', combinedStatics(ORIGIN)],
  ['social proof', socialProof(ORIGIN)],
];

test.each(contents)('%s: every picture is there and every way leads somewhere', (_, content) => {
  const addresses = JSON.stringify(content).match(/http:\/\/shop\/pictures\/[^"]+/g) ?? [];
  const missing = addresses.filter((address) => !picture(decodeURIComponent(address.replace(`${ORIGIN}/pictures/`, '').replace(/[?].*/, ''))));
  expect(missing).toEqual([]);

  const dead = parts(content).filter(({ pageToOpen, pageData }) => {
    const data = (pageData ?? {}) as { id?: string; pageName?: string };
    if (pageToOpen === 'CollectionProductPage' || pageToOpen === 'NewArrivalsScreen') return !findCollection(data.id)?.products.length;
    if (pageToOpen === 'ProductPage' || pageToOpen === 'PersonalizedPage') return !findProduct(data.id);
    return pageToOpen === 'DynamicSectionPage' && !dynamicPage(data.pageName ?? '', ORIGIN);
  });
  expect(dead).toEqual([]);
});
