import { freePort, install, shopAddresses, start } from './tools.mjs';

install();

const shopPort = await freePort(Number(process.env.DEMO_PORT ?? 4100));
const appPort = await freePort(Number(process.env.PORT ?? 8081));
const shop = `http://localhost:${shopPort}`;

const children = [
  start('tsx', ['demo/main.ts'], { env: { DEMO_PORT: String(shopPort), DEMO_SHOP_ADDRESS: `http://localhost:${appPort}` } }),
  start('expo', ['start', '--web', '--port', String(appPort)], {
    env: { ...shopAddresses(shop), ...process.env },
  }),
];

const stop = () => children.forEach((child) => child.kill());
process.on('SIGINT', stop);
process.on('SIGTERM', stop);
children.forEach((child) => child.on('close', stop));

setTimeout(
  () =>
    console.log(`
  The app:   http://localhost:${appPort}   (the first opening builds it, which takes a moment)
  Sign in:   any ten-digit phone number; the one-time password is printed here.
             9999999999 is a shopper with orders, addresses and a wallet.
  Stop:      Ctrl+C
`),
  3000,
);
