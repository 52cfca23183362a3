/**
 * What belongs to a deployment. Every value comes from the environment at build time and defaults to the demo shop.
 * The names must stand here in full: the bundler replaces each `process.env.EXPO_PUBLIC_…` by its text.
 */
export const settings = {
  /** Ends in "/": paths are appended as they are. */
  baseUrl: process.env.EXPO_PUBLIC_BASE_URL ?? 'http://localhost:4100/',
  baseUrlSecondary: process.env.EXPO_PUBLIC_SECONDARY_BASE_URL ?? 'http://localhost:4100/secondary/',
  /** Without a trailing "/": upload paths begin with one. */
  uploadBaseUrl: process.env.EXPO_PUBLIC_UPLOAD_BASE_URL ?? 'http://localhost:4100/upload',
  recommendationUrl: process.env.EXPO_PUBLIC_RECOMMENDATION_URL ?? 'http://localhost:4100/recommendations',
  remoteConfigUrl: process.env.EXPO_PUBLIC_REMOTE_CONFIG_URL ?? 'http://localhost:4100/remote-config.json',
  /** The shop's own web host; links to it open the app's screens. */
  shopHost: process.env.EXPO_PUBLIC_SHOP_HOST ?? 'localhost:8081',
  shortLinkDomain: process.env.EXPO_PUBLIC_SHORT_LINK_DOMAIN ?? 'go.ruvo.example',
  /** Three digits that go with every request. */
  authorization: process.env.EXPO_PUBLIC_AUTHORIZATION ?? '482',
};
