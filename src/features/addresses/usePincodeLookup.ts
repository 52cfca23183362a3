import { useRef, useState } from 'react';
import { dataOf } from '@/api/answers';
import { UserApi } from '@/api/user';
import { useNewest } from '@/components/async';
import type { AddressForm } from './addressDraft';
import { isIndian } from './addressHelpers';

/** Fills in the city and state that belong to the form's pincode. The shopper can type them herself, so a failure shows no message. */
export function usePincodeLookup(form: AddressForm) {
  const [isBusy, setBusy] = useState(false);
  const begin = useNewest();
  const found = useRef('');

  /** To be called after the pincode was changed. */
  const checkZip = async () => {
    const isNewest = begin();
    const before = form.get();
    const pin = before.zipcode ?? '';
    setBusy(pin.length === 6);
    if (pin.length !== 6) return;
    const place = await dataOf(UserApi.pincodeValidation({ pin })).catch(() => null);
    if (!isNewest()) return;
    setBusy(false);
    const now = form.get();
    if (!place || now.zipcode !== pin || !isIndian(now)) return;
    found.current = pin;
    // A city or state that the shopper has typed meanwhile is kept.
    if (place.City && now.city === before.city) form.change({ city: place.City });
    if (place.State && now.province === before.province) form.change({ province: place.State });
  };

  /** Whether the server knows the form's current pincode. */
  const isConfirmed = () => !!found.current && found.current === form.get().zipcode;

  return { isBusy, checkZip, isConfirmed };
}
