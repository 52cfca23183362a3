type Module = { id: number; needs: number[] };
type Cut = (shared: Module[], others: Module[]) => { partsFor: (ids: number[]) => { name: string }[] };
const { cut } = jest.requireActual<{ cut: Cut }>('./sharedCode.cjs');

const [BUTTON, CARD, BILL, PRICE] = [1, 2, 3, 4];
const [SIGN_IN, HOME, LISTING, CART, ORDERS, TERMS] = [100_010, 200_011, 300_012, 13, 14, 15];
const modules = (needs: Record<number, number[]>) => Object.entries(needs).map(([id, ids]) => ({ id: Number(id), needs: ids }));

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
