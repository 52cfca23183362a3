import { useEffect, useState, type ComponentType } from 'react';
import { ErrorBoundary } from '@/components/alerts/ErrorBoundary';
import type { PopUpsProps } from './usePopUps';

const fetchPopUps = () => import('./popUps/PopUps');

/** Most visits see no pop-up, so their code is fetched when the first is wanted. Should it not come, the next one asks again. */
export function PopUpLayer(props: PopUpsProps) {
  const { wanted, card } = props;
  const [PopUps, hold] = useState<ComponentType<PopUpsProps>>();
  useEffect(() => {
    if (PopUps || (wanted.length === 0 && !card)) return;
    fetchPopUps().then(
      (file) => hold(() => file.PopUps),
      () => undefined,
    );
  }, [PopUps, wanted, card]);

  return (
    <ErrorBoundary fallback={() => null} resetKey={wanted}>
      {PopUps && <PopUps {...props} />}
    </ErrorBoundary>
  );
}
