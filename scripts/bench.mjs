// `npm run bench` takes every measurement, `npm run bench -- listing` only that one.
import { install } from './tools.mjs';

/** Each is a file of `bench/` whose `measure` is given the bench (`bench/bench.mjs`) and prints its figures. */
const MEASUREMENTS = [
  'start',
  'slowLine',
  'listing',
  'product',
  'cart',
  'checkout',
  'orders',
  'orderDetails',
  'phones',
];

const asked = process.argv.slice(2);
const unknown = asked.filter((name) => !MEASUREMENTS.includes(name));
if (unknown.length > 0) {
  console.error(`There is no measurement "${unknown[0]}". There are: ${MEASUREMENTS.join(', ')}`);
  process.exit(1);
}

install();
const { openBench } = await import('./bench/bench.mjs');
const bench = openBench();
try {
  for (const name of asked.length > 0 ? asked : MEASUREMENTS) {
    const { title, measure } = await import(`./bench/${name}.mjs`);
    console.log(`\n${title}`);
    await measure(bench);
  }
} finally {
  await bench.close();
}
