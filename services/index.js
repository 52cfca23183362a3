/* global __dirname */
// The services that need an account. Each is switched on by its own setting; without it its packages are neither
// linked (`react-native.config.js`, `app.config.js`) nor bundled (`metro.config.js`), and a stand-in is used.
const { join } = require('node:path');

// Gradle and CocoaPods run this file too, and they don't read `.env.local` themselves.
require('@expo/env').load(join(__dirname, '..'), { silent: true });

/**
 * A service is `{ setting, packages, plugins(value), proof }`. `plugins` sets up the native projects. `proof` is for
 * `scripts/phoneProof.mjs`: made-up `settings`, a `sign` that only its packages leave in a bundle, and what its plugins
 * must have `written` into which file (a text or a pattern).
 */
const services = {
  firebase: require('./firebase'),
  updates: require('./updates'),
  razorpay: require('./razorpay'),
  cashfree: require('./cashfree'),
  moengage: require('./moengage'),
  appsflyer: require('./appsflyer'),
  facebook: require('./facebook'),
};

const isOn = (name) => !!process.env[services[name].setting];
const names = Object.keys(services);
const switchedOn = names.filter(isOn);

module.exports = {
  services,
  switchedOn,
  leftOut: names.filter((name) => !isOn(name)).flatMap((name) => services[name].packages),
  plugins: () => switchedOn.flatMap((name) => services[name].plugins(process.env[services[name].setting], switchedOn)),
};
