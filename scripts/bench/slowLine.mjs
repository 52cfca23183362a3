import { kB, ms, print, sinceOpening } from './figures.mjs';

const KBIT_A_SECOND = 400;
const LATENCY_MS = 400;
const LONGEST_MS = 120_000;

async function firstVisit({ page, address, devtools }) {
  const throughput = (KBIT_A_SECOND * 1000) / 8;
  await devtools.send('Network.enable');
  await devtools.send('Network.emulateNetworkConditions', { offline: false, latency: LATENCY_MS, downloadThroughput: throughput, uploadThroughput: throughput });
  let received = 0;
  devtools.on('Network.loadingFinished', ({ encodedDataLength }) => (received += encodedDataLength));

  await page.goto(address, { waitUntil: 'commit' });
  await page.getByTestId('login_phone_input').waitFor({ timeout: LONGEST_MS });
  const bytes = received;
  const screen = await sinceOpening(page);
  const mark = await page.evaluate(() => performance.getEntriesByName('first-contentful-paint')[0].startTime);
  return { bytes, mark, screen };
}

export const title = `A first visit on a line of ${KBIT_A_SECOND} kbit/s that answers after ${LATENCY_MS} ms`;

export async function measure({ visits }) {
  const { bytes, mark, screen } = await visits(firstVisit, { runs: 1 });
  print('Bytes on the wire before the first screen', kB(bytes));
  print('From opening to the shop’s mark', ms(mark));
  print('From opening to the first screen', ms(screen));
}
