/*
 * Builds the claim forms' return types, plain reasons and warranty points, largely from BUILT_IN.
 * The constants are computed once, when the module loads. Return, Exchange and Replacement pass
 * through sendingBack, whereas Warranty keeps its built-in entry apart from the title.
 */
import { BUILT_IN, reasonList, type ReturnTypes } from '@/features/claims/returnTypes';

export const WARRANTY_POLICY = { ...BUILT_IN.Warranty, title: 'RUVO Warranty Policy' };

/**
 * Points are picked by position, so reordering them in BUILT_IN changes which text each name
 * holds. The empty slot leaves out the sixth.
 */
const [term, covered, notCovered, damage, remedy, , channel] = WARRANTY_POLICY.points ?? [];

export const WARRANTY_POINTS = [
  term,
  covered,
  notCovered,
  'Claims made more than 6 months after the delivery date are rejected.',
  damage,
  remedy,
  channel,
  'RUVO may turn down a claim that it finds not legitimate.',
];

/** The reasons of the claim sheets, but a form requires photos for one of them only. */
function sendingBack(mode: string) {
  const { Others: _, ...categories } = BUILT_IN[mode]?.reasons ?? {};
  // 'Small compared to image' gives 2 in Return, but 0 in Exchange.
  const photosFor = (label: string) => (mode === 'Return' && label === 'Small compared to image' ? 2 : 0);
  const reasons = Object.entries(categories).map(([name, issues]) => [
    name,
    issues.map(({ label }) => ({ label, mandatory_images: photosFor(label) })),
  ]);
  const dislikes = reasonList(0, "Didn't like design", "Didn't like product quality", "Didn't like finishing", 'Product is very fragile');
  // Written after the spread, 'Did not like' would replace a category of the same name.
  return { ...BUILT_IN[mode], reasons: { ...Object.fromEntries(reasons), 'Did not like': dislikes } };
}

/** Used if the server's own table can't be loaded. */
export const FORM_TYPES: ReturnTypes = {
  Return: sendingBack('Return'),
  Exchange: sendingBack('Exchange'),
  Replacement: sendingBack('Replacement'),
  Warranty: WARRANTY_POLICY,
};

export const PLAIN_REASONS = [
  'Expected a shorter delivery time',
  'Changed my mind',
  'Ordered by mistake',
  'Wrong Product',
  'Did not meet my expectation',
  'Product does not match description',
  'Just want to return',
  'Others',
].map((label) => ({ label }));
