const adding = (list, item) => [...new Set([...(list ?? []), item])];

/** What a phone wants of an app that takes push messages, whoever sends them. */
module.exports = (config) => ({
  ...config,
  android: { ...config.android, permissions: adding(config.android.permissions, 'android.permission.POST_NOTIFICATIONS') },
  ios: {
    ...config.ios,
    // Xcode makes it "production" when it signs for the store.
    entitlements: { ...config.ios.entitlements, 'aps-environment': 'development' },
    infoPlist: { ...config.ios.infoPlist, UIBackgroundModes: adding(config.ios.infoPlist.UIBackgroundModes, 'remote-notification') },
  },
});
