/*
 * Measures a first visit over a throttled line. The line is slowed and the counter attached before
 * the page is opened, so that the first request is slow and counted too. The visit ends when the
 * sign-in's phone field can be seen, and `measure` hands it to the caller's `visits`.
 */
import { whenSeen } from './seen.mjs';

const KBIT_A_SECOND = 400;
const LATENCY_MS = 400;

async function firstVisit({ page, address, devtools }) {
  // The protocol wants bytes a second: 400 kbit/s become 50,000.
  const throughput = (KBIT_A_SECOND * 1000) / 8;
  await devtools.send('Network.enable');
  await devtools.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: LATENCY_MS,
    downloadThroughput: throughput,
    uploadThroughput: throughput,
  });
  let received = 0;
  devtools.on('Network.loadingFinished', ({ encodedDataLength }) => (received += encodedDataLength));

  await page.goto(address, { waitUntil: 'commit' });
  const { sinceOpening } = await whenSeen(page, ['[data-testid="login_phone_input"]']);
  return {
    'From opening to the shop’s mark, ms': await page.evaluate(() => performance.getEntriesByName('first-contentful-paint')[0].startTime),
    'From opening to the sign-in, ms': sinceOpening,
    'Bytes on the wire before it, kB': received / 1024,
  };
}

export const title = `A first visit on a line of ${KBIT_A_SECOND} kbit/s that answers after ${LATENCY_MS} ms`;
export const measure = ({ visits }) => visits(firstVisit, { isNewcomer: true });
