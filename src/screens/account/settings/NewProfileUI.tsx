/*
 * Draws the account's menu from the two lists of menuItems, which it feeds with the profile, the
 * server's statics, the remote config and the notification permission. Presses on the tiles all go
 * through handlePress, which reports them and then opens a page, opens a link or runs a named
 * action. The actions for addresses, logout and deletion are callbacks from the parent, which owns
 * the dialogs, while the notification settings are opened from here. The referral banner stands
 * between the lists and navigates by itself.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { TRY_AGAIN } from '@/api/answers';
import { AppText } from '@/components/AppText';
import { useLoaded } from '@/components/async';
import { NewHeader } from '@/components/headers/NewHeader';
import { ProductPageBanner } from '@/components/pictures/ProductPageBanner';
import { DefaultFooter } from '@/components/tabBar';
import { useStatics } from '@/config/homeStatics';
import { useRemoteConfig } from '@/config/remoteConfig';
import { useNotifications } from '@/features/profile/useNotifications';
import { useGo } from '@/navigation/go';
import { openTarget } from '@/navigation/openTarget';
import { platform } from '@/platform/device';
import { LinearGradient } from '@/platform/LinearGradient';
import { links } from '@/platform/links';
import { SvgText } from '@/platform/SvgText';
import { useAppSelector } from '@/store';
import { CHARCOAL, MUTED, PALE_ORANGE, SOFT_PINK, WINE } from '@/utils/colors';
import { getAppVersion } from '@/utils/format';
import { responsiveWidth } from '@/utils/sizing';
import { showAlert } from '@/utils/toast';
import { UserProfileNew } from '../card/UserProfileNew';
import { BACKGROUND, TWO_PRESENTS } from '../pictures';
import { MainTile } from './MainTile';
import { mainEntries, otherEntries, type MenuAction, type ProfileMenuItem } from './menuItems';

/**
 * Gives the user an answer when a deep link can't be opened; without it the press would seem to do
 * nothing.
 */
const showFailure = () => showAlert(TRY_AGAIN);

/**
 * Carries out the entry's navigation, whose type decides the way. The Logout entry, for example,
 * has type 'logout' and ends in actions.logout(). The Record type demands a handler for each
 * MenuAction, so a new action name does not compile until the component below supplies one.
 */
function handlePress({ title, isTavin, isGiftCard, navigation }: ProfileMenuItem, actions: Record<MenuAction, () => void>) {
  const report = (event: string) => sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], event, { name: title });
  // These events come on top of the general one: a press on the Tavin entry sends two reports, a
  // press on Wallet sends one. The reports go out before the navigation starts.
  if (isTavin) report('Ruvo_Tavin_Click');
  if (isGiftCard) report('Gift_profile_click');
  report('ProfileButtonPress');
  // Page targets carry no type. Testing for that first also narrows the union, so that openTarget
  // receives a page and the last branch nothing but action names.
  if (navigation.type === undefined) openTarget(navigation);
  else if (navigation.type === 'deeplink') links.open(navigation.link).catch(showFailure);
  else actions[navigation.type]();
}

/**
 * Not an entry of menuItems, so its press bypasses handlePress and sends none of the events there.
 */
function ReferralBanner() {
  const go = useGo();
  return (
    <Pressable role="link" onPress={() => go.to('ReferralScreen')} style={({ pressed }) => pressed && styles.pressed}>
      <LinearGradient colors={[SOFT_PINK, PALE_ORANGE]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.referral}>
        <View style={styles.referralWords}>
          <AppText font="demi" size={20} color={WINE}>
            Refer and Earn
          </AppText>
          <AppText size={13} line={18} color={CHARCOAL}>
            Invite your friends to RUVO. There is a gift in it for both of you.
          </AppText>
        </View>
        <SvgText xml={TWO_PRESENTS} width={responsiveWidth(29)} height={responsiveWidth(22)} />
      </LinearGradient>
    </Pressable>
  );
}

/**
 * Requests to the parent, not the deeds themselves: SettingsNew answers each by opening a dialog,
 * and logout and deletion still have to be confirmed there.
 */
type NewProfileUIProps = { openAddress: () => void; logout: () => void; deleteAccount: () => void };

/** The account's menu. A guest sees the same, but without the profile card and the balance. */
export function NewProfileUI({ openAddress, logout, deleteAccount }: NewProfileUIProps) {
  // Null without a profile. It is handed on as it is, and walletTag copes with it.
  const profile = useAppSelector(({ settings }) => settings.userProfile);
  const statics = useStatics();
  // A missing value counts as 'yes', so the gift cards show unless the remote config holds
  // something else, such as 'no'.
  const showsGiftCards = (useRemoteConfig().show_gift_cards_section_profile ?? 'yes') === 'yes';
  const appVersion = useLoaded('version', getAppVersion).data;
  // When mayNotify is false, mainEntries adds an entry whose press comes back to
  // openNotificationSettings through the actions below.
  const { mayNotify, openNotificationSettings } = useNotifications();

  // The keys are the MenuAction names that entries carry in navigation.type. They must match
  // exactly, since handlePress looks the handler up by that name.
  const actions = { address: openAddress, logout, delete_account: deleteAccount, notifications: openNotificationSettings };
  // The title doubles as the React key, so no two entries of one list may share a title. The
  // handler is built anew on each render and so uses the current actions.
  const tile = (item: ProfileMenuItem) => <MainTile key={item.title} {...item} onPress={() => handlePress(item, actions)} />;

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.page}>
      <NewHeader page="SettingsPage" titleText="Profile" showBack backgroundColor={BACKGROUND} backStyle={styles.back} />
      <ScrollView>
        <View style={styles.column}>
          <UserProfileNew gender={profile?.gender} />
          {mainEntries({ profile, statics, showsGiftCards, mayNotify }).map(tile)}
          <ReferralBanner />
          <AppText role="heading" font="demi" size={18} style={styles.heading}>
            Others
          </AppText>
          {otherEntries(statics, platform).map(tile)}
        </View>
        <ProductPageBanner config={statics.profile?.bottom_banner_config} />
        <AppText size={12} color={MUTED} align="center" style={styles.version}>
          {appVersion}
        </AppText>
      </ScrollView>
      <DefaultFooter pageName="Profile" />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: BACKGROUND },
  back: { backgroundColor: 'white' },
  column: { gap: responsiveWidth(3), paddingHorizontal: responsiveWidth(5), paddingTop: responsiveWidth(2), paddingBottom: responsiveWidth(4) },
  heading: { marginTop: responsiveWidth(2) },
  referral: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: responsiveWidth(30),
    paddingHorizontal: responsiveWidth(4.5),
    borderRadius: 12,
  },
  referralWords: { flex: 1, gap: 4 },
  version: { marginTop: responsiveWidth(2), marginBottom: responsiveWidth(6) },
  pressed: { opacity: 0.7 },
});
