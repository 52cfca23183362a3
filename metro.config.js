const { dirname } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { numberedByArea } = require('./scripts/sharedCode.cjs');
const { leftOut, services } = require('./services');

const config = getDefaultConfig(__dirname);

// A release build writes the settings into the code, and Metro keeps what it has compiled: other settings, other code.
if (process.env.NODE_ENV === 'production') {
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_') && name !== 'EXPO_PUBLIC_PROJECT_ROOT');
  config.cacheVersion = JSON.stringify(settings.sort());
}

config.serializer.createModuleIdFactory = numberedByArea(config.serializer.createModuleIdFactory);

// While developing, the bundler drops no branch. The package of a service that is off is an empty file then, and in the browser all are.
const vendors = Object.values(services).flatMap(({ packages }) => packages);
const resolveOther = config.resolver.resolveRequest;
config.resolver.resolveRequest = (context, name, platform) =>
  (platform === 'web' ? vendors : leftOut).includes(name) ? { type: 'empty' } : (resolveOther ?? context.resolveRequest)(context, name, platform);

// The component gallery is an app of its own: `APP_ENTRY=gallery` builds it in the shop's place.
const entry = process.env.APP_ENTRY;
if (entry) {
  const { resolveRequest } = config.resolver;
  const isAppEntry = (name, origin) => /^\.\/index(\.ts)?$/.test(name) && dirname(origin) === __dirname;
  config.resolver.resolveRequest = (context, name, platform) =>
    resolveRequest(context, isAppEntry(name, context.originModulePath) ? `./${entry}` : name, platform);
}

module.exports = config;
