import * as SplashScreen from 'expo-splash-screen';

// Otherwise it would disappear with the first view, before the saved state is restored and the loader is visible.
SplashScreen.preventAutoHideAsync().catch(() => undefined);

export const splash = { hide: (): void => SplashScreen.hide() };
