import { createInterface } from 'node:readline';
import { stripVTControlCharacters } from 'node:util';
import { announce, answers, freePort, install, shopAddresses, start } from './tools.mjs';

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

/** Lines that the bundler prints at every start. They are hidden, or the app's address would be hard to find. */
const ROUTINE =
  /^(Starting |React Compiler|Networking has|Skipping dependency|Waiting on|Logs for your|Web (Bundled|.*%)|\s*$)|React Native DevTools/;
createInterface({ input: bundler.stdout }).on('line', (line) => {
  if (!ROUTINE.test(stripVTControlCharacters(line))) console.log(line);
});

/** Requests the page and its script, so that the app is built before its address is printed. */
async function build() {
  await answers(app, bundler);
  const page = await fetch(app).then((answer) => answer.text());
  const [, script] = /<script src="([^"]+)"/.exec(page) ?? [];
  if (script) await fetch(new URL(script, app)).then((answer) => answer.arrayBuffer());
}

console.log(`Building the app for ${app} …`);
const ticker = setInterval(() => console.log('  still building …'), 10_000);
await build().catch((error) => isRunning && console.error(error.message));
clearInterval(ticker);
if (isRunning) announce(app, shop);
