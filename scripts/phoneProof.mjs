// Tests phone builds as far as that is possible without a phone: creates the native projects and bundles the scripts, once
// without any key and once with made-up keys for all services.
import { cpSync, existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import serviceTable from '../services/index.js';
import { buildIfChanged } from './builds.mjs';
import { root, run } from './tools.mjs';

const PHONES = ['android', 'ios'];
/**
 * Services without a proof can't be checked, so the tests below skip them. Their settings are
 * still blanked in settingsOf.
 */
const services = Object.entries(serviceTable.services).filter(([, { proof }]) => proof);

/** Overrides the settings of this machine. */
const settingsOf = (hasKeys) => ({
  EXPO_NO_DOTENV: '1',
  ...Object.fromEntries(Object.values(serviceTable.services).map(({ setting }) => [setting, ''])),
  ...Object.assign({}, ...(hasKeys ? services.map(([, { proof }]) => proof.settings) : [])),
});

/**
 * A failed command keeps its own code and output. Faults count only after a command that
 * succeeded, and turn its result into code 1 with one fault per line.
 */
const verdict = (result, faults) => (result.code !== 0 || faults.length === 0 ? result : { code: 1, output: faults.join('\n') });

/** One export for both platforms. Also checks that the bundles are compiled: without that the app would only start slowly, which nobody would notice. */
async function bundle(folder, hasKeys) {
  // The platform option is repeated for each phone, giving --platform android --platform ios in a
  // single export.
  const result = await run('expo', ['export', ...PHONES.flatMap((phone) => ['--platform', phone]), '--output-dir', folder], settingsOf(hasKeys));
  if (result.code !== 0) return result;
  const faults = PHONES.flatMap((phone) => {
    const scripts = join(folder, '_expo/static/js', phone);
    const compiled = readdirSync(scripts).find((file) => file.endsWith('.hbc'));
    if (!compiled) return `No Hermes bundle was written for ${phone}.`;
    // Compiled bundles are binary. Reading them as latin1 turns each byte into one character, so a
    // plain ASCII sign can be found and no byte is lost to decoding.
    const code = readFileSync(join(scripts, compiled), 'latin1');
    // Comparing with hasKeys tests both directions: with keys the sign has to be there, and
    // without keys it must be absent, so a service that slips into a keyless build is a fault as
    // well.
    return services.flatMap(([name, { proof }]) =>
      code.includes(proof.sign) === hasKeys ? [] : `${phone}: ${name} is ${hasKeys ? 'not ' : ''}in the bundle.`,
    );
  });
  return verdict(result, faults);
}

/**
 * The two variants have separate folders, so building one doesn't replace the other's result.
 */
export const phoneBundles = (hasKeys) =>
  buildIfChanged(join(root, hasKeys ? 'dist/phones-with-keys' : 'dist/phones'), (folder) => bundle(folder, hasKeys));

/** The packages whose native code is linked into a project. React Native's and Expo's modules are listed by different commands. */
async function linkedIn(project, phone, env) {
  // Runs in the copied project and with the same settings as its prebuild, since both can change
  // what is linked. Output that isn't JSON makes this throw.
  const ask = async (...args) => JSON.parse((await run('expo-modules-autolinking', [...args, '--platform', phone, '--json'], env, project)).output);
  const projectFile = readFileSync(join(project, phone, phone === 'ios' ? 'Podfile' : 'settings.gradle'), 'utf8');
  // The Podfile writes the list after "exclude:" and the Gradle settings after "exclude =", so the
  // pattern accepts both. Without a match the list is empty.
  const excluded = JSON.parse(/exclude(?::| =) (\[.*?\])/.exec(projectFile)?.[1] ?? '[]');
  const { dependencies } = await ask('react-native-config');
  // The option is left out when there is nothing to exclude, as it would otherwise stand without a
  // value.
  const { modules } = await ask('resolve', ...(excluded.length ? ['--exclude', ...excluded] : []));
  return new Set([
    ...Object.keys(dependencies).filter((name) => dependencies[name].platforms[phone]),
    ...modules.map(({ packageName }) => packageName),
  ]);
}

const MANIFEST = 'android/app/src/main/AndroidManifest.xml';
const RULES = 'android/app/src/main/res/xml/data_extraction_rules.xml';
/**
 * Built into two patterns below, so the native projects have to carry the same number as the app's
 * own version file.
 */
const { versionNumber } = JSON.parse(readFileSync(join(root, 'src/config/version.json'), 'utf8'));

/** What every project must contain, whatever its services: the file, the text or pattern in it, and what goes wrong without it. */
const NEEDED = [
  ['ios/RUVO/Info.plist', '<string>EXExpoAppSceneDelegate</string>', 'iOS 27 ends the app at launch.'],
  ['ios/RUVO/AppDelegate.swift', 'ExpoReactNativeFactoryProvider', 'The scene finds nothing to show.'],
  ['ios/RUVO/Info.plist', 'NSMotionUsageDescription', 'The App Store refuses the position library.'],
  ['ios/RUVO/Info.plist', new RegExp(`<key>CFBundleVersion</key>\\s*<string>${versionNumber}<`), 'The App Store refuses the second upload.'],
  ['android/app/build.gradle', new RegExp(`versionCode ${versionNumber}\\b`), 'Google Play refuses the second upload.'],
  [MANIFEST, /name="\.MainActivity"[^>]* android:resizeableActivity="false"/, 'Folding the phone hides half of all products.'],
  [MANIFEST, /PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY" android:value="true"/, 'Android 16 turns the app with the tablet.'],
  [MANIFEST, 'tools:replace="android:fullBackupContent,android:dataExtractionRules"', 'AppsFlyer’s backup rules end the build.'],
  [MANIFEST, 'android:dataExtractionRules="@xml/data_extraction_rules"', 'Push messages fail on the shopper’s next phone.'],
  [RULES, /<device-transfer>.*<exclude domain="sharedpref"/, 'Push messages fail on the shopper’s next phone.'],
  ['ios/Podfile', 'additionalFrameworkModulesToPatch: ["react-native-appsflyer"', 'AppsFlyer doesn’t compile beside Firebase.'],
];

/**
 * Collects all faults instead of stopping at the first, so one slow prebuild reports everything
 * that is wrong.
 */
async function faultsOf(project, hasKeys) {
  const isIn = (file, text) => {
    // A missing file counts as empty, so it is reported as a fault with its name rather than
    // ending the check with an exception.
    const content = existsSync(join(project, file)) ? readFileSync(join(project, file), 'utf8') : '';
    return text instanceof RegExp ? text.test(content) : content.includes(text);
  };
  const faults = NEEDED.flatMap(([file, text, fault]) => (isIn(file, text) ? [] : `${fault} "${text}" is not in ${file}.`));
  for (const phone of PHONES) {
    const linked = await linkedIn(project, phone, settingsOf(hasKeys));
    for (const [name, { packages }] of services) {
      // One linked package is enough for a service with keys, but without keys not a single one
      // may be linked.
      if (packages.some((one) => linked.has(one)) !== hasKeys) faults.push(`${phone}: ${name} is ${hasKeys ? 'not ' : ''}linked.`);
    }
  }
  for (const [name, { proof }] of services) {
    // Unlike NEEDED, these texts belong to one service, so they must be absent when there are no
    // keys.
    for (const [file, text] of Object.entries(proof.written ?? {})) {
      if (isIn(file, text) !== hasKeys) faults.push(`${name}: "${text}" is ${hasKeys ? 'not ' : ''}in ${file}.`);
    }
  }
  const manifest = readFileSync(join(project, MANIFEST), 'utf8');
  const icons = manifest.match(/<activity-alias[^]*?<\/activity-alias>/g) ?? [];
  // The count is checked separately, because every() is true for an empty list and a manifest
  // without any alias would pass.
  if (icons.length === 0 || !icons.every((icon) => icon.includes('android:scheme="ruvoapp"')))
    faults.push('Under an icon of a season, the app’s own links open nothing.');
  return faults;
}

const COPIED = [
  'package.json',
  'app.json',
  'app.config.js',
  'react-native.config.js',
  'services',
  'modules',
  'src/assets/app',
  'src/config/version.json',
];

/** Creates the native projects in a copy, as this changes `package.json` and would replace a developer's own projects. */
export async function nativeProjects(hasKeys) {
  const project = mkdtempSync(join(tmpdir(), 'ruvo-'));
  try {
    for (const path of COPIED) if (existsSync(join(root, path))) cpSync(join(root, path), join(project, path), { recursive: true });
    // Linking avoids copying all packages. The type matters only on Windows, where a junction
    // needs no administrator rights.
    symlinkSync(join(root, 'node_modules'), join(project, 'node_modules'), 'junction');
    const result = await run('expo', ['prebuild', '--no-install'], { ...settingsOf(hasKeys), CI: '1' }, project);
    // After a failed prebuild the files to inspect may not exist, so faults are looked for only
    // when the code is 0.
    return verdict(result, result.code === 0 ? await faultsOf(project, hasKeys) : []);
  } finally {
    // Runs on failure too. Removing the folder deletes the link to node_modules, not the packages
    // behind it.
    rmSync(project, { recursive: true, force: true });
  }
}
