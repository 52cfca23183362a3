import { createInterface } from 'node:readline';
import { freePort, install, shopAddresses, start } from './tools.mjs';

install();

const shopPort = await freePort(Number(process.env.DEMO_PORT ?? 4100));
const appPort = await freePort(Number(process.env.PORT ?? 8081));
const shop = `http://localhost:${shopPort}`;
const app = `http://localhost:${appPort}`;

const demo = start('tsx', ['demo/main.ts'], { env: { DEMO_PORT: String(shopPort), DEMO_SHOP_ADDRESS: app } });
const bundler = start('expo', ['start', '--web', '--port', String(appPort)], {
  env: { ...shopAddresses(shop), ...process.env },
  stdio: ['ignore', 'pipe', 'inherit'],
});
const children = [demo, bundler];

let isRunning = true;
function stop() {
  isRunning = false;
  children.forEach((child) => child.kill());
}
process.on('SIGINT', stop);
process.on('SIGTERM', stop);
children.forEach((child) => child.on('close', stop));

// The debugger that it misses without a network is one for phones.
createInterface({ input: bundler.stdout }).on('line', (line) => {
  if (!line.includes('React Native DevTools')) console.log(line);
});

/** Asks for the page and its script, so that the app is being built before anyone opens it. */
async function open() {
  const page = await fetch(app).then((answer) => answer.text());
  const [, script] = /<script src="([^"]+)"/.exec(page) ?? [];
  if (script) fetch(new URL(script, app)).catch(() => undefined);
}

const opens = () => open().then(() => true, () => false);
while (isRunning && !(await opens())) await new Promise((next) => setTimeout(next, 200));

if (isRunning) {
  console.log(`
  The app:   ${app}   (the first opening builds it, which takes a moment)
  Sign in:   any ten-digit phone number; the one-time password is printed here.
             9999999999 is a shopper with orders, addresses and a wallet.
  Stop:      Ctrl+C
`);
}
