import * as SplashScreen from 'expo-splash-screen';

// By itself it would go with the first view, before the saved state is back and the loader can draw.
SplashScreen.preventAutoHideAsync().catch(() => undefined);

export const splash = { hide: (): void => SplashScreen.hide() };
