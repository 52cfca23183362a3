const adding = (list, item) => [...new Set([...(list ?? []), item])];

/** The permissions that an app needs for push messages, from whatever service. */
module.exports = (config) => ({
  ...config,
  android: { ...config.android, permissions: adding(config.android.permissions, 'android.permission.POST_NOTIFICATIONS') },
  ios: {
    ...config.ios,
    // Xcode changes it to "production" when it signs the app for the store.
    entitlements: { ...config.ios.entitlements, 'aps-environment': 'development' },
    infoPlist: { ...config.ios.infoPlist, UIBackgroundModes: adding(config.ios.infoPlist.UIBackgroundModes, 'remote-notification') },
  },
});
