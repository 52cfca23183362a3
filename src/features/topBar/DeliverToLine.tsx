import { useEffect, useState } from 'react';
import { useOpenedCode } from '@/components/async/useOpenedCode';
import { isIndian, pincodeOf } from '@/features/addresses/addressHelpers';
import { refreshOldAddresses } from '@/features/addresses/refreshAddresses';
import { HomeLine } from '@/features/delivery/HomeLine';
import { useAppSelector } from '@/store';
import { afterPaint } from '@/utils/afterPaint';

const loadPicker = () => import('./PincodePicker');

/** The pincode that the shop delivers to, and the picker behind it. Until one is picked, the first saved address's shows. */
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
