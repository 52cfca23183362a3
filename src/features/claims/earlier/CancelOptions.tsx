/*
 * Asks why an order is being cancelled and hands the answer to the parent. A tap on a row stores
 * its label as the reason, which brings up the Proceed button. Proceeding reports the analytics
 * event first and then calls `cancelOrder`, so the event counts attempts, not cancelled orders.
 */
import { useState } from 'react';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import type { OrderLineItem } from '@/records/orders';
import { DarkButton, TitledSheet } from '../parts';
import { ReasonRow } from './ReasonRow';

/**
 * Each label is both the row's key and the reason that gets sent, so the labels must differ.
 */
const REASONS = ['Expected a shorter delivery time', 'Changed my mind', 'Ordered by mistake', 'Wrong Product', 'Just want to cancel'];

type CancelOptionsProps = {
  modalVisible: boolean;
  close: () => void;
  /** The parent sends the request and closes the sheet. */
  cancelOrder: (reason: string) => void;
  items: OrderLineItem[];
  paymentType?: string;
  city?: string;
  pincode?: string;
};

export function CancelOptions({ modalVisible, close, cancelOrder, items, paymentType, city, pincode }: CancelOptionsProps) {
  const [reason, setReason] = useState('');
  const [titles] = useState(() => items.map(({ title }) => title));
  const proceed = () => {
    const values = {
      'payment type': paymentType,
      'cancel reason': reason,
      'product cancelled': titles.join(','),
      'number of items': titles.length,
      'address city': city,
      'address pincode': pincode,
    };
    // Leaves out what isn't known: without a city, the event has no 'address city' key. An empty
    // string or 0 would stay.
    const known = Object.entries(values).filter(([, value]) => value !== undefined && value !== null);
    sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'cancel_order', Object.fromEntries(known));
    cancelOrder(reason);
  };
  return (
    <TitledSheet visible={modalVisible} title="Reason for Cancelling" onClose={close}>
      {REASONS.map((label, index) => (
        <ReasonRow key={label} label={label} testID={`radio_button_${index}`} isChosen={label === reason} onPress={() => setReason(label)} />
      ))}
      {!!reason && <DarkButton testID="cancel_reason_action_button" title="Proceed" onPress={proceed} />}
    </TitledSheet>
  );
}
