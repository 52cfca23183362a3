import { networkInterfaces } from 'node:os';
import { install, shopAddresses, start } from './tools.mjs';

const platform = process.argv[2];
if (platform !== 'android' && platform !== 'ios') {
  console.error('Say which: npm run phone android, or npm run phone ios');
  process.exit(1);
}

install();

const addresses = Object.values(networkInterfaces()).flat();
const here = addresses.find((address) => address?.family === 'IPv4' && !address.internal)?.address ?? 'localhost';
const port = process.env.DEMO_PORT ?? '4100';
const shop = `http://${here}:${port}`;

const demo = start('tsx', ['demo/main.ts'], { env: { DEMO_PORT: port } });
const app = start('expo', [`run:${platform}`, '--device'], {
  env: { ...shopAddresses(shop), ...process.env },
});
const stop = () => [demo, app].forEach((child) => child.kill());
process.on('SIGINT', stop);
app.on('close', stop);
