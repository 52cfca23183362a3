/*
 * Lets the staff send something to one visitor of the app: a campaign, a push message or a banner.
 * The panel's actions check their form, build an inbox entry of the right shape and pass it to
 * `sendTo`, which finds the visitor's id in the chosen label. So the label's wording and `sendTo`
 * depend on each other.
 */
import { products } from '../catalogue';
import { ok, refuse } from '../http';
import { allAccounts } from '../shoppers/accounts';
import { hintOf } from '../shoppers/contacts';
import { send, visitors, type InboxEntry } from '../shoppers/inbox';
import type { Field, Panel } from './panel';

/**
 * Chosen once at the start, six at most; their ids become part of a payload below.
 */
const PICKED = products.filter(({ productType }) => productType === 'Anklets').slice(0, 6);

/**
 * The key is the name that the form sends back. `payload` is what goes to the app, while `shownTo`
 * is only text for the staff and filters nobody.
 */
const CAMPAIGNS: Record<string, { payload: string; shownTo: string }> = {
  'Cart reminder': { payload: 'INAPPCARTITEMS', shownTo: 'whoever has a piece in the cart that is in stock and not gold' },
  'Gift quiz': { payload: 'INAPPGIFTFINDER', shownTo: 'everybody' },
  'Hint to a partner': { payload: 'INAPPWISHLISTSHARE', shownTo: 'a signed-in shopper with a wish that is in stock' },
  Gender: { payload: 'INAPPGENDERSELECT', shownTo: 'a signed-in shopper whose profile has none' },
  'Rate the app': { payload: 'INAPPREVIEW', shownTo: 'everybody' },
  'Picked pieces': {
    payload: ['RECOPRODS', ...PICKED.map(({ id }) => id)].join(),
    shownTo: 'everybody, as the rail "You may have missed" near the home page’s end',
  },
};

/** Must end in the visitor's id, which `sendTo` reads. */
function labelOf({ id }: { id: string }): string {
  // A visitor without an account has no profile and is called a guest. A shopper without a first
  // name is shown by a hint of her phone, or else of her e-mail.
  const profile = allAccounts().find((account) => account.id === id)?.profile;
  return `${profile ? profile.first_name || hintOf(profile.phone || profile.email || '') : 'A guest'} · ${id}`;
}

/**
 * A function, so the visitors are read whenever the choices are asked for and not once at the
 * start.
 */
const TO: Field = { name: 'to', label: 'To', choices: () => visitors().map(labelOf) };
const TARGET: Field[] = [
  { name: 'pageToOpen', label: 'Screen', suggestions: () => ['Cart', 'MyOrders', 'NewWish', 'ProductPage'] },
  { name: 'pageData', label: 'Its data, as JSON', suggestions: () => [JSON.stringify({ handle: products[0].handle })] },
];

function sendTo(to: string, entry: InboxEntry) {
  // "Mira · 42" gives "42", so an id must not contain a space. If nobody was chosen, the empty
  // text splits into one empty piece, which the next line refuses.
  const visitor = to.split(' ').at(-1);
  if (!visitor) return refuse('Open the app’s home page first, then refresh this page');
  send(visitor, entry);
  return ok(null, 'Sent: the app has it within a few seconds');
}

export const campaignsPanel: Panel = {
  title: 'Campaigns and push messages',
  note: 'Each goes to one visitor of the home page; the latest stands first. A push message and a banner arrive as if she had tapped them.',
  table: { columns: ['Campaign', 'Shows to'], rows: () => Object.entries(CAMPAIGNS).map(([name, { shownTo }]) => [name, shownTo]) },
  actions: {
    send: {
      button: 'Send campaign',
      fields: [TO, { name: 'campaign', label: 'Campaign', choices: () => Object.keys(CAMPAIGNS) }],
      run({ to, campaign }) {
        // Looks at own keys only: a name such as "toString" would otherwise be found on the
        // object's prototype.
        if (!Object.hasOwn(CAMPAIGNS, campaign)) return refuse('There is no such campaign');
        return sendTo(to, { campaign: { campaign: { payload: CAMPAIGNS[campaign].payload } } });
      },
    },
    push: {
      button: 'Send push',
      fields: [TO, ...TARGET],
      // Everything except `to` is sent on under the fields' own names, so renaming a field in
      // `TARGET` changes the message.
      run: ({ to, ...data }) => (data.pageToOpen ? sendTo(to, { tappedPush: { data } }) : refuse('Name a screen')),
    },
    banner: {
      button: 'Send banner',
      fields: [TO, ...TARGET],
      run({ to, pageToOpen, pageData }) {
        // The screen is named twice, as the action's target and among its pairs. Empty `pageData`
        // spreads to nothing, so its key is left out altogether.
        const action = { navigationType: 'screen', navigationUrl: pageToOpen, keyValuePair: { pageToOpen, ...(pageData && { pageData }) } };
        return pageToOpen ? sendTo(to, { click: { action } }) : refuse('Name a screen');
      },
    },
  },
};
