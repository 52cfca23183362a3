/*
 * Turns the panels into the routes of the staff page: one GET for the page, and one POST for each
 * action. Both kinds pass through forStaff, so a call is checked before any panel's code runs.
 */
import { file, deny, type Handler, type Routes } from '../http';
import { campaignsPanel } from './campaigns';
import { claimsPanel } from './claims';
import { giftCardsPanel } from './giftCards';
import { messagesPanel } from './messages';
import { ordersPanel } from './orders';
import { staffPage } from './page';
import type { Action, Panel } from './panel';
import { passwordsPanel } from './passwords';
import { paymentsPanel } from './payments';
import { remoteConfigPanel } from './remoteConfig';
import { ticketsPanel } from './tickets';

/** What the staff of a real shop would do, in the sequence of the page. The page and the journeys run an action by POST demo/staff/<panel>/<action>. */
const PANELS: Record<string, Panel> = {
  passwords: passwordsPanel,
  payments: paymentsPanel,
  orders: ordersPanel,
  claims: claimsPanel,
  tickets: ticketsPanel,
  messages: messagesPanel,
  campaigns: campaignsPanel,
  remoteConfig: remoteConfigPanel,
  giftCards: giftCardsPanel,
};

const forStaff =
  (answer: Handler): Handler =>
  (call) =>
    call.isLocal ? answer(call) : deny('Type this address into a browser on the computer that the shop runs on');

/**
 * Takes only the declared fields from the body, as trimmed text, so that run never meets
 * undefined. With the single field "amount", the body {amount: 500, x: 1} reaches run as {amount:
 * "500"}.
 */
const perform = ({ fields = [], run }: Action) =>
  forStaff(({ body }) => run(Object.fromEntries(fields.map(({ name }) => [name, String(body[name] ?? '').trim()]))));

/**
 * Built once, at loading. The key giftCards and its action issue give "POST
 * demo/staff/giftCards/issue"; the forms of the page build the same path from the same keys.
 */
export const staffRoutes: Routes = {
  'GET demo/staff': forStaff(() => file('text/html; charset=utf-8', staffPage(PANELS), 'no-store')),
  ...Object.fromEntries(
    Object.entries(PANELS).flatMap(([panel, { actions = {} }]) =>
      Object.entries(actions).map(([name, action]) => [`POST demo/staff/${panel}/${name}`, perform(action)]),
    ),
  ),
};
