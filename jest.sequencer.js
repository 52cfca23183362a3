const Sequencer = require('@jest/test-sequencer').default;

// While nothing is compiled yet, tests that begin together compile the same files, each for itself. So one short test for each
// kind of phone does that first, and the long tests begin last, longest first. Without a cache the unit tests end 10 s sooner.
const FIRST = 'phones/guestRoutes.test.ts';
const LAST = [
  'phones/realData.test.ts',
  'checkout/lostLines.test.tsx',
  'shell/purchases.test.tsx',
  'phones/tablet.test.ts',
  'sheets/ReplatingBottomSheets.test.tsx',
];

function place(path) {
  const name = path.replaceAll('\\', '/');
  return name.endsWith(FIRST) ? -2 : LAST.findIndex((last) => name.endsWith(last));
}

module.exports = class extends Sequencer {
  sort(tests) {
    return [...tests].sort((a, b) => place(a.path) - place(b.path));
  }
};
