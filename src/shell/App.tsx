import { NavigationContainer, type NavigationState } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { HomeApi } from '@/api/home';
import { CustomToast } from '@/components/alerts/CustomToast';
import { EmptyBlock } from '@/components/display/EmptyBlock';
import { ProgressBar } from '@/components/spinners/ProgressBar';
import { RootLayer } from '@/components/windows/RootLayer';
import { navigationRef } from '@/navigation/navigate';
import { ownLinks } from '@/navigation/ownLink';
import { browserHistory } from '@/platform/browserHistory';
import { CoveredView } from '@/platform/CoveredView';
import { splash } from '@/platform/splash';
import { tabs } from '@/platform/tabs';
import { attribution } from '@/platform/vendors/attribution';
import { store, useAppSelector } from '@/store';
import { FIRST_SIGN_IN, LOADER, MAIN } from '@/store/actions';
import { appInSight, onceInSight } from '@/utils/appInSight';
import { useHeld } from '@/utils/holder';
import { goBackTo, reopen, showAddress, topScreen } from './addressBar';
import { handleAttributionLink, handleDeeplLinking } from './linkRouter';
import { HomeNavigation, LoginNavigation } from './navigators';
import { followOtherTabs } from './otherTabs';
import { handleStateChange } from './pageWatcher';
import { preloadScreens } from './routeTable';
import { isSignIn, showStack } from './stacks';
import { init } from './startup/sequence';

const HEAD_START_MS = 5000;
/** After this long, the first screen's code is late: its request may never be answered. */
const CODE_LATE_MS = 30_000;

/** Keeps the shop's name in the browser's tab, where the navigator would otherwise write the route's name. */
const KEEP_TITLE = { enabled: false };

/** Chooses the first stack, unless a link or a push has already chosen one. */
function finishLoading(rememberedSigned: number) {
  const { signed, settings } = store.getState();
  if (signed === LOADER) showStack(settings.firstTime ? rememberedSigned : MAIN);
}

/** After a reload a screen can't be reopened from memory, so its link is followed instead. */
function reopenOrFollow(screen: string | undefined, isOtherLink: boolean): boolean {
  const isOpened = reopen(screen);
  if (!isOpened && isOtherLink) handleDeeplLinking();
  return isOpened || isOtherLink;
}

/** Runs the start-up once, and tells which stack to render; `LOADER` means none yet. */
function useStartUp() {
  const signed = useAppSelector((state) => state.signed);
  const restoredSigned = useRef(signed);
  const [fontsLoaded, setFontsLoaded] = useState(false);
  const [membershipRead, setMembershipRead] = useState(false);
  const [animationDone, setAnimationDone] = useState(false);
  const [code, setCode] = useState<'awaited' | 'late' | 'settled'>('awaited');
  const [updateRequired, setUpdateRequired] = useState(false);

  const launch = useEffectEvent(() => {
    appInSight.set(false);
    HomeApi.fetchAppKeys().catch(() => undefined);
    const endBrowserHistory = browserHistory.follow({ top: topScreen, goBack: goBackTo, reopen: reopenOrFollow });
    const endOwnLinks = ownLinks.subscribe(showAddress);
    const endTabs = followOtherTabs();
    const endDeepLinks = attribution.onDeepLink(handleAttributionLink);
    const listening = init({
      onFontsLoaded: () => setFontsLoaded(true),
      onMembershipRead: () => setMembershipRead(true),
      finishLoading: () => finishLoading(restoredSigned.current || FIRST_SIGN_IN),
      onUpdateRequired: () => setUpdateRequired(true),
    });
    splash.hide();
    showStack(LOADER);
    return () => {
      endBrowserHistory();
      endOwnLinks();
      endDeepLinks();
      endTabs();
      listening.then((stop) => stop());
    };
  });
  useEffect(() => launch(), []);

  // The first screen's code loads while the loader plays. The next screens' code waits, so that it doesn't slow the first one down.
  const next = membershipRead ? signed : LOADER;
  useEffect(() => {
    if (next === LOADER) return;
    // If it can't be loaded, the loader ends too, as the screen then says so.
    preloadScreens(next === MAIN ? ['LoadingScreen', 'Home'] : ['Login'], next === MAIN).then(() => setCode('settled'));
    const later = () => preloadScreens(next === MAIN ? ['SearchPage', 'CollectionProductPage', 'ProductPage', 'Cart'] : ['LoadingScreen', 'Home']);
    const timer = setTimeout(later, HEAD_START_MS);
    const lateTimer = setTimeout(() => setCode((now) => (now === 'awaited' ? 'late' : now)), CODE_LATE_MS);
    return () => {
      clearTimeout(timer);
      clearTimeout(lateTimer);
    };
  }, [next]);

  // The first screen is rendered while the loader still plays, so that it is ready when the loader ends.
  const stack = fontsLoaded && membershipRead && !updateRequired ? signed : LOADER;
  const isReady = stack !== LOADER && animationDone && code === 'settled';
  useEffect(() => {
    if (isReady) appInSight.set(true);
  }, [isReady]);
  return { stack, isCodeLate: code === 'late', onAnimationLoad: () => setAnimationDone(true) };
}

function follow(state: NavigationState | undefined) {
  showAddress();
  onceInSight(() => handleStateChange(state));
}

const getNavigators = (signed: number) => (isSignIn(signed) ? <LoginNavigation intialScreen="Login" /> : <HomeNavigation />);

export function App() {
  const { stack, isCodeLate, onAnimationLoad } = useStartUp();
  const isInSight = useHeld(appInSight);
  return (
    <SafeAreaProvider>
      <StatusBar style="dark" />
      {stack !== LOADER && (
        <CoveredView isCovered={!isInSight}>
          <NavigationContainer
            key={String(isSignIn(stack))}
            ref={navigationRef}
            onReady={showAddress}
            onStateChange={follow}
            documentTitle={KEEP_TITLE}>
            {getNavigators(stack)}
          </NavigationContainer>
        </CoveredView>
      )}
      {(stack === LOADER || !isInSight) && (
        <View style={StyleSheet.absoluteFill}>
          <ProgressBar handleAnimationLoad={onAnimationLoad} />
          {isCodeLate && (
            <View style={styles.retry}>
              <EmptyBlock hideViews buttonText="Try Again" onPress={tabs.restart} />
            </View>
          )}
        </View>
      )}
      <RootLayer />
      <CustomToast />
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({ retry: { position: 'absolute', bottom: '12%', alignSelf: 'center' } });
