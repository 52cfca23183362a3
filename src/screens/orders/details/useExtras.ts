import { useEffect, useState } from 'react';
import { OrderApi } from '@/api/orders';
import { ProductApi } from '@/api/products';
import { useRemoteConfig } from '@/config/remoteConfig';
import { getReqType, isDelivered } from '@/features/orders/statuses';
import type { ProductMini } from '@/records';
import type { OrderLineItem } from '@/records/orders';
import { isAmong } from '@/utils/ids';
import type { Barred } from './actions';
import { productOf } from './lines';
import { optional, type ShownOrder } from './loadOrder';
import { mrpOf } from './orderBill';

type Extras = Barred & { mrp?: number; similar?: ProductMini[] };
/** Undefined changes nothing. */
type Finding = Promise<Extras | undefined>;

const isEmpty = (data: unknown) => !data || (typeof data === 'object' && Object.keys(data).length === 0);

function claimBars({ order, lines, itemId }: ShownOrder): Finding[] {
  if (order.kind !== 'placed' || itemId === undefined) return [];
  const blacklists = (['warranty', 'return', 'replating'] as const).map(async (kind) => {
    // The order's own kind of claim has been checked with the order.
    if (kind === getReqType(order.status)) return lines.every((line) => line.blackListed) ? { [kind]: true } : undefined;
    const variants = await optional(OrderApi.returnBlacklist({ req_type: kind, id: order.id }));
    return lines.every((line) => isAmong(line.variant_id, variants)) ? { [kind]: true } : undefined;
  });
  // The backend answers with a reason against the exchange, or with nothing.
  const exchange = OrderApi.getBuyBackExchangeEligible({ order_item_id: itemId, order_id: order.id }).then(
    ({ data: answer }) => ({ exchange: !isEmpty(answer.data) }),
    () => ({ exchange: true }),
  );
  return [...blacklists, exchange];
}

async function getMrpOfItems(lines: OrderLineItem[]): Finding {
  const answers = await Promise.all(lines.flatMap((line) => productOf(line) ?? []).map((id) => ProductApi.fetchProductMini({ id })));
  return { mrp: mrpOf(answers.map(({ data: answer }) => answer.data)) };
}

async function getSimilarProduct(lines: OrderLineItem[]): Finding {
  const line = lines.find(({ price }) => Number(price) > 0);
  const info = line && (await optional(ProductApi.getProductInfo(line.id, line.price, true)));
  const product_ids = info?.pair_it_with_config?.products ?? [];
  const similar = product_ids.length > 0 ? await optional(ProductApi.fetchMultipleProductMini({ product_ids })) : undefined;
  return similar && { similar };
}

/** What the screen doesn't wait for. It is asked after every load, and each answer counts as it comes. */
export function useExtras(shown: ShownOrder): Extras {
  const [extras, setExtras] = useState<Extras>({ exchange: true });
  const showsSimilar = useRemoteConfig().show_item_go_with_this_item === 'yes' && isDelivered(shown.order.status);

  useEffect(() => {
    let isNewest = true;
    const findings = claimBars(shown);
    if (!shown.storedBill) findings.push(getMrpOfItems(shown.lines));
    if (showsSimilar) findings.push(getSimilarProduct(shown.lines));
    for (const finding of findings) {
      finding.then(
        (found) => found && isNewest && setExtras((now) => ({ ...now, ...found })),
        () => undefined,
      );
    }
    return () => {
      isNewest = false;
    };
  }, [shown, showsSimilar]);

  return extras;
}
