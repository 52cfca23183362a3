import { useEffect, useState } from 'react';
import { addressDraft } from '@/features/addresses/addressDraft';
import { refreshAddresses, refreshOldAddresses } from '@/features/addresses/refreshAddresses';
import { replatingAddressErrors, SHORT_BLANK } from '@/features/claims/addressChecks';
import { saveNewAddress } from '@/features/claims/claimAddress';
import type { UserAddress } from '@/records';
import { useAppSelector } from '@/store';
import { texts } from '@/utils/texts';
import { showAlert } from '@/utils/toast';

/** The first saved address counts as chosen until the shopper chooses or types one, so a list that loads late doesn't replace hers. */
function usePlace(kind: 'pickup' | 'delivery', saved: UserAddress[]) {
  const [draft] = useState(() => addressDraft(SHORT_BLANK));
  const [choice, choose] = useState<UserAddress | 'typed'>();
  useEffect(() => draft.subscribe(() => choose('typed')), [draft]);
  const chosen: UserAddress | undefined = choice === 'typed' ? undefined : (choice ?? saved[0]);
  return {
    draft,
    /** Undefined while the form is shown. */
    chosen,
    choose,
    typeNew: () => draft.setAddress(SHORT_BLANK),
    backToList: () => choose(undefined),
    /** Shows the form's errors; a saved address isn't checked. Returns whether there are none. */
    checkAddress() {
      if (chosen) return true;
      const errors = replatingAddressErrors(draft.get());
      draft.setErrors(errors);
      if (errors.province) showAlert(texts.newaddress_select_state);
      return !Object.keys(errors).length;
    },
    handleNewAddress: () => saveNewAddress(draft.get(), `Oops! Failed to add new ${kind} address. Please try again`, showAlert),
  };
}

export type Place = ReturnType<typeof usePlace>;

export function useReplatingAddresses() {
  const saved = useAppSelector((state) => state.address.addresses);
  const pickup = usePlace('pickup', saved);
  const delivery = usePlace('delivery', saved);
  useEffect(() => void refreshOldAddresses(), []);

  /** Saves the typed addresses, but only once if both are the same. Undefined if that failed. */
  const saveTyped = async () => {
    const isTypedTwice = !pickup.chosen && JSON.stringify(pickup.draft.get()) === JSON.stringify(delivery.draft.get());
    const from = pickup.chosen ?? (await pickup.handleNewAddress());
    if (!from) return undefined;
    pickup.choose(from);
    const to = delivery.chosen ?? (isTypedTwice ? from : await delivery.handleNewAddress());
    if (to) delivery.choose(to);
    refreshAddresses();
    return to && { pickup: from, delivery: to };
  };

  return { saved, pickup, delivery, saveTyped };
}
