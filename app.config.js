const { AndroidConfig, withAndroidStyles, withGradleProperties, withPodfile, withSettingsGradle } = require('expo/config-plugins');
const { leftOut, plugins } = require('./services');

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
  const own = withoutUnusedServices(withLargerStorage(withLightTheme(withStorePage(withLinks(config)))));
  return { ...own, plugins: [...own.plugins, ['expo-alternate-app-icons', seasonalIcons], ...plugins(), scenes] };
};
