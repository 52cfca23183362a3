import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { cpSync, existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { splitSharedCode } from './sharedCode.cjs';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Keeps Expo from contacting its servers. */
export const quiet = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', BROWSER: 'none' };

/** Installs the packages when they are missing or the lock file has changed since. */
export function install() {
  const stamp = join(root, 'node_modules', '.installed');
  const wanted = createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return;
  const { status } = spawnSync(process.execPath, ['scripts/install.mjs'], { cwd: root, stdio: 'inherit' });
  if (status !== 0) process.exit(status ?? 1);
  writeFileSync(stamp, wanted);
}

const bin = (name) => join(root, 'node_modules', '.bin', process.platform === 'win32' ? `${name}.cmd` : name);

/** Starts a program of the project's packages. */
export const start = (name, args, { env = {}, ...options } = {}) =>
  spawn(bin(name), args, {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
    env: { ...process.env, ...quiet, ...env },
    ...options,
  });

const PIPED = ['ignore', 'pipe', 'pipe'];

/** Runs a program to its end. Resolves with its exit code and all output. `onOutput` gets what it has printed so far. */
export const run = (name, args, env, cwd = root, onOutput) => endOf(start(name, args, { env, cwd, stdio: PIPED }), onOutput);

/** Like `run`, for one of the scripts beside this one. */
export const runScript = (name) => endOf(spawn(process.execPath, [join(root, 'scripts', name)], { cwd: root, stdio: PIPED }));

function endOf(child, onOutput) {
  return new Promise((resolve) => {
    let output = '';
    const collect = (text) => {
      output += text;
      onOutput?.(output);
    };
    child.stdout.on('data', collect);
    child.stderr.on('data', collect);
    child.on('error', (error) => resolve({ code: 1, output: String(error) }));
    child.on('close', (code) => resolve({ code: code ?? 1, output }));
  });
}

export function freePort(wanted = 0) {
  return new Promise((resolve) => {
    const server = createServer();
    server.on('error', () => resolve(freePort()));
    server.listen(wanted, () => {
      const { port } = server.address();
      server.close(() => resolve(port));
    });
  });
}

/** Waits until the program that was started answers at its address. */
export async function answers(address, child) {
  while (!(await fetch(address).catch(() => null))) {
    if (child.exitCode !== null || child.signalCode) throw new Error(`Nothing answers at ${address}`);
    await new Promise((next) => setTimeout(next, 100));
  }
}

/** The last thing that a start prints. */
export const announce = (app, shop) =>
  console.log(`
  ────────────────────────────────────────────────────────────────────────
  Open the app:  ${app}

  Sign in:       any ten-digit phone number; the one-time password is printed here.
                 9999999999 is a shopper with orders, addresses and a wallet.
  The demo shop: ${shop}/demo/staff   (its own page: passwords, remote values)
  Stop:          Ctrl+C
  ────────────────────────────────────────────────────────────────────────
`);

/** Builds the app for the browser against the shop that is served beside it. */
export async function buildForBrowser(folder, env = {}) {
  const result = await run('expo', ['export', '--platform', 'web', '--output-dir', folder], { ...shopAddresses('/api'), ...env });
  const fault = result.code === 0 && splitSharedCode(folder);
  return fault ? { ...result, code: 1, output: fault } : result;
}

/** Builds the gallery. In the folder of a built app, `/gallery.html` opens it there. */
export async function buildGallery(folder) {
  const result = await buildForBrowser(folder, { APP_ENTRY: 'gallery' });
  if (result.code === 0) renameSync(join(folder, 'index.html'), join(folder, 'gallery.html'));
  return result;
}

/** File names contain a hash of the content, so two builds can share a folder. */
export const addGallery = (gallery, app) => cpSync(gallery, app, { recursive: true });

/** The shop's addresses for an app that isn't served by the shop itself. */
export const shopAddresses = (shop) => ({
  EXPO_PUBLIC_DEMO_SHOP_URL: `${shop}/`,
  EXPO_PUBLIC_BASE_URL: `${shop}/`,
  EXPO_PUBLIC_SECONDARY_BASE_URL: `${shop}/secondary/`,
  EXPO_PUBLIC_UPLOAD_BASE_URL: `${shop}/upload`,
  EXPO_PUBLIC_RECOMMENDATION_URL: `${shop}/recommendations`,
  EXPO_PUBLIC_REMOTE_CONFIG_URL: `${shop}/remote-config.json`,
});
