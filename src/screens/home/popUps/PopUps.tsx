import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { dataOf } from '@/api/answers';
import { HomeApi } from '@/api/home';
import { useLoaded } from '@/components/async';
import { InAppReviewModal } from '@/components/prompts';
import { useScreenFocus } from '@/components/useScreenFocus';
import { GiftFinderModal } from '@/features/gifts/finder/GiftFinderModal';
import type { GiftFinderData } from '@/features/gifts/finder/quiz';
import { wishesToHint } from '@/features/gifts/hint/hint';
import { WishListShareModal } from '@/features/gifts/hint/WishListShareModal';
import { EarnedReward } from '@/features/rewards/EarnedReward';
import { useAppSelector } from '@/store';
import type { PopUpsProps } from '../usePopUps';
import { CartItemsModal } from './cartReminder/CartItemsModal';
import { linesToRemind } from './cartReminder/reminder';
import { genderButton, GenderPrompt } from './GenderPrompt';

const QUIZ_AFTER_MS = 3000;

async function fetchQuiz(): Promise<GiftFinderData> {
  const data = await dataOf(HomeApi.getGiftFinderData());
  await new Promise((resolve) => setTimeout(resolve, QUIZ_AFTER_MS));
  return data;
}

type PreparedProps<Data> = {
  /** A failure, null and an empty list all mean that there is nothing to show. */
  prepare: () => Promise<Data | null>;
  onClose: () => void;
  children: (data: Data, onClose: () => void) => ReactNode;
};

/** Loads a pop-up's data. The shopper didn't ask for it, so she sees neither a loader nor a failure. */
function Prepared<Data>({ prepare, onClose, children }: PreparedProps<Data>) {
  // As the key it makes the data load again after a sign-out, for the next shopper.
  const shopper = useAppSelector(({ settings }) => settings.userProfile?.id);
  const { status, data } = useLoaded(`${shopper}`, prepare);
  const isEmpty = !data || (Array.isArray(data) && data.length === 0);
  const giveUp = useEffectEvent(onClose);
  useEffect(() => {
    if (status !== 'loading' && isEmpty) giveUp();
  }, [status, isEmpty]);
  return isEmpty ? null : children(data, onClose);
}

/** Several pop-ups are shown one after the other. Those with the shopper's own data load again when she returns to the screen, as the data may have changed. */
export function PopUps({ wanted, close, card, showCard, hideCard }: PopUpsProps) {
  const inFocus = useScreenFocus();
  return (
    <>
      {wanted.includes('gender') && inFocus && (
        <Prepared prepare={genderButton} onClose={() => close('gender')}>
          {(title, onClose) => <GenderPrompt buttonTitle={title} onReward={showCard} onClose={onClose} />}
        </Prepared>
      )}
      {wanted.includes('wishlistShare') && inFocus && (
        <Prepared prepare={wishesToHint} onClose={() => close('wishlistShare')}>
          {(wishes, onClose) => <WishListShareModal visible wishListProducts={wishes} onClose={onClose} />}
        </Prepared>
      )}
      {wanted.includes('giftFinder') && (
        <Prepared prepare={fetchQuiz} onClose={() => close('giftFinder')}>
          {(quiz, onClose) => <GiftFinderModal visible data={quiz} onClose={onClose} />}
        </Prepared>
      )}
      {wanted.includes('cartItems') && inFocus && (
        <Prepared prepare={linesToRemind} onClose={() => close('cartItems')}>
          {(lines, onClose) => <CartItemsModal visible cartItems={lines} onClose={onClose} />}
        </Prepared>
      )}
      <EarnedReward key={card?.userReward?.id} card={card} pageName="tempHome" onDone={hideCard} />
      {wanted.includes('rating') && <InAppReviewModal visible onClose={() => close('rating')} />}
    </>
  );
}
