// `npm run bench` takes every measurement, `npm run bench -- listing` only that one. With `--against main` each is also
// taken of that commit, in turns, so that whatever else the machine does slows both. `--runs 9` makes nine visits, not three.
import { parseArgs } from 'node:util';
import { install } from './tools.mjs';

/** Each is a file of `bench/` whose `measure` is given the bench (`bench/bench.mjs`). */
const MEASUREMENTS = ['start', 'home', 'slowLine', 'listing', 'product', 'cart', 'checkout', 'orders', 'orderDetails', 'phones'];

const { values, positionals: asked } = parseArgs({
  allowPositionals: true,
  options: { against: { type: 'string' }, runs: { type: 'string', default: '3' } },
});
const unknown = asked.filter((name) => !MEASUREMENTS.includes(name));
if (unknown.length > 0) {
  console.error(`There is no measurement "${unknown[0]}". There are: ${MEASUREMENTS.join(', ')}`);
  process.exit(1);
}

install();
const { openBench } = await import('./bench/bench.mjs');
const bench = await openBench(values.against, Number(values.runs));
try {
  for (const name of asked.length > 0 ? asked : MEASUREMENTS) {
    const { title, measure } = await import(`./bench/${name}.mjs`);
    console.log(`\n${title}`);
    await measure(bench);
  }
} finally {
  await bench.close();
}
