/*
 * Holds the loyalty screen's state: two separately loaded data sets, plus whether the visitor is a
 * guest and should be asked to sign in. On each return to the screen both sets are reloaded and
 * the token is checked again.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { dataOf } from '@/api/answers';
import { fetchToken } from '@/api/identity';
import { LoyaltyApi } from '@/api/user';
import { useLoaded } from '@/components/async/useLoaded';
import { useScreenFocus } from '@/components/useScreenFocus';
import { changesRecorded } from '@/features/rewards/claim';
import { useGo } from '@/navigation/go';
import { sortCards } from './rules';

const getLoyaltyData = () => dataOf(LoyaltyApi.fetchLoyaltySummary());

async function getActiveRewardsData() {
  // Waits for changesRecorded before asking for the rewards, so that the lists are requested only
  // after that step has finished.
  await changesRecorded();
  const [catalogue, granted] = await Promise.all([dataOf(LoyaltyApi.getActiveRewards(), []), dataOf(LoyaltyApi.getUserActiveRewards(), [])]);
  return sortCards(catalogue, granted);
}

/** Loads the summary and the cards, and again whenever the screen comes back into view. Meanwhile the old page stays. */
export function useLoyalty() {
  const go = useGo();
  const summary = useLoaded('summary', getLoyaltyData);
  const cards = useLoaded('cards', getActiveRewardsData);
  const [isGuest, setGuest] = useState(false);
  const [isPrompting, setPrompting] = useState(false);
  const isSeen = useScreenFocus();
  const wasSeen = useRef(false);

  const reload = () => {
    summary.reload();
    cards.reload();
  };
  const checkLogin = (token: string) => {
    setGuest(!token);
    setPrompting(!token);
  };
  // Being an effect event, this sees the latest reload without being a dependency, so the effect
  // below runs on focus changes and not on each render. The first view skips the reload and only
  // sets the flag.
  const onSeen = useEffectEvent(() => {
    if (wasSeen.current) reload();
    wasSeen.current = true;
    fetchToken().then(checkLogin);
  });
  useEffect(() => addPageOpenAnalytics('LoyaltyScreen'), []);
  useEffect(() => {
    if (isSeen) onSeen();
  }, [isSeen]);

  return {
    summary,
    cards,
    reload,
    isGuest,
    isPrompting,
    cancel() {
      setPrompting(false);
      go.back();
    },
    // Closes the prompt but leaves isGuest set. The token check on the next focus clears it, or
    // prompts again if there is still no token.
    signIn() {
      go.to('GuestLoginScreen', { navigateToLoyalty: true });
      setPrompting(false);
    },
  };
}
