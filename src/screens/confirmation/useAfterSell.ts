import { useEffect, useState } from 'react';
import { ProductApi } from '@/api/products';
import { useLoaded } from '@/components/async';
import { getCurrentRemoteConfig } from '@/config/remoteConfig';
import { offerOf } from './afterSell';

/** The offer appears only after this time, so that the shopper first sees that her order was placed. */
const OFFER_AFTER_MS = 4000;

async function fetchAfterSell() {
  const { data: answer } = await ProductApi.getAfterSellProduct();
  return offerOf(answer.data?.data, Date.now());
}

type Stage = 'waiting' | 'newCard' | 'oldCard' | 'section' | 'declined';

function firstStage(): Stage {
  const { show_new_after_sell, after_sell_modal } = getCurrentRemoteConfig();
  if (show_new_after_sell === 'yes') return 'newCard';
  return after_sell_modal === 'yes' ? 'oldCard' : 'section';
}

/** The offer after an order: first as a scratch card, and once that is claimed as a section of the page. */
export function useAfterSell(isWanted: boolean) {
  const fetched = useLoaded(isWanted ? 'offer' : null, fetchAfterSell).data;
  const [stage, setStage] = useState<Stage>('waiting');
  const [end, setEnd] = useState<number>();
  useEffect(() => {
    const next = firstStage();
    const timer = setTimeout(() => setStage(next), OFFER_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);

  return {
    offer: fetched ? { ...fetched, timeout: end ?? fetched.timeout } : null,
    stage,
    showSection: () => setStage('section'),
    decline: () => setStage('declined'),
    handleTimerUpdate: setEnd,
  };
}
