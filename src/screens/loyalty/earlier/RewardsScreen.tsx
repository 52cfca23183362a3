/*
 * Loads the signed-in user's tasks and shows them in two groups, open ones first and earned ones
 * below. `RewardsScreen` takes the profile from the store, requests the list by its id and shows a
 * notice until the data is ready. `Tasks` then splits the list and hands a pressed task to
 * `handleRewardPress`. A guest is sent back without a request.
 */
import { useEffect, useState } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { dataOf } from '@/api/answers';
import { LoyaltyApi } from '@/api/user';
import { AppText } from '@/components/AppText';
import { ScreenNotice, useLoaded } from '@/components/async';
import { NewHeader } from '@/components/headers';
import { ListSkeleton } from '@/components/spinners';
import { CircularProgressComp } from '@/components/timers';
import { PromoHelperModal } from '@/features/wallet/PromoHelperModal';
import { useGo } from '@/navigation/go';
import type { CoinTasks } from '@/records/rewards';
import { useAppSelector } from '@/store';
import { GREY } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { handleRewardPress } from './handleRewardPress';
import { RewardItem } from './RewardItem';

const ALL_DONE = 'Congrats! You’ve completed all tasks for this week. Come back next week for more exciting rewards.';
const INVITATION = 'You’re eligible to earn more RUVO coins.\nComplete your tasks now!';

function Tasks({ list }: { list: CoinTasks }) {
  const go = useGo();
  const [isExplaining, setExplaining] = useState(false);
  // A missing list counts as empty. As the text above the tasks depends on the number of pending
  // ones alone, an empty list shows `ALL_DONE` too.
  const tasks = list.tasks ?? [];
  const pending = tasks.filter(({ status }) => status === 'pending');
  // Whatever isn't exactly 'pending' lands here, an unknown status included: pending, claimed and
  // expired give one open and two earned tasks. `includes` compares by identity, which works
  // because `filter` keeps the same objects.
  const earned = tasks.filter((task) => !pending.includes(task));
  return (
    <ScrollView contentContainerStyle={styles.column}>
      <CircularProgressComp completed={list.basicInfo?.pointsEarned} />
      <AppText color={GREY} line={20} align="center">
        {pending.length ? INVITATION : ALL_DONE}
      </AppText>
      <Pressable role="button" hitSlop={12} onPress={() => setExplaining(true)} style={styles.link}>
        <AppText font="demi" style={styles.underlined}>
          What are RUVO coins?
        </AppText>
      </Pressable>
      {pending.map((task, at) => (
        <RewardItem
          key={at}
          title={task.title}
          description={task.description}
          coins={task.promo_coins ?? 0}
          onPress={() => handleRewardPress(task, go)}
        />
      ))}
      <AppText role="heading" font="demi" size={16} style={styles.heading}>
        Earned RUVO coins
      </AppText>
      {earned.map((task, at) => (
        <RewardItem key={at} earned title={task.title} coins={task.promo_coins ?? 0} />
      ))}
      <PromoHelperModal visible={isExplaining} onClose={() => setExplaining(false)} />
    </ScrollView>
  );
}

/** The week's tasks of the former reward scheme. No route opens this screen, only the gallery shows it. */
export function RewardsScreen() {
  const go = useGo();
  const profile = useAppSelector(({ settings }) => settings.userProfile);
  // The key is the user's id as text, and null holds the request back. The callback lies outside
  // the check in the first argument, so it needs its own `?.`.
  const rewards = useLoaded(profile ? `${profile.id}` : null, () => dataOf(LoyaltyApi.getRewardList(profile?.id)));
  // This doesn't look at the profile, so a guest's visit is reported too.
  useEffect(() => void addPageOpenAnalytics('RewardsScreen'), []);
  useEffect(() => {
    // Navigation is a side effect and so must not happen during rendering. With `profile` among
    // the dependencies, the screen also leaves if the profile disappears while it is open.
    if (!profile) go.toTop();
  }, [go, profile]);
  // Until the data is ready the whole load result is spread into the notice, with the skeleton as
  // its content. `Tasks` is mounted with data at hand, so it needs no loading state.
  return (
    <SafeAreaView style={styles.screen}>
      <NewHeader showBack titleText="Rewards" />
      {rewards.status === 'ready' ? (
        <Tasks list={rewards.data} />
      ) : (
        <ScreenNotice {...rewards}>
          <ListSkeleton />
        </ScreenNotice>
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  column: { gap: getDynamicWidth(12), padding: getDynamicWidth(20) },
  link: { alignSelf: 'center', marginBottom: getDynamicWidth(8) },
  underlined: { textDecorationLine: 'underline' },
  heading: { marginTop: getDynamicWidth(12) },
});
