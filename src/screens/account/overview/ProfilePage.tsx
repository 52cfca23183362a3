/*
 * Draws an account page with a heading for name, email and coin balance, above a wishlist, an
 * order history or settings, depending on the selected tab. ProfilePage holds the order pages
 * itself and hands them to Orders, because switching tabs unmounts the panel and would otherwise
 * lose what was loaded. useAccount tells it on each focus whether somebody is signed in, and the
 * orders are loaded or cleared to match. The tab bar and the sideways swipe change the same tab
 * state. Guests get the same frame, with texts and buttons that lead to the sign-in.
 */
import { useEffect, useState } from 'react';
import { PanResponder, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { AppText } from '@/components/AppText';
import { ScreenNotice } from '@/components/async';
import { PressableFace } from '@/components/buttons';
import { EmptyBlock, emptyPictures } from '@/components/display';
import { TopTabBar } from '@/components/headers';
import { DefaultFooter } from '@/components/tabBar';
import { KEYS } from '@/config/storageKeys';
import { useOrderPages } from '@/features/orders/history';
import { NoOrders } from '@/features/orders/NoOrders';
import { OrderList } from '@/features/orders/OrderList';
import { fullName } from '@/features/profile/profileCard';
import { WishList } from '@/features/wishlist/WishList';
import { EditSquareIcon } from '@/icons/features/account';
import { PromoCoinIcon } from '@/icons/features/coins';
import { useGo } from '@/navigation/go';
import { keyValue } from '@/platform/keyValue';
import { SvgText } from '@/platform/SvgText';
import { engagement } from '@/platform/vendors/engagement';
import { useAppSelector } from '@/store';
import { GREY, INK, PALE_PINK, SOFT_PINK } from '@/utils/colors';
import { formateDate } from '@/utils/format';
import { height, responsiveWidth } from '@/utils/sizing';
import { getDoorXml } from '../pictures';
import { renewSecondaryProfile, useAccount } from '../useAccount';
import { login, Settings } from './Settings';

/**
 * The order counts: ProfilePage compares the selected index with 0, 1 and 2 to choose the panel,
 * and the length of the list limits the swipes.
 */
const TABS = ['Wishlist', 'Order History', 'Settings'];
/** How far a touch must move sideways to be taken for a swipe, and then how much further to change the tab. */
const SWIPE = 20;

/**
 * Swallows a failed write to the key-value storage. Without it the rejected promise would go
 * unhandled, since nobody awaits these writes.
 */
const ignored = () => undefined;

/**
 * Refreshes the profile and copies two of its fields out of it. A failed refresh resolves to null,
 * which the empty object turns into two undefined fields, so nothing is written and the caller
 * needs no catch for it.
 */
async function keepGenderAndBirthday() {
  const { gender, dob } = (await renewSecondaryProfile()) ?? {};
  // A profile without a gender leaves the stored value as it was; nothing is erased here.
  if (gender) keyValue.set(KEYS.user_gender, gender).catch(ignored);
  if (!dob) return;
  keyValue.set(KEYS.user_dob, dob).catch(ignored);
  // The storage keeps the birthday as the profile has it, while the engagement service gets it
  // reformatted.
  engagement.setBirthday(formateDate(dob));
}

/** The selected tab. A swipe across the page changes it too. */
function useTabs() {
  const [selectedTab, select] = useState(0);
  // The state initialiser runs once, so one responder lasts as long as the page. Building it on
  // each render would swap the handlers in the middle of a gesture. That is possible because the
  // callbacks use nothing from a render except the stable setter.
  const [swipe] = useState(() => {
    // The updater form reads the current tab, which the long-lived closure could not know. The
    // result is clamped: from tab 2 a step of 1 gives min(2, 3) = 2, and from tab 0 a step of -1
    // gives max(0, -1) = 0.
    const onSwipePerformed = (step: number) => select((tab) => Math.min(TABS.length - 1, Math.max(0, tab + step)));
    return PanResponder.create({
      // The capture variant asks this view before its children, so a swipe that begins on a list
      // still counts. The second test leaves vertical scrolling alone: dx 30 with dy 10 is taken,
      // as 30 > 20, but dx 30 with dy 15 is not, as 30 > 30 is false.
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => Math.abs(dx) > SWIPE && Math.abs(dx) > 2 * Math.abs(dy),
      // Keeps the gesture once it has been taken, even if another view, such as a scrolling list,
      // asks for it.
      onPanResponderTerminationRequest: () => false,
      // PanResponder restarts dx at zero when it takes the gesture, so the finger has to travel
      // past the threshold a second time. A finger moving left, say dx -30, gives step 1 and the
      // next tab; moving right gives the previous one.
      onPanResponderRelease: (_, { dx }) => Math.abs(dx) > SWIPE && onSwipePerformed(dx < 0 ? 1 : -1),
    });
  });
  return { selectedTab, select, swipe: swipe.panHandlers };
}

const ProfileTabs = ({ selectedTab, select }: { selectedTab: number; select: (tab: number) => void }) => (
  <View style={styles.tabs}>
    <TopTabBar fixed data={TABS} activeIndex={selectedTab} onPress={select} />
  </View>
);

/**
 * Serves members and guests with one layout: each text and each press handler is chosen by
 * loggedIn.
 */
function Heading({ loggedIn }: { loggedIn: boolean }) {
  const go = useGo();
  const profile = useAppSelector(({ settings }) => settings.userProfile);
  // Null means that there is no balance to speak of, for a guest or before a profile is there. It
  // is kept apart from 0, which is a real balance. A missing or unreadable wallet_balance becomes
  // NaN and then 0, while '250' becomes 250.
  const balance = loggedIn && profile ? Number(profile.wallet_balance) || 0 : null;
  useEffect(() => {
    // Runs again only when the number changes. Null is skipped, so signing out does not send a
    // balance.
    if (balance !== null) engagement.setAttribute('wallet_balance', balance);
  }, [balance]);

  return (
    <View style={styles.heading}>
      <View style={styles.row}>
        <AppText role="heading" aria-level={1} font="demi" size={24} numberOfLines={1} style={styles.name}>
          {loggedIn ? fullName(profile) : 'Login'}
        </AppText>
        <PressableFace label={loggedIn ? 'Edit profile' : 'Login'} hitSlop={12} onPress={loggedIn ? () => go.to('EditProfile') : login}>
          {loggedIn ? <EditSquareIcon selectedColor={INK} /> : <SvgText xml={getDoorXml()} width={32} height={32} />}
        </PressableFace>
      </View>
      <AppText color={GREY} numberOfLines={1}>
        {loggedIn ? profile?.email : 'Login to view history'}
      </AppText>
      <PressableFace onPress={loggedIn ? () => go.to('Wallet') : login} style={[styles.row, styles.coins]}>
        <PromoCoinIcon width={26} height={26} />
        <AppText size={16} style={styles.fill}>
          RUVO Coins
        </AppText>
        <AppText font="demi" size={16}>
          {balance === null ? 'Login to View' : `${balance} coins`}
        </AppText>
      </PressableFace>
    </View>
  );
}

/**
 * The items come from the store whether or not somebody is signed in, so a guest's saved items are
 * listed too. The sign-in state only changes the button of the empty block.
 */
function Wishes({ loggedIn }: { loggedIn: boolean }) {
  const go = useGo();
  const items = useAppSelector(({ cart }) => cart.wishlistItems);
  // An undefined list and an empty one both fail this test and fall through to the empty block.
  if (items?.length)
    return (
      <View style={[styles.fill, styles.wishes]}>
        <WishList wishListItems={items} />
      </View>
    );
  return (
    <ScrollView>
      <EmptyBlock
        src={emptyPictures.wishlist}
        title="Your wishlist is empty!"
        subtitle="Explore more and shortlist some items."
        height={Math.round(height / 2)}
        marginTop={40}
        buttonText={loggedIn ? 'Start Browsing' : 'Login'}
        onPress={loggedIn ? () => go.to('Home') : login}
      />
    </ScrollView>
  );
}

function Orders({ loggedIn, pages }: { loggedIn: boolean; pages: ReturnType<typeof useOrderPages> }) {
  const { list, status, items, shown, isLast, error } = pages;
  // This test comes first so that orders already loaded stay on the screen while more are fetched
  // or after a fetch has failed. The status goes along to the list.
  if (loggedIn && items.length > 0) return <OrderList orderList={items} status={status} isLast={isLast} loadMore={list.loadMore} />;
  // Reached by a member without items. A null shown gives the notice, where any status but
  // 'failed' is drawn as loading; otherwise the member is told that there are no orders.
  if (loggedIn && shown === null) return <ScreenNotice status={status === 'failed' ? 'failed' : 'loading'} error={error} retry={list.refresh} />;
  return (
    <ScrollView>
      <NoOrders why={loggedIn ? 'empty' : 'signedOut'} />
    </ScrollView>
  );
}

/** An overview of the account. Only the server's content links to it. */
export default function ProfilePage() {
  const pages = useOrderPages();
  // The callback runs after the token check on each focus. Clearing for a guest matters after a
  // logout, since the orders of the previous account would otherwise stay in pages.
  const loggedIn = useAccount((hasLogin) => (hasLogin ? pages.list.load('all') : pages.list.clear()));
  const { selectedTab, select, swipe } = useTabs();
  // Runs once per mount, unlike the callback above, so returning to the page does not count as
  // another opening.
  useEffect(() => {
    addPageOpenAnalytics('ProfilePage');
    keepGenderAndBirthday();
  }, []);

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.page}>
      <View style={styles.fill} {...swipe}>
        <Heading loggedIn={loggedIn} />
        <ProfileTabs selectedTab={selectedTab} select={select} />
        {selectedTab === 0 && <Wishes loggedIn={loggedIn} />}
        {selectedTab === 1 && <Orders loggedIn={loggedIn} pages={pages} />}
        {selectedTab === 2 && <Settings loggedIn={loggedIn} />}
      </View>
      <DefaultFooter pageName="Profile" />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  fill: { flex: 1 },
  heading: { gap: 4, paddingHorizontal: 16, paddingTop: responsiveWidth(6) },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flexShrink: 1 },
  coins: { marginTop: 12, padding: responsiveWidth(3.5), borderWidth: 1, borderColor: SOFT_PINK, borderRadius: 12, backgroundColor: PALE_PINK },
  tabs: { paddingHorizontal: 16 },
  wishes: { paddingHorizontal: 16, paddingTop: 12 },
});
