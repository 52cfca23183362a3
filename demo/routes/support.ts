import { randomBytes } from 'node:crypto';

import { articlesOf } from '../content/faq';
import { chatPage, helpCentre, ticketForm } from '../content/supportPages';
import { file, ok, plain, deny, type Call, type Handler, type Routes } from '../http';
import { forAccount } from '../shoppers/accounts';
import { fileTicket } from '../shoppers/tickets';

/** Must be the default of `kaptureFaqAuth` in the app's settings. */
const FAQ_KEY = 'Basic ZGVtby1zaG9wLWZhcS1yZWFkZXI6b3BlbnMtb25seS10aGUtZGVtby1zaG9wLWRlc2s';
/** The backend gives it to signed-in shoppers. */
const TICKET_KEY = `Basic ${randomBytes(24).toString('base64')}`;

const withKey =
  (key: string, answer: Handler): Handler =>
  (call) =>
    call.authorization === key ? answer(call) : deny('The desk doesn’t know this credential');

function addTicket({ body }: Call) {
  const ticket = fileTicket(body);
  return plain(
    ticket ? { status: 'success', ticket_id: ticket.id } : { status: 'failed', message: 'Please describe the issue and tell us how to reach you' },
  );
}

const html = (page: string) => file('text/html; charset=utf-8', page, 'no-cache');
const webSite = ({ origin }: Call) => html(helpCentre(`${origin}/desk/support/tickets/new`));

/** The support desk, which is an outside service in a real shop: its interface, its web site and its chat. */
export const supportRoutes: Routes = {
  'GET apps/kaptureHeaders': forAccount(() => ok({ Authorization: TICKET_KEY })),
  'POST desk/add-ticket-from-other-source.html/v.2.0': withKey(TICKET_KEY, addTicket),
  'POST desk/get-faq-contents.html': withKey(FAQ_KEY, ({ body }) => plain({ message: { contents: articlesOf(body[0]?.category_id) } })),

  'GET desk': webSite,
  'GET support/': webSite,
  'GET desk/help-centre': () => html(helpCentre()),
  'GET desk/support/tickets/new': () => html(ticketForm('../tickets')),
  'POST desk/support/tickets': addTicket,
  'GET support/pages/haptik-bit.html': () => html(chatPage()),
};
