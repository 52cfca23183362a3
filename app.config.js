const { AndroidConfig, withAndroidStyles, withGradleProperties, withPodfile, withSettingsGradle } = require('expo/config-plugins');
const { leftOut, plugins } = require('./services');

/** The web hosts whose links open the app. Each must name the app in its own `.well-known` folder. */
const shop = process.env.EXPO_PUBLIC_SHOP_HOST;
const hosts = [...(shop ? [shop, `www.${shop}`] : []), process.env.EXPO_PUBLIC_SHORT_LINK_DOMAIN].filter(Boolean);

const opening = (data, more) => ({ action: 'VIEW', category: ['BROWSABLE', 'DEFAULT'], data, ...more });

/** On Android an icon of a season is an entrance of its own, which knows only the links that are listed here: the app's scheme too. */
const withLinks = (config) => ({
  ...config,
  ios: { ...config.ios, ...(hosts.length > 0 && { associatedDomains: hosts.map((host) => `applinks:${host}`) }) },
  android: {
    ...config.android,
    intentFilters: [
      opening([{ scheme: config.scheme }]),
      ...(hosts.length > 0 ? [opening(hosts.map((host) => ({ scheme: 'https', host })), { autoVerify: true })] : []),
    ],
  },
});

const seasonalIcons = Object.entries(require('./src/assets/app/seasons.json')).map(([name, backgroundColor]) => ({
  name,
  ios: `./src/assets/app/seasons/${name}.png`,
  android: { foregroundImage: './src/assets/app/seasons/foreground.png', backgroundColor },
}));

/** Where iOS looks for a newer version. */
const withStorePage = (config) => ({
  ...config,
  ios: { ...config.ios, infoPlist: { ...config.ios.infoPlist, AppStoreID: process.env.EXPO_PUBLIC_APP_STORE_ID ?? '', AppStoreCountry: 'in' } },
});

/**
 * The app's own colours are for a light screen: in the phone's dark mode, texts in its system parts would be white on white.
 * Dialogs, date pickers and text marks take the shop's pink.
 */
const withLightTheme = (config) =>
  withAndroidStyles(config, (change) => {
    const xml = change.modResults;
    const theme = xml.resources.style.find(({ $ }) => $.name === 'AppTheme');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    AndroidConfig.Styles.setStylesItem({ xml, parent: { name: 'AppTheme' }, item: { $: { name: 'colorAccent' }, _: '@color/colorPrimary' } });
    return change;
  });

/** Android gives storage 6 MB unless told otherwise; the pages and animations kept for the next launch need more. */
const withRoomyStorage = (config) =>
  withGradleProperties(config, (change) => {
    change.modResults.push({ type: 'property', key: 'AsyncStorage_db_size_in_MB', value: '50' });
    return change;
  });

/**
 * With Firebase, iOS builds packages as frameworks, which fails for those with React's headers in their own. Expo makes
 * plain libraries of these, but overlooks the ones that name React in an old way.
 */
const PLAIN_LIBRARIES = ['react-native-appsflyer', 'react-native-customui'];

/** Expo's own kind of module is linked apart from `react-native.config.js`. */
function withoutUnusedServices(config) {
  const names = JSON.stringify(leftOut);
  const rewriting = (line, anew) => (change) => {
    change.modResults.contents = change.modResults.contents.replace(line, anew);
    return change;
  };
  const forIos = rewriting(/use_expo_modules!.*/, `use_expo_modules!(exclude: ${names}, additionalFrameworkModulesToPatch: ${JSON.stringify(PLAIN_LIBRARIES)})`);
  const forAndroid = rewriting(/(expoAutolinking\.exclude = .*\n)?expoAutolinking\.useExpoModules\(\)/, `expoAutolinking.exclude = ${names}\nexpoAutolinking.useExpoModules()`);
  return withSettingsGradle(withPodfile(config, forIos), forAndroid);
}

/** iOS 27 ends an app that knows no scenes. The last plugin changes the app delegate first, and wants it as Expo wrote it. */
const scenes = ['expo-build-properties', { ios: { enableSceneSupport: true } }];

module.exports = ({ config }) => {
  const own = withoutUnusedServices(withRoomyStorage(withLightTheme(withStorePage(withLinks(config)))));
  return { ...own, plugins: [...own.plugins, ['expo-alternate-app-icons', seasonalIcons], ...plugins(), scenes] };
};
