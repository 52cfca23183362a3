import { accepted, dataOf } from '@/api/answers';
import { getResponse, postResponse } from '@/api/client';
import { showAtRoot } from '@/components/windows/RootLayer';
import { settings } from '@/config/settings';
import { gatewayStandIn, GatewayUnavailable } from '@/platform/vendors/gatewayStandIn';
import type { Outcome } from './outcomes';
import { StandInSheet } from './StandInSheet';

/** Only the demo shop has this address. Another backend isn't asked, as a 403 would sign the shopper out. */
async function fetchFromDemoShop(reference?: string) {
  if (!settings.isDemoShop) return undefined;
  return dataOf(getResponse<{ isDemoShop?: boolean; payment?: { id: string; amount: number } }>('demo/gateway', { reference })).then(
    (answer) => (answer.isDemoShop === true ? answer : undefined),
    () => undefined,
  );
}

// Decided by the setting alone: if a request decided it and failed, the demo shop's payment would open a real UPI app.
gatewayStandIn.isAvailable = async () => settings.isDemoShop;

const paid = new Set<string>();

gatewayStandIn.wasPaid = (reference) => paid.has(reference);

gatewayStandIn.checkout = async (gateway, reference) => {
  const payment = (await fetchFromDemoShop(reference))?.payment;
  if (!payment) throw new GatewayUnavailable(gateway);
  return new Promise((resolve) => {
    const choose = async (outcome: Outcome) => {
      // A gateway's checkout reports a cancelled payment to the app, a UPI app only to the bank.
      const reported = outcome !== 'cancel' ? outcome : gateway === 'UPI app' && 'failed';
      if (reported) await accepted(postResponse('demo/pay', { temp_order_id: payment.id, outcome: reported }));
      if (outcome === 'paid') paid.add(reference);
      hide();
      resolve(outcome !== 'cancel');
    };
    const hide = showAtRoot(<StandInSheet gateway={gateway} amount={payment.amount} onChoose={choose} />);
  });
};
