/*
 * Holds the values of the ticket form and sends them. The checks run in order and the first that
 * fails shows its message and ends the attempt before a request is made.
 */
import { useState } from 'react';
import { TRY_AGAIN } from '@/api/answers';
import { SupportDeskApi } from '@/api/supportDesk';
import { useAction } from '@/components/async';
import { go as appGo, useGo } from '@/navigation/go';
import { useAppSelector } from '@/store';
import { showAlert } from '@/utils/toast';

export const ISSUES = ['Coupons', 'Order Tracking & Shipping', 'Payments', 'Product', 'Care Instructions', 'Cancellations', 'Returns', 'Refunds'];

/**
 * "Torn" has four characters and is refused; "Stain" has five and passes.
 */
const SHORTEST = 5;

export function useTicket() {
  const go = useGo();
  const profile = useAppSelector(({ settings }) => settings.userProfile);
  const [issue, setIssue] = useState('');
  const [description, setDescription] = useState('');
  // The profile only supplies the starting value; a profile that changes later leaves the typed
  // address alone.
  const [email, setEmail] = useState(profile?.email ?? '');

  async function send() {
    if (!profile) return showAlert('Please login to create a ticket');
    if (!issue) return showAlert('Please select an issue to proceed');
    if (description.length < SHORTEST) return showAlert('Issue description must be atleast 5 letters');
    const { data: answer } = await SupportDeskApi.addTicket(issue, description, profile.first_name || undefined, email, profile.phone || undefined);
    if (answer.status !== 'success') return showAlert(TRY_AGAIN);
    const subText = `A ticket with id ${answer.ticket_id} has been created. We will reach you out soon.`;
    // If the shopper has opened another screen meanwhile, she stays there.
    if (!go.isFocused()) return showAlert(subText, true);
    appGo.toTop();
    appGo.to('WarrantySuccess', { data: { title: 'Ticket Created Successfully', subText } });
  }

  // An error thrown while sending gets the same message as an answer whose status isn't 'success'.
  return { setIssue, description, setDescription, email, setEmail, submit: useAction(send, () => showAlert(TRY_AGAIN)) };
}
