/*
 * Shows the loyalty tasks as tiles, a few at first and the rest on demand, and leads from each to
 * the place where it can be done. `TasksComponent` decides which tasks are visible, and each
 * `Task` runs its own `handlePress` through `useAction`, so the spinner appears only on the tile
 * that was pressed. Most of the work is in the review task, which has to fetch an order before it
 * can navigate.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { dataOf } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { AppText, Span } from '@/components/AppText';
import { useAction } from '@/components/async/useAction';
import { PressableFace } from '@/components/buttons/PressableFace';
import { Spinner } from '@/components/spinners/Spinner';
import { SvgImage } from '@/components/SvgImage';
import { getForwardArrowXml } from '@/icons/library/controls';
import { useGo, type Go } from '@/navigation/go';
import { openTarget } from '@/navigation/openTarget';
import { animateNextLayout } from '@/platform/motion';
import type { LoyaltyTask } from '@/records/rewards';
import { getFormatedText } from '@/utils/richText';
import { getDynamicWidth } from '@/utils/sizing';
import { GIFT_BOX } from './pictures';
import { reportTask } from './reports';
import { TitledBox } from './TitledBox';

/**
 * The number of tiles shown while collapsed. Four tasks fit without a toggle; with five, the fifth
 * waits behind "View More".
 */
const FEW = 4;

/** Opens the screen where the task is done. That screen also requests the reward. */
async function handlePress(task: LoyaltyTask, go: Go): Promise<void> {
  // Reported before any waiting, so the press counts even if the order can't be fetched or the
  // shopper leaves.
  reportTask(task);
  if (task.category !== 'review') return openTarget(task.logic?.initial_navigation);
  const name = task.logic?.review_order_id;
  // An id such as "#1001" is looked up as "1001"; `String` allows for a numeric id. A missing id
  // skips the request, and a failed one becomes null, so both end at the list of orders instead of
  // an error.
  const order = name && (await dataOf(OrderApi.fetchOrderByName(String(name).replace('#', ''))).catch(() => null));
  // The shopper may have moved to another screen during the request, and navigating now would pull
  // them away from it.
  if (!go.isFocused()) return;
  if (order) go.to('OrderDetails', { data: order });
  else go.to('MyOrders');
}

function Task({ task }: { task: LoyaltyTask }) {
  const go = useGo();
  const { run, isBusy } = useAction(() => handlePress(task, go));
  return (
    <View testID="loyalty_task" style={styles.task}>
      <View style={styles.words}>
        <AppText line={19} align="center">
          {getFormatedText(task.description)}
        </AppText>
      </View>
      <PressableFace onPress={() => run()} busy={isBusy} hitSlop={10} style={styles.button}>
        <AppText font="demi" size={12} style={styles.action}>
          {task.logic?.action_title}
        </AppText>
        {isBusy ? <Spinner size="small" color="black" /> : <SvgImage svg={getForwardArrowXml()} width={13} height={13} />}
      </PressableFace>
    </View>
  );
}

/** What the shopper can still do for a reward. */
export function TasksComponent({ tasksData }: { tasksData: LoyaltyTask[] }) {
  const [isExpanded, setExpanded] = useState(false);
  // The animation is requested before the state changes, so that the layout caused by this change
  // is the one it applies to.
  const toggle = () => {
    animateNextLayout();
    setExpanded(!isExpanded);
  };
  // With few enough tasks this is false, which React renders as nothing, so the box has no footer.
  const more = tasksData.length > FEW && (
    <Pressable role="button" aria-expanded={isExpanded} onPress={toggle} hitSlop={10} style={styles.more}>
      <AppText font="demi">
        {isExpanded ? '- ' : '+ '}
        <Span style={styles.underlined}>{isExpanded ? 'View Less' : 'View More'}</Span>
      </AppText>
    </Pressable>
  );
  // The index in the key keeps tiles distinct when two tasks carry the same id. Tasks keep their
  // place when the list expands, so the first tiles aren't mounted anew.
  return (
    <TitledBox title="Complete tasks and win rewards" picture={GIFT_BOX} footer={more}>
      {(isExpanded ? tasksData : tasksData.slice(0, FEW)).map((task, index) => (
        <Task key={`${task.id} ${index}`} task={task} />
      ))}
    </TitledBox>
  );
}

const LAVENDER = '#CDD0F7';
/**
 * Half of this is the negative top margin that sets the button astride the lower border of the
 * text, and half is the radius that rounds its ends. The bottom padding of `words` keeps the text
 * clear of it.
 */
const BUTTON = getDynamicWidth(30);
const GAP = getDynamicWidth(16);

/**
 * Tiles in one row stretch to the same height, and `flexGrow` on `words` passes the extra height
 * to the text, so the buttons line up. Two tiles of 48% leave 4% between them.
 */
const styles = StyleSheet.create({
  task: { width: '48%', marginBottom: GAP },
  words: {
    flexGrow: 1,
    justifyContent: 'center',
    minHeight: getDynamicWidth(84),
    padding: getDynamicWidth(12),
    paddingBottom: getDynamicWidth(26),
    borderWidth: 1,
    borderColor: LAVENDER,
    borderRadius: 10,
  },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 6,
    maxWidth: '100%',
    minHeight: BUTTON,
    marginTop: -BUTTON / 2,
    paddingHorizontal: GAP,
    borderRadius: BUTTON / 2,
    backgroundColor: LAVENDER,
  },
  action: { flexShrink: 1, textTransform: 'uppercase' },
  more: { alignSelf: 'center', marginBottom: GAP },
  underlined: { textDecorationLine: 'underline' },
});
