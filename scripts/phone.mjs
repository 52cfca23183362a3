/*
 * Runs the app on a phone against a demo shop on this computer. The platform argument is checked
 * first, then packages are installed and the native project is recreated if its fingerprint has
 * changed. Only then do the shop and the app start, as two child processes that share one port
 * setting. When the app's process closes or Ctrl+C is pressed, both are stopped.
 */
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { networkInterfaces } from 'node:os';
import { join, resolve } from 'node:path';
import { install, root, run, shopAddresses, start } from './tools.mjs';

const platform = process.argv[2];
if (platform !== 'android' && platform !== 'ios') {
  console.error('Say which: npm run phone android, or npm run phone ios');
  process.exit(1);
}

install();

/** A file, or the files in a folder. Empty if the setting is no path. */
function filesAt(name) {
  const path = resolve(root, name);
  if (!existsSync(path)) return [];
  return (statSync(path).isDirectory() ? readdirSync(path).map((file) => join(path, file)) : [path]).filter((file) => statSync(file).isFile());
}

/** Gradle notices changed lock files but not changed settings. So the native project is created again when settings or services have changed. */
async function renewProject() {
  const { output: config } = await run('expo', ['config', '--type', 'public', '--json']);
  const { services, switchedOn } = (await import('../services/index.js')).default;
  const settings = switchedOn.flatMap((name) => [services[name].setting, ...Object.keys(services[name].proof?.settings ?? {})]);
  // Unset settings are dropped, because resolve in filesAt would throw on undefined.
  const values = settings.map((setting) => process.env[setting]).filter(Boolean);
  // A setting's value may itself be a path. Then the file's contents count too, so a file replaced
  // under the same name also renews the project.
  const files = ['package-lock.json', 'app.config.js', 'services', ...values].flatMap(filesAt);
  const wanted = createHash('sha256')
    .update(config + values + files.map((file) => readFileSync(file, 'utf8')))
    .digest('hex');
  // Written only after prebuild has succeeded, so a failed attempt is repeated on the next run.
  const stamp = join(root, platform, '.services');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return;
  console.log(`Making the project for ${platform}, with ${switchedOn.join(', ') || 'stand-ins for all services'}.`);
  const code = await new Promise((ended) =>
    start('expo', ['prebuild', '--clean', '--platform', platform], { env: { EXPO_NO_GIT_STATUS: '1' } }).on('close', ended),
  );
  if (code !== 0) process.exit(code ?? 1);
  writeFileSync(stamp, wanted);
}
await renewProject();

const addresses = Object.values(networkInterfaces()).flat();
/**
 * On a phone, localhost would mean the phone itself, so the first outside IPv4 address is taken.
 */
const here = addresses.find((address) => address?.family === 'IPv4' && !address.internal)?.address ?? 'localhost';
const port = process.env.DEMO_PORT ?? '4100';
const shop = `http://${here}:${port}`;

const demo = start('tsx', ['demo/main.ts'], { env: { DEMO_PORT: port } });
const app = start('expo', [`run:${platform}`, '--device'], {
  env: { ...shopAddresses(shop), ...process.env },
});
const stop = () => [demo, app].forEach((child) => child.kill());
process.on('SIGINT', stop);
app.on('close', (code) => {
  process.exitCode = code ?? 0;
  stop();
});
