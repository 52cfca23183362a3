import { startTransition, useEffect, useEffectEvent, useState } from 'react';
import { fetchToken } from '@/api/identity';
import type { WalletTransaction } from '@/api/user';
import { usePagedList } from '@/components/async';
import { useScreenFocus } from '@/components/useScreenFocus';
import { refreshBalances } from '@/shopper/account';
import { useAppSelector } from '@/store';
import { fetchTransactions } from './transactions';

export type WalletView = 'loading' | 'guest' | 'content';

type Page = Awaited<ReturnType<typeof fetchTransactions>>;

/** When the payment that awaits its confirmation began. Once known, it is shown until the screen closes. */
function usePendingSince(isFresh: boolean) {
  const begun = useAppSelector(({ settings: { userProfile } }) =>
    userProfile?.wallet_payment_ref_id ? Number(userProfile.last_wallet_payment_initiated) || 0 : null,
  );
  const [since, setSince] = useState<number | null>(null);
  if (isFresh && begun !== null && begun !== since) setSince(begun);
  return since;
}

/** The transactions of one balance, loaded again whenever the screen comes into view. */
export function useWallet(promoMode: boolean) {
  const history = usePagedList<{ promoMode: boolean }, WalletTransaction & { id: string }, Page>(fetchTransactions);
  const hasProfile = useAppSelector(({ settings }) => !!settings.userProfile);
  const [view, setView] = useState<WalletView>('loading');

  async function fetchData(keepsContent: boolean) {
    if (!keepsContent) {
      setView('loading');
      history.list.clear();
    }
    await Promise.all([refreshBalances(), history.list.load({ promoMode })]);
    // The rows appear in a transition. This one lets the rest of the page appear with them.
    startTransition(() => setView('content'));
  }

  const reload = (keepsContent = false) => fetchToken().then((token) => (token ? fetchData(keepsContent) : setView('guest')));

  const isFocused = useScreenFocus();
  const onFocus = useEffectEvent(() => reload());
  useEffect(() => {
    if (isFocused) onFocus();
  }, [isFocused]);

  const pendingSince = usePendingSince(view === 'content');
  return { view: view === 'content' && !hasProfile ? 'guest' : view, history, pendingSince, reload };
}
