import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { sameLogin } from '@/api/identity';
import { useNewest } from '@/components/async';
import { store } from '@/store';
import { digitsOf } from '@/utils/checks';
import { fetchDelivery, startingPincode, storePincode, type DeliveryResult } from './deliveryRequests';

export type DeliveryOptions = {
  sku?: string;
  isPersonalised?: boolean;
  /** The piece is out of stock and made to order. Once set, all further estimates are for a made-to-order piece. */
  isMtoAndOos?: boolean;
  /** Requests an estimate only when the button is pressed. */
  skipFirstCheck?: boolean;
  /** A pincode that was chosen outside the box. */
  pincodeFromModal?: string;
  /** When the saved addresses have loaded, an empty box takes its pincode from them. */
  hasAddresses?: boolean;
  isHome?: boolean;
  /** On the home page: the pincode in the store. The box shows it whenever it changes. */
  pincodeFromStore?: string | null;
  /** Called with the first sentence of every estimate. */
  handleDeliveryDate?: (sentence: string) => void;
  /** Called when there is an estimate for a pincode. `closeModal` follows when that is stored. */
  onCheckPress?: (choice: { zipcode: string }) => void;
  closeModal?: () => void;
};

export type Delivery = ReturnType<typeof useDelivery>;

/** The pincode of a delivery box and its estimate. Answers to older requests are ignored. */
export function useDelivery(options: DeliveryOptions) {
  const { sku, isPersonalised, isMtoAndOos, skipFirstCheck, pincodeFromModal, hasAddresses, isHome = false, pincodeFromStore } = options;
  const [pincode, setText] = useState(() => store.getState().pincode.pincode ?? '');
  const [isSet, markSet] = useState(!!pincode);
  const [result, setResult] = useState<DeliveryResult & { isLoading?: boolean }>({});
  const [isMto, setMto] = useState(false);
  if (isMtoAndOos && !isMto) setMto(true);

  const startRequest = useNewest();
  const lastFromModal = useRef<string>(undefined);
  const show = (known: string) => {
    setText(known);
    markSet(true);
  };

  const [lastFromStore, setLastFromStore] = useState<string>();
  if (isHome && pincodeFromStore && pincodeFromStore !== lastFromStore) {
    setLastFromStore(pincodeFromStore);
    show(pincodeFromStore);
  }

  const check = async (pin: string) => {
    const isNewest = startRequest();
    const isSameLogin = sameLogin();
    // While another size is checked for the same pincode, the former estimate stays, so that the page doesn't jump.
    setResult(({ estimate }) => ({ estimate: pin === pincode ? estimate : undefined, isLoading: true }));
    const answer = await fetchDelivery(pin, { sku, isPersonalised, isMto });
    if (!isNewest()) return;
    setResult(answer);
    if (!answer.estimate) return;
    options.handleDeliveryDate?.(answer.estimate.sentence);
    markSet(true);
    options.onCheckPress?.({ zipcode: pin });
    if (isSameLogin()) await storePincode(pin);
    options.closeModal?.();
  };

  const begin = useEffectEvent(async () => {
    const isNewest = startRequest();
    const chosen = !skipFirstCheck && pincodeFromModal !== lastFromModal.current && pincodeFromModal;
    lastFromModal.current = pincodeFromModal;
    if (chosen) storePincode(chosen);
    const known = chosen || (await startingPincode(!!sku, isHome));
    if (!isNewest()) return;
    if (known) show(known);
    if (known ? !skipFirstCheck : isMto) check(known || pincode);
    else setResult({});
  });
  useEffect(() => {
    begin();
  }, [sku, pincodeFromModal, isMto]);
  const fillIfEmpty = useEffectEvent(() => void (pincode || begin()));
  useEffect(() => {
    if (hasAddresses) fillIfEmpty();
  }, [hasAddresses]);

  const clear = () => {
    startRequest();
    setResult({});
  };
  const edit = (typed: string) => {
    clear();
    setText(digitsOf(typed).slice(0, 6));
  };

  return { ...result, pincode, isSet, edit, clear, check: () => check(pincode) };
}
