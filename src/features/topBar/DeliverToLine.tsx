import { useEffect, useState } from 'react';
import { useOpenedCode } from '@/components/async/useOpenedCode';
import { isIndian, pincodeOf } from '@/features/addresses/addressHelpers';
import { refreshOldAddresses } from '@/features/addresses/refreshAddresses';
import { HomeLine } from '@/features/delivery/HomeLine';
import { useAppSelector } from '@/store';
import { afterPaint } from '@/utils/afterPaint';

const loadPicker = () => import('./PincodePicker');

/** The delivery pincode, which opens the picker. Until one is picked, it is that of the oldest saved address in India, as the newest comes first. */
export function DeliverToLine({ isCollection, onRefresh }: { isCollection?: boolean; onRefresh?: () => void }) {
  const pincode = useAppSelector((state) => state.pincode.pincode || pincodeOf(state.address.addresses?.findLast(isIndian) ?? {}));
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  const picker = useOpenedCode(loadPicker, isOpen, close);
  useEffect(() => afterPaint(refreshOldAddresses), []);
  return (
    <>
      <HomeLine pincode={pincode} isCollection={isCollection} onChangePress={() => setOpen(true)} />
      {picker && <picker.PincodePicker visible={isOpen} onClose={close} isCollection={isCollection} onRefresh={onRefresh} />}
    </>
  );
}
