/*
 * Builds the app for the browser and lets the demo shop serve it, so app and interface share one
 * address and port. The shop starts only after a successful build, and is announced once it
 * answers.
 */
import { join } from 'node:path';
import { announce, answers, buildForBrowser, freePort, install, root, start } from './tools.mjs';

install();

console.log('Building the app for release …');
const folder = join(root, 'dist/release');
const built = await buildForBrowser(folder);
if (built.code !== 0) {
  console.error(built.output);
  process.exit(1);
}

const port = await freePort(Number(process.env.PORT ?? 8081));
const app = `http://localhost:${port}`;
const shop = start('tsx', ['demo/main.ts'], { env: { DEMO_PORT: String(port), DEMO_APP: folder, DEMO_SHOP_ADDRESS: app } });
['SIGINT', 'SIGTERM'].forEach((signal) => process.on(signal, () => shop.kill()));
await answers(app, shop);
announce(app, `${app}/api`);
