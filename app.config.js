const { mkdirSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const {
  AndroidConfig,
  withAndroidManifest,
  withAndroidStyles,
  withDangerousMod,
  withGradleProperties,
  withPodfile,
  withSettingsGradle,
} = require('expo/config-plugins');
const { leftOut, plugins } = require('./services');
const { versionNumber } = require('./src/config/version.json');

/** The web hosts whose links open the app. Each must name the app in its own `.well-known` folder. */
const shop = process.env.EXPO_PUBLIC_SHOP_HOST;
const hosts = [...(shop ? [shop, `www.${shop}`] : []), process.env.EXPO_PUBLIC_SHORT_LINK_DOMAIN].filter(Boolean);

const opening = (data, more) => ({ action: 'VIEW', category: ['BROWSABLE', 'DEFAULT'], data, ...more });

/** On Android a seasonal icon is an entry point of its own, which opens only the links listed here. So the app's own scheme is listed too. */
const withLinks = (config) => ({
  ...config,
  ios: { ...config.ios, ...(hosts.length > 0 && { associatedDomains: hosts.map((host) => `applinks:${host}`) }) },
  android: {
    ...config.android,
    intentFilters: [
      opening([{ scheme: config.scheme }]),
      ...(hosts.length > 0
        ? [
            opening(
              hosts.map((host) => ({ scheme: 'https', host })),
              { autoVerify: true },
            ),
          ]
        : []),
    ],
  },
});

const seasonalIcons = Object.entries(require('./src/assets/app/seasons.json')).map(([name, backgroundColor]) => ({
  name,
  ios: `./src/assets/app/seasons/${name}.png`,
  android: { foregroundImage: './src/assets/app/seasons/foreground.png', backgroundColor },
}));

/** Both stores refuse a build whose number they already have. */
const withVersionNumber = (config) => ({
  ...config,
  ios: { ...config.ios, buildNumber: String(versionNumber) },
  android: { ...config.android, versionCode: versionNumber },
});

/** The store page on which iOS looks for a newer version. */
const withStorePage = (config) => ({
  ...config,
  ios: { ...config.ios, infoPlist: { ...config.ios.infoPlist, AppStoreID: process.env.EXPO_PUBLIC_APP_STORE_ID ?? '', AppStoreCountry: 'in' } },
});

/**
 * The app has only light colours: in the phone's dark mode, texts in dialogs and date pickers would be white on white.
 * The accents in these system parts get the shop's pink.
 */
const withLightTheme = (config) =>
  withAndroidStyles(config, (change) => {
    const xml = change.modResults;
    const theme = xml.resources.style.find(({ $ }) => $.name === 'AppTheme');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    AndroidConfig.Styles.setStylesItem({ xml, parent: { name: 'AppTheme' }, item: { $: { name: 'colorAccent' }, _: '@color/colorPrimary' } });
    return change;
  });

const FIXED_SIZE = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';

/**
 * The app reads the window's size once, at the start. So Android must keep the window as it was when a phone is folded or a tablet
 * is turned. On large screens Android 16 does so only with the property.
 */
const withFixedWindow = (config) =>
  withAndroidManifest(config, (change) => {
    const { getMainActivityOrThrow, getMainApplicationOrThrow } = AndroidConfig.Manifest;
    getMainActivityOrThrow(change.modResults).$['android:resizeableActivity'] = 'false';
    const application = getMainApplicationOrThrow(change.modResults);
    const others = (application.property ?? []).filter(({ $ }) => $['android:name'] !== FIXED_SIZE);
    application.property = [...others, { $: { 'android:name': FIXED_SIZE, 'android:value': 'true' } }];
    return change;
  });

/** All places that Android backs up. Each must be excluded by itself: "root" doesn’t cover the others. */
const STORED = ['root', 'file', 'database', 'sharedpref', 'external', 'device_root', 'device_file', 'device_database', 'device_sharedpref'];
const NOTHING = STORED.map((domain) => `<exclude domain="${domain}"/>`).join('');
const CLOUD_AND_TRANSFER = `<cloud-backup>${NOTHING}</cloud-backup><device-transfer>${NOTHING}</device-transfer>`;
const BACKUP_RULES = {
  backup_rules: `<full-backup-content>${NOTHING}</full-backup-content>`,
  data_extraction_rules: `<data-extraction-rules>${CLOUD_AND_TRANSFER}</data-extraction-rules>`,
};

/**
 * Keeps everything out of Android's backups. They would take the ids that services gave to this phone to the next one, where push
 * messages then fail. Some SDKs have backup rules of their own, and the build fails with two sets, so the app's replace them.
 */
const withoutBackups = (config) =>
  withDangerousMod(
    withAndroidManifest(config, (change) => {
      const { $ } = AndroidConfig.Manifest.getMainApplicationOrThrow(AndroidConfig.Manifest.ensureToolsAvailable(change.modResults));
      const rules = { 'android:fullBackupContent': '@xml/backup_rules', 'android:dataExtractionRules': '@xml/data_extraction_rules' };
      Object.assign($, rules, { 'tools:replace': Object.keys(rules).join(',') });
      return change;
    }),
    [
      'android',
      (change) => {
        const folder = join(change.modRequest.platformProjectRoot, 'app/src/main/res/xml');
        mkdirSync(folder, { recursive: true });
        for (const [name, rules] of Object.entries(BACKUP_RULES)) writeFileSync(join(folder, `${name}.xml`), `${rules}\n`);
        return change;
      },
    ],
  );

/** By default Android limits the app's storage to 6 MB. The pages and animations that are kept for the next launch need more. */
const withLargerStorage = (config) =>
  withGradleProperties(config, (change) => {
    change.modResults.push({ type: 'property', key: 'AsyncStorage_db_size_in_MB', value: '50' });
    return change;
  });

/**
 * With Firebase, iOS builds packages as frameworks, which fails for those whose headers include React's. Expo builds these as
 * plain libraries, but doesn't recognise the two below, which refer to React in an older way.
 */
const PLAIN_LIBRARIES = ['react-native-appsflyer', 'react-native-customui'];

/** `react-native.config.js` has no effect on Expo modules, so they are excluded here. */
function withoutUnusedServices(config) {
  const names = JSON.stringify(leftOut);
  const rewriting = (line, anew) => (change) => {
    change.modResults.contents = change.modResults.contents.replace(line, anew);
    return change;
  };
  const forIos = rewriting(
    /use_expo_modules!.*/,
    `use_expo_modules!(exclude: ${names}, additionalFrameworkModulesToPatch: ${JSON.stringify(PLAIN_LIBRARIES)})`,
  );
  const forAndroid = rewriting(
    /(expoAutolinking\.exclude = .*\n)?expoAutolinking\.useExpoModules\(\)/,
    `expoAutolinking.exclude = ${names}\nexpoAutolinking.useExpoModules()`,
  );
  return withSettingsGradle(withPodfile(config, forIos), forAndroid);
}

/** iOS 27 ends an app without scene support. It must be the last plugin: that one changes the app delegate first, and this one needs Expo's original. */
const scenes = ['expo-build-properties', { ios: { enableSceneSupport: true } }];

module.exports = ({ config }) => {
  const own = [
    withLinks,
    withVersionNumber,
    withStorePage,
    withLightTheme,
    withFixedWindow,
    withoutBackups,
    withLargerStorage,
    withoutUnusedServices,
  ].reduce((changed, change) => change(changed), config);
  return { ...own, plugins: [...own.plugins, ['expo-alternate-app-icons', seasonalIcons], ...plugins(), scenes] };
};
