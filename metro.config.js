const { dirname } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { numberedByArea } = require('./scripts/sharedCode.cjs');
const { leftOut, services } = require('./services');

const config = getDefaultConfig(__dirname);

// A release build writes the settings into the code, so Metro's cache can only be used again with the same settings.
if (process.env.NODE_ENV === 'production') {
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_') && name !== 'EXPO_PUBLIC_PROJECT_ROOT');
  config.cacheVersion = JSON.stringify(settings.sort());
}

config.serializer.createModuleIdFactory = numberedByArea(config.serializer.createModuleIdFactory);

// A development build also bundles code that never runs. So packages of services that are off are replaced by an empty module; in the browser all are.
const vendors = Object.values(services).flatMap(({ packages }) => packages);
const resolveOther = config.resolver.resolveRequest;
config.resolver.resolveRequest = (context, name, platform) =>
  (platform === 'web' ? vendors : leftOut).includes(name) ? { type: 'empty' } : (resolveOther ?? context.resolveRequest)(context, name, platform);

// `APP_ENTRY=gallery` builds the component gallery instead of the app.
const entry = process.env.APP_ENTRY;
if (entry) {
  const { resolveRequest } = config.resolver;
  const isAppEntry = (name, origin) => /^\.\/index(\.ts)?$/.test(name) && dirname(origin) === __dirname;
  config.resolver.resolveRequest = (context, name, platform) =>
    resolveRequest(context, isAppEntry(name, context.originModulePath) ? `./${entry}` : name, platform);
}

module.exports = config;
