/*
 * Draws the bar of tabs and handles their presses. The tabs come from the home statics, and for
 * each one the remote config and the current page decide which kind of icon it gets: a picture,
 * the server's animation or a built-in one. A press is reported to analytics first and then
 * navigates, with Profile on a path of its own because its target depends on a stored token.
 */
import { useContext } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { fetchToken } from '@/api/identity';
import { useStatics } from '@/config/homeStatics';
import { useRemoteConfig } from '@/config/remoteConfig';
import { useGo } from '@/navigation/go';
import { openTarget } from '@/navigation/openTarget';
import { useSkipLink } from '@/platform/skipLink';
import { GREY } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import { AnimatedFooterWrapper } from './AnimatedFooterWrapper';
import { iconBox, LottieTabIcon } from './LottieTabIcon';
import { BUILT_IN_ANIMATIONS } from './tabAnimations';
import { TabPicture } from './TabPicture';
import { tabsOf, tabLook, type Tab } from './tabs';

type DefaultFooterProps = {
  /** The page that shows the bar. The tab with this name is the current one. */
  pageName?: string;
  /** Whether the home screen is visible. The Home icon plays each time this becomes true. */
  homeActive?: boolean;
  /** Closes the home screen's search. */
  closeSearch?: () => void;
};

const report = (event: string) => sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], event);

function useTabPress({ pageName, closeSearch }: DefaultFooterProps) {
  const go = useGo();
  // The token is read at each press and not at render, so that signing in or out takes effect
  // without a new render of the bar. Both the event and the page depend on it, so they have to
  // wait for the read.
  const openProfile = async () => {
    // Only on Home, and before the wait, so that the search closes at once.
    if (pageName === 'Home') closeSearch?.();
    const isSignedIn = !!(await fetchToken());
    report(isSignedIn ? 'SETTINGS_BUTTON' : 'SETTINGS_PROFILE_BUTTON');
    go.to(isSignedIn ? 'SettingsNew' : 'GuestLoginScreen');
  };
  return ({ name, eventName, pageToOpen, pageData }: Tab) => {
    // Leaves before toTop and openTarget: for this tab the page in its data is ignored, and the
    // screens already open stay where they are.
    if (name === 'Profile') return openProfile();
    // An empty event name falls back to the tab's name as well, hence || and not ??.
    report(eventName || name);
    // Has to come before the target opens, so that the new page lies over the first screen and not
    // over a pile of earlier tabs.
    go.toTop();
    openTarget({ pageToOpen, pageData });
  };
}

type TabIconProps = Pick<DefaultFooterProps, 'pageName' | 'homeActive'> & { tab: Tab; isCurrent: boolean; look: ReturnType<typeof tabLook> };

function TabIcon({ tab, isCurrent, look, pageName, homeActive = false }: TabIconProps) {
  if (look === 'picture') return <TabPicture tab={tab} isCurrent={isCurrent} color={isCurrent ? PINK : GREY} />;
  if (look === 'ownAnimation') return <AnimatedFooterWrapper item={tab} pageName={pageName} />;
  const animation = BUILT_IN_ANIMATIONS[tab.name];
  // A tab without a built-in animation still takes up the icon's space, which keeps its label
  // level with the others.
  if (!animation) return <View style={iconBox} />;
  // Home follows the visibility of its screen and not the page's name, which stays the same while
  // the shopper is elsewhere. So its icon can play again on each return.
  return <LottieTabIcon json={animation.source} duration={animation.duration} active={tab.name === 'Home' ? homeActive : isCurrent} />;
}

/** The tab bar at the bottom of the main screens. Its padding keeps the tabs above the phone's own navigation bar. */
export function DefaultFooter(props: DefaultFooterProps) {
  const tabs = tabsOf(useStatics().tab_icons);
  const config = useRemoteConfig();
  // Read from the context directly because it is null without a provider; the padding is then 0,
  // whereas the library's own hook would throw.
  const insets = useContext(SafeAreaInsetsContext);
  const press = useTabPress(props);
  const bar = useSkipLink('Jump to the tabs');
  return (
    <View ref={bar} role="tablist" style={[styles.bar, { paddingBottom: insets?.bottom ?? 0 }]}>
      {tabs.map((tab) => {
        // Names identify tabs here, as the React key and for the current page, so they have to be
        // distinct within the list.
        const isCurrent = tab.name === props.pageName;
        return (
          <Pressable
            key={tab.name}
            role="tab"
            aria-selected={isCurrent}
            onPress={() => press(tab)}
            style={({ pressed }) => [styles.tab, pressed && styles.pressed]}
            {...testProps(`${tab.name.toLowerCase()}_tab`)}
            accessibilityLabel={tab.name}>
            <TabIcon tab={tab} isCurrent={isCurrent} look={tabLook(tab, isCurrent, config)} pageName={props.pageName} homeActive={props.homeActive} />
            <Text numberOfLines={1} maxFontSizeMultiplier={1.3} style={[styles.label, isCurrent && styles.currentLabel]}>
              {tab.name}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const PINK = '#FF3F6C';

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    minHeight: 56,
    backgroundColor: 'white',
    boxShadow: '0 -1px 0 #F0ECEB, 0 -6px 16px rgba(30, 31, 32, 0.04)',
  },
  tab: { width: 70, flexShrink: 1, alignItems: 'center', gap: 2, paddingTop: 7, paddingBottom: 7 },
  pressed: { opacity: 0.6, transform: [{ scale: 0.94 }] },
  // A browser would select the name at the second of two quick clicks, and then the click doesn't count.
  label: { fontFamily: 'reg', fontSize: getDynamicWidth(12), color: GREY, userSelect: 'none' },
  currentLabel: { fontFamily: 'demi', color: PINK },
});
