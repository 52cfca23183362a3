/*
 * Collects what the order screen can show later: which actions are barred, the MRP for a
 * calculated bill, and products that go with the order. Each load of the order starts a set of
 * independent requests, and every answer is merged into one state object as it comes. A failed
 * request leaves its part as it was, so the screen never has to handle an error from here.
 */
import { useEffect, useState } from 'react';
import { OrderApi } from '@/api/orders';
import { ProductApi } from '@/api/products';
import { useNewest } from '@/components/async';
import { useRemoteConfig } from '@/config/remoteConfig';
import { getReqType, isDelivered } from '@/features/orders/statuses';
import type { ProductMini } from '@/records';
import type { OrderLineItem } from '@/records/orders';
import { isAmong } from '@/utils/ids';
import type { UnavailableActions } from './actions';
import { productOf } from './lines';
import { optional, type ShownOrder } from './loadOrder';
import { mrpOf } from './orderBill';

type Extras = UnavailableActions & { mrp?: number; similar?: ProductMini[] };
/** What one request adds. Undefined leaves everything as it was. */
type Finding = Promise<Extras | undefined>;

/**
 * Null, '', {} and [] all count as empty.
 */
const isEmpty = (data: unknown) => !data || (typeof data === 'object' && Object.keys(data).length === 0);

function claimBars({ order, lines, itemId }: ShownOrder): Finding[] {
  // Pending and made-to-order orders have no claims yet, and without an item id there is nothing
  // to ask about.
  if (order.kind !== 'placed' || itemId === undefined) return [];
  const blacklists = (['warranty', 'return', 'replating'] as const).map(async (kind) => {
    // `loadOrder` has already requested the blacklist for the order's current status.
    if (kind === getReqType(order.status)) return lines.every((line) => line.blackListed) ? { [kind]: true } : undefined;
    const variants = await optional(OrderApi.returnBlacklist({ req_type: kind, id: order.id }));
    // A claim is barred when no line is left for it. One line outside the blacklist keeps the
    // button.
    return lines.every((line) => isAmong(line.variant_id, variants)) ? { [kind]: true } : undefined;
  });
  // An answer with data means that the piece can't be exchanged or sold.
  const exchange = OrderApi.getBuyBackExchangeEligible({ order_item_id: itemId, order_id: order.id }).then(
    ({ data: answer }) => ({ exchange: !isEmpty(answer.data) }),
    () => ({ exchange: true }),
  );
  return [...blacklists, exchange];
}

async function getMrpOfItems(lines: OrderLineItem[]): Finding {
  // Two lines of the same product are both asked for, as `mrpOf` counts per line. If one request
  // fails there is no MRP at all, which is better than a sum that is too low.
  const answers = await Promise.all(lines.flatMap((line) => productOf(line) ?? []).map((id) => ProductApi.fetchProductMini({ id })));
  return { mrp: mrpOf(answers.map(({ data: answer }) => answer.data)) };
}

async function getSimilarProduct(lines: OrderLineItem[]): Finding {
  // Skips free lines, such as gifts, and lines without a usable price.
  const line = lines.find(({ price }) => Number(price) > 0);
  const info = line && (await optional(ProductApi.getProductInfo(line.id, line.price, true)));
  const product_ids = info?.pair_it_with_config?.products ?? [];
  const similar = product_ids.length > 0 ? await optional(ProductApi.fetchMultipleProductMini({ product_ids })) : undefined;
  return similar && { similar };
}

/** Data that the screen doesn't wait for. It is requested after every load, and each answer is shown as it arrives. */
export function useExtras(shown: ShownOrder): Extras {
  // Exchange starts as barred, so its buttons can appear later but don't vanish under the
  // shopper's finger.
  const [extras, setExtras] = useState<Extras>({ exchange: true });
  const showsSimilar = useRemoteConfig().show_item_go_with_this_item === 'yes' && isDelivered(shown.order.status);

  const begin = useNewest();
  useEffect(() => {
    const isNewest = begin();
    const findings = claimBars(shown);
    if (!shown.storedBill) findings.push(getMrpOfItems(shown.lines));
    if (showsSimilar) findings.push(getSimilarProduct(shown.lines));
    for (const finding of findings) {
      // The check drops answers that belong to an earlier load. Merging into `now` keeps what the
      // other requests have found meanwhile.
      finding.then(
        (found) => found && isNewest() && setExtras((now) => ({ ...now, ...found })),
        () => undefined,
      );
    }
  }, [shown, showsSimilar, begin]);

  return extras;
}
