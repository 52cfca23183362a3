/*
 * Puts the loyalty page together from two independent requests that `useLoyalty` supplies: the
 * summary, with savings, progress and tasks, and the cards. `LoyaltyScreen` holds the result and
 * draws the frame, header and login prompt, while `Page` decides what can be shown from the state
 * of each request. One request can fail while the other's part stays on screen, with a notice in
 * place of what is lacking.
 */
import { ScrollView, StatusBar, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Confirm } from '@/components/alerts/Confirm';
import { ScreenNotice } from '@/components/async/ScreenNotice';
import { useScreenFocus } from '@/components/useScreenFocus';
import { getDynamicWidth } from '@/utils/sizing';
import { ReadyToClaim, ToBeCaimed } from './cards/boxes';
import { LoyaltySavings } from './LoyaltySavings';
import { LoyaltyScreenHeader } from './LoyaltyScreenHeader';
import { JackpotContent } from './progress/JackpotContent';
import { RewardsTimeline } from './progress/RewardsTimeline';
import { withoutGaps } from './rules';
import { TasksComponent } from './TasksComponent';
import { useLoyalty } from './useLoyalty';

function Page({ summary, cards, reload, isGuest }: ReturnType<typeof useLoyalty>) {
  // The server refuses these requests for a guest. That isn't shown as a failure.
  if (summary.status === 'loading' || (summary.status === 'failed' && cards.status !== 'ready' && !isGuest)) {
    // A failed summary takes the whole page only when the cards aren't ready either. If they are,
    // the page is drawn and the notice stands among its boxes. `retry` follows the spread, so
    // `reload` wins over a field of that name in `summary`.
    return <ScreenNotice {...summary} retry={reload} />;
  }
  // A failed summary can get this far without data, so every field may be undefined. The amounts
  // below then go through `Number(undefined) || 0`, which turns NaN into 0.
  const { claimed_reward_amount, total_order_amounts, total_valid_orders, ...lists } = summary.data ?? {};
  const jackpots = withoutGaps(lists.jackpot_timeline);
  const stages = withoutGaps(lists.order_stages);
  const tasks = withoutGaps(lists.tasks);
  // Until the cards have arrived both lists are empty, which leaves out the boxes but not the
  // notice about the cards.
  const { ready = [], waiting = [] } = cards.data ?? {};
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      <LoyaltySavings savings={Number(claimed_reward_amount) || 0} />
      <JackpotContent currentProgress={Number(total_order_amounts) || 0} jackpotData={jackpots} showJackpot={jackpots.length > 0} />
      {summary.status === 'failed' && !isGuest && <ScreenNotice {...summary} />}
      {stages.length > 0 && <RewardsTimeline dataRewrds={stages} orderCount={Number(total_valid_orders) || 0} />}
      {tasks.length > 0 && <TasksComponent tasksData={tasks.filter(({ category }) => category !== 'photo_review')} />}
      {ready.length > 0 && <ReadyToClaim couponData={ready} />}
      <ToBeCaimed couponData={waiting} onChange={cards.reload} />
      {cards.status !== 'ready' && !isGuest && <ScreenNotice {...cards} />}
    </ScrollView>
  );
}

/** The loyalty programme: savings, the progress towards the jackpots, tasks and rewards. */
export function LoyaltyScreen() {
  const loyalty = useLoyalty();
  // React Native merges the settings of all mounted status bars, so this one is mounted only while
  // the screen is in focus. Otherwise its light icons would stay on under a screen opened above.
  const isSeen = useScreenFocus();
  return (
    <SafeAreaView edges={['left', 'right', 'bottom']} style={styles.page}>
      {isSeen && <StatusBar barStyle="light-content" />}
      <LoyaltyScreenHeader isBusy={loyalty.summary.isReloading || loyalty.cards.isReloading} />
      <Page {...loyalty} />
      {loyalty.isPrompting && (
        <Confirm
          title="Login/Sign Up to Continue"
          message="Access this section by logging in or signing up"
          yes={['Cancel', loyalty.cancel]}
          no={['Proceed to Login', loyalty.signIn]}
        />
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { paddingBottom: getDynamicWidth(28) },
});
