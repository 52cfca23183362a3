import { OrderApi } from '@/api/orders';
import { answer } from '@/api/testAnswer';
import type { OrderLineItem } from '@/records/orders';
import { showsInOrder, wasClaimedSince } from './unfiled';

const [SEEN, CLAIMED, PICKED_UP, REPLATED] = ['closed', 'replating requested', 'replating picked up', 'replating completed'];

/** After the title, the rows of the line that she claims, and of the line beside it. */
type Case = [string, string[], string[], isClaimed: boolean, withoutSeen?: boolean, seen?: string];

// `withoutSeen` falls back to `isClaimed`, so only cases where the two differ, or that set `seen`,
// spell it out. With rows "returned" and "replating requested", the seen "closed" is gone, so the
// line is claimed; without a seen status, "returned" is enough to deny it.
test.each<Case>([
  ['has the status that she has seen', [SEEN], [], false],
  ['is claimed', [CLAIMED], [SEEN], true],
  ['was claimed in part earlier', [PICKED_UP, SEEN], [], false],
  ['is claimed, after an earlier claim for a part of it', [PICKED_UP, CLAIMED], [], true],
  ['is claimed, after a part of it was returned', ['returned', CLAIMED], [], true, false],
  ['isn’t listed, but another one is claimed', [], [CLAIMED], false],
  ['was re-plated before she saw it', [REPLATED], [], false, true, REPLATED],
  ['was re-plated before she saw it, and is claimed again', [CLAIMED], [], true, true, REPLATED],
  ...[CLAIMED, PICKED_UP, 'replating approved'].map((seen): Case => [`was “${seen}” when she saw it`, [seen], [], true, true, seen]),
])('a line that %s', async (_what, own, others, isClaimed, withoutSeen = isClaimed, seen = SEEN) => {
  // The line's own rows carry the ID as the text '5' while the question below uses the number 5,
  // so a strict comparison of IDs would fail here.
  const rows: OrderLineItem[] = [
    ...own.map((item_status) => ({ id: 1, order_item_id: '5', item_status })),
    ...others.map((item_status) => ({ id: 1, order_item_id: 6, item_status })),
  ];
  jest.spyOn(OrderApi, 'getOrderItems').mockResolvedValue(answer(rows));
  const lines = [{ order_item_id: 5, item_status: seen }];
  expect([await showsInOrder(1, lines, /replat/i), await wasClaimedSince(1, lines, /replat/i)]).toEqual([isClaimed, isClaimed]);
  // Only showsInOrder is asked, as wasClaimedSince skips lines without a status and would answer
  // false whatever the rows say.
  expect(await showsInOrder(1, [{ order_item_id: 5 }], /replat/i)).toBe(withoutSeen);
});
