const { createHash } = require('node:crypto');
const { existsSync, readdirSync, readFileSync } = require('node:fs');
const { join } = require('node:path');

/** A package with native code has one of these files beside its `package.json`. */
const NATIVE = /\.podspec$|^expo-module\.config\.json$/;

/** A short hash of the installed packages with native code and their versions. */
module.exports = function nativePackages(folder) {
  const names = readdirSync(folder).flatMap((name) => (name[0] === '@' ? readdirSync(join(folder, name)).map((part) => join(name, part)) : name));
  const versions = names
    .map((name) => join(folder, name))
    .filter((path) => existsSync(join(path, 'package.json')) && readdirSync(path).some((file) => NATIVE.test(file)))
    .map((path) => JSON.parse(readFileSync(join(path, 'package.json'), 'utf8')))
    .map(({ name, version }) => `${name}@${version}`);
  return createHash('sha256').update(versions.sort().join()).digest('hex').slice(0, 8);
};
