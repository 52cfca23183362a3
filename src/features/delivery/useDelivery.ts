import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { sameLogin } from '@/api/identity';
import { useNewest } from '@/components/async';
import { store } from '@/store';
import { digitsOf } from '@/utils/checks';
import { askDelivery, startingPincode, storePincode, type DeliveryResult } from './deliveryRequests';

export type DeliveryOptions = {
  sku?: string;
  isPersonalised?: boolean;
  /** From now on the piece is asked for as made to order. */
  isMtoAndOos?: boolean;
  /** Only the button asks. */
  skipFirstCheck?: boolean;
  /** A pincode chosen outside the box. */
  pincodeFromModal?: string;
  /** Saved addresses that come late give an empty box its pincode. */
  hasAddresses?: boolean;
  isHome?: boolean;
  /** At home: the shared state's pincode, shown whenever it changes. */
  pincodeFromStore?: string | null;
  /** Told the first sentence of every estimate. */
  handleDeliveryDate?: (sentence: string) => void;
  /** Told of a pincode that the box has accepted; `closeModal` follows once it is stored. */
  onCheckPress?: (choice: { zipcode: string }) => void;
  closeModal?: () => void;
};

export type Delivery = ReturnType<typeof useDelivery>;

/** The pincode of one delivery box and its estimate. Only the newest check counts: an older one shows and stores nothing. */
export function useDelivery(options: DeliveryOptions) {
  const { sku, isPersonalised, isMtoAndOos, skipFirstCheck, pincodeFromModal, hasAddresses, isHome = false, pincodeFromStore } = options;
  const [pincode, setText] = useState(() => store.getState().pincode.pincode ?? '');
  const [isSet, markSet] = useState(!!pincode);
  const [result, setResult] = useState<DeliveryResult & { isLoading?: boolean }>({});
  const [isMto, setMto] = useState(false);
  if (isMtoAndOos && !isMto) setMto(true);

  const takeTurn = useNewest();
  const handedIn = useRef<string>(undefined);
  const take = (known: string) => {
    setText(known);
    markSet(true);
  };

  const [followed, follow] = useState<string>();
  if (isHome && pincodeFromStore && pincodeFromStore !== followed) {
    follow(pincodeFromStore);
    take(pincodeFromStore);
  }

  const check = async (pin: string) => {
    const isLatest = takeTurn();
    const isSameLogin = sameLogin();
    // The same pincode keeps its lines while another size is asked for, so that the page doesn't jump.
    setResult(({ estimate }) => ({ estimate: pin === pincode ? estimate : undefined, isLoading: true }));
    const answer = await askDelivery(pin, { sku, isPersonalised, isMto });
    if (!isLatest()) return;
    setResult(answer);
    if (!answer.estimate) return;
    options.handleDeliveryDate?.(answer.estimate.sentence);
    markSet(true);
    options.onCheckPress?.({ zipcode: pin });
    if (isSameLogin()) await storePincode(pin);
    options.closeModal?.();
  };

  const begin = useEffectEvent(async () => {
    const isLatest = takeTurn();
    const chosen = !skipFirstCheck && pincodeFromModal !== handedIn.current && pincodeFromModal;
    handedIn.current = pincodeFromModal;
    if (chosen) storePincode(chosen);
    const known = chosen || (await startingPincode(!!sku, isHome));
    if (!isLatest()) return;
    if (known) take(known);
    if (known ? !skipFirstCheck : isMto) check(known || pincode);
    else setResult({});
  });
  useEffect(() => {
    begin();
  }, [sku, pincodeFromModal, isMto]);
  const fillGap = useEffectEvent(() => void (pincode || begin()));
  useEffect(() => {
    if (hasAddresses) fillGap();
  }, [hasAddresses]);

  const clear = () => {
    takeTurn();
    setResult({});
  };
  const edit = (typed: string) => {
    clear();
    setText(digitsOf(typed).slice(0, 6));
  };

  return { ...result, pincode, isSet, edit, clear, check: () => check(pincode) };
}
