import { useEffect, useEffectEvent } from 'react';
import { isUndecided } from '@/api/answers';
import { showDisplayAlert } from '@/components/alerts';
import { ScreenNotice, useLoaded } from '@/components/async';
import { EarnedReward } from '@/features/rewards/EarnedReward';
import { useGo } from '@/navigation/go';
import type { ScreenProps } from '@/navigation/routes';
import { showAlert } from '@/utils/toast';
import { openProduct, UnknownLink, type Arrival } from './openProduct';
import { ProductPageUI } from './ProductPageUI';
import { useShareReward, useTimeOnPage, useViewTask } from './useVisit';

type Props = ScreenProps<'ProductPage'>;

function showFailure(error: unknown): void {
  if (error instanceof UnknownLink) showDisplayAlert('', 'Unable to parse the link. Please try again', 'OK');
  else showAlert('Unable to fetch product details');
}

function OneProduct({ route, arrival }: Props & { arrival: Arrival }) {
  const go = useGo();
  const loaded = useLoaded('product', () => openProduct(arrival, go, route.params?.chosen));
  const page = loaded.data?.page;

  const arrive = useEffectEvent(() => {
    if (loaded.status === 'ready' && !page) go.replace('PersonalizedPage', { ...route.params, data: { id: loaded.data.id } });
    // Without an answer the page stays, and its notice offers to try again.
    if (loaded.status === 'failed' && !isUndecided(loaded.error)) {
      showFailure(loaded.error);
      go.back();
    }
  });
  useEffect(() => arrive(), [loaded.status]);

  useTimeOnPage(arrival.id, page?.get().product);
  useViewTask();
  const reward = useShareReward(page);

  return (
    <>
      {/* After other failures the notice is seen only if there is no screen to go back to. */}
      <ProductPageUI page={page} origin={route.params} notice={loaded.status === 'failed' && <ScreenNotice {...loaded} />} />
      <EarnedReward card={reward.card} pageName="ProductPage" onDone={reward.hide} />
    </>
  );
}

/** The page of a product. Its key changes when a link names another product, which then gets a new page. */
export default function ProductPage({ route }: Props) {
  const arrival: Arrival = route.params?.data ?? {};
  return <OneProduct key={`${arrival.id} ${arrival.handle}`} route={route} arrival={arrival} />;
}
