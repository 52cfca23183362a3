import { useEffect, useState, type ComponentType } from 'react';
import { ErrorBoundary } from '@/components/alerts/ErrorBoundary';
import type { PopUpsProps } from './usePopUps';

const fetchPopUps = () => import('./popUps/PopUps');

/** Most visits show no pop-up, so their code is loaded when the first is wanted. If that fails, the next one tries again. */
export function PopUpLayer(props: PopUpsProps) {
  const { wanted, card } = props;
  const [PopUps, setPopUps] = useState<ComponentType<PopUpsProps>>();
  useEffect(() => {
    if (PopUps || (wanted.length === 0 && !card)) return;
    fetchPopUps().then(
      (file) => setPopUps(() => file.PopUps),
      () => undefined,
    );
  }, [PopUps, wanted, card]);

  return (
    <ErrorBoundary fallback={() => null} resetKey={wanted}>
      {PopUps && <PopUps {...props} />}
    </ErrorBoundary>
  );
}
