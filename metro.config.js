const { dirname } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The component gallery is an app of its own: `APP_ENTRY=gallery` builds it in the shop's place.
const entry = process.env.APP_ENTRY;
if (entry) {
  const { resolveRequest } = config.resolver;
  const isAppEntry = (name, origin) => /^\.\/index(\.ts)?$/.test(name) && dirname(origin) === __dirname;
  config.resolver.resolveRequest = (context, name, platform) =>
    (resolveRequest ?? context.resolveRequest)(context, isAppEntry(name, context.originModulePath) ? `./${entry}` : name, platform);
}

module.exports = config;
