const { spawnSync } = require('node:child_process');
const { existsSync } = require('node:fs');
const { delimiter, join } = require('node:path');

const BROWSERS = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
/** Chromium without a window. The whole browser loads the drop-down of its address bar for every journey, though nobody sees it. */
const SHELLS = ['chromium-headless-shell', 'chrome-headless-shell'];

function firstOnPath(names) {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(existsSync);
}

/** Finds a browser by the setting or on the path. As root on Debian it installs the package if there is none. */
function findBrowser(names, debianPackage) {
  const found = process.env.CHROMIUM_PATH ?? firstOnPath(names);
  if (found) return found;
  const mayInstall = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get');
  if (mayInstall) {
    console.log('Installing Chromium. This is needed once and takes about a minute.');
    const apt = (...args) =>
      spawnSync('apt-get', ['-qq', '-y', ...args], { stdio: 'ignore', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } });
    apt('update');
    apt('install', '--no-install-recommends', debianPackage, 'fonts-noto-color-emoji');
    const installed = firstOnPath(names);
    if (installed) return installed;
  }
  console.error(`Chromium is missing: install the package "${debianPackage}", or set CHROMIUM_PATH to a Chromium or Chrome.`);
  process.exit(1);
}

/** The whole browser: figures of the bench can only be compared if all were taken in the same. */
const wholeChromium = () => findBrowser(BROWSERS, 'chromium');

/** Any Chromium, preferably the one that costs the journeys least. */
const lightestChromium = () => findBrowser([...SHELLS, ...BROWSERS], 'chromium-headless-shell');

module.exports = { wholeChromium, lightestChromium };
