/*
 * Checks how shared code is split between screens, using small made-up module graphs instead of a
 * real build. One graph is cut once for the table of cases; the path repair and the failure
 * message have tests of their own.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

type Module = { id: number; needs: number[] };
type Cut = (shared: Module[], others: Module[]) => { partsFor: (ids: number[]) => { name: string }[] };
type PointingAt = (common: string, sharedIds: Set<number>, entry: string) => string;
type Split = (folder: string) => string | null;
const { cut, pointingAt, splitSharedCode } = jest.requireActual<{ cut: Cut; pointingAt: PointingAt; splitSharedCode: Split }>('./sharedCode.cjs');

const [BUTTON, CARD, BILL, PRICE] = [1, 2, 3, 4];
/**
 * The hundred thousands give the area: 1 is sign-in, 2 home, 3 catalogue. The last three lie below
 * 100,000 and so belong to no first screen.
 */
const [SIGN_IN, HOME, LISTING, CART, ORDERS, TERMS] = [100_010, 200_011, 300_012, 13, 14, 15];
const modules = (needs: Record<number, number[]>) => Object.entries(needs).map(([id, ids]) => ({ id: Number(id), needs: ids }));

/**
 * BUTTON is reached from all three first areas, CARD and PRICE from home and catalogue, and BILL
 * from none, so it goes to "later". ORDERS needs only BILL and PRICE itself, but PRICE shares a
 * part with CARD, which needs BUTTON, so all three parts are expected.
 */
const { partsFor } = cut(
  modules({ [BILL]: [PRICE], [CARD]: [BUTTON, PRICE], [BUTTON]: [], [PRICE]: [] }),
  modules({ [SIGN_IN]: [BUTTON], [HOME]: [CARD], [LISTING]: [CARD], [CART]: [BILL, CARD], [ORDERS]: [BILL], [TERMS]: [] }),
);

test.each([
  ['the sign-in waits for no card', SIGN_IN, ['signin-home-catalogue']],
  ['the home page waits for no bill', HOME, ['signin-home-catalogue', 'home-catalogue']],
  ['a later screen gets all that its parts build on, and that first', ORDERS, ['signin-home-catalogue', 'home-catalogue', 'later']],
  ['what shares nothing waits for nothing', TERMS, []],
])('%s', (_, screen, names) => expect(partsFor([screen]).map(({ name }) => name)).toEqual(names));

test('a screen that another one imports, too, can still be fetched on demand', () => {
  // Module 13 already has a path and must keep it; only 14, which is in the common file, gains
  // one.
  const entry = (paths: string) => `__d(function(){},7,{"0":8,"1":${CART},"2":${ORDERS},"paths":{${paths}}});`;
  expect(pointingAt('common.js', new Set([ORDERS]), entry('"13":"cart.js"'))).toBe(entry('"13":"cart.js","14":"common.js"'));
});

test('a build whose common file isn’t found under its name says so', () => {
  const folder = mkdtempSync(join(tmpdir(), 'built-'));
  writeFileSync(join(folder, 'index.html'), '<script src="/_expo/static/js/web/__everyone-1a.js" defer></script>');
  expect(splitSharedCode(folder)).toContain('names no common file');
  rmSync(folder, { recursive: true });
});
