/*
 * Turns short written texts into complete HTML documents and hands them out as strings by name. A
 * name leads either to a strip that is put together once, while the module loads, or to an entry
 * of the table, whose title and paragraphs are then wrapped in a page on each call. Both kinds of
 * page start their styles with the same font import, so both have to be served from a folder that
 * lies beside the fonts folder. The referral amounts in the texts come from a shared constant,
 * whereas the other prices and periods are typed into the prose and have to be kept in step by
 * hand.
 */
import { entry } from '../lookup';
import { REFERRAL_AMOUNT } from '../shoppers/accounts';
import { rupees } from '../wording';

/** Short pages of the shop's web site. */
const ARTICLES: Record<string, { title: string; body: string[] }> = {
  'jewellery-care': {
    title: 'How to keep your jewellery bright',
    body: [
      'Put it on last, after perfume and cream, and take it off first.',
      'Keep each piece in its own pouch. Air and scratches are what dull silver.',
      'Wipe it with a soft dry cloth after wearing. For a deeper clean use lukewarm water and a drop of mild soap, and dry it well.',
      'Silver that has darkened comes back: re-plating is free for the first six months.',
    ],
  },
  'shipping-and-handling': {
    title: 'Shipping and handling',
    body: [
      'Delivery is free all over India on orders of ₹450 and more; below that it costs ₹99.',
      'What you order before five in the afternoon leaves our workshop the same day. In most cities it arrives within one to three days.',
      'Personalised pieces take about a week, and gold made to your choice about four.',
      'Every parcel is insured until it is in your hands.',
    ],
  },
  'terms-and-conditions': {
    title: 'Terms & Conditions',
    body: [
      'This is the demo shop: nothing here is for sale, and no order leaves the workshop.',
      'Prices include all taxes. An order stands once we have confirmed it.',
      'Pieces can come back within 30 days (gold within 15), unworn and in their box. Engraved pieces and gold made to your choice stay yours.',
    ],
  },
  'return-info-graph': {
    title: 'How a return works',
    body: [
      'Tell us within 30 days of delivery (15 for gold) what is wrong, with a photo where we ask for one.',
      'Our courier collects the piece within 4 days. Pack it unworn, in its box, with any free gift that came with it.',
      'Once we have checked it, your money goes back the way it came. Engraved pieces and gold made to your choice stay yours.',
    ],
  },
  'exchange-info-graph': {
    title: 'How an exchange works',
    body: [
      'Tell us within 30 days of delivery (15 for gold) that you would rather have another piece.',
      'Our courier collects this one within 4 days. Pack it unworn, in its box.',
      'Once we have checked it, all that you paid counts towards the piece that you choose.',
    ],
  },
  'replacement-info-graph': {
    title: 'How a replacement works',
    body: [
      'Tell us within 30 days of delivery (15 for gold) what is wrong, and show it in a photo.',
      'Our courier collects the piece within 4 days.',
      'A new one of the same design leaves our workshop as soon as yours has arrived. It costs you nothing.',
    ],
  },
  'warranty-info-graph': {
    title: 'How the warranty works',
    body: [
      'For six months from delivery we stand for the plating and the making of every piece. Loss, knocks and ordinary wear are not covered.',
      'Show us the fault in photos, and our courier collects the piece within 4 days.',
      'We repair or replace it and bring it back, free of charge. The warranty gives no refunds.',
    ],
  },
  'replating-info-graph': {
    title: 'How re-plating works',
    body: [
      'Silver of any age can be polished and plated anew. Show us the piece from several sides, and pay for the work.',
      'Our courier collects it within 4 days.',
      'It is back with you within 10 days. Stones stay as they are.',
    ],
  },
  'privacy-policy': {
    title: 'Privacy Policy',
    body: [
      'We keep your phone number or e-mail address to sign you in, and your addresses to bring you your orders.',
      'We sell nobody’s data. Whoever delivers a parcel sees only what is written on it.',
      'You can have your account deleted at any time, from the app’s settings.',
    ],
  },
  'refferal-tnc': {
    title: 'How referrals work',
    body: [
      `A friend who is new to RUVO types your code while signing up, and gets ${REFERRAL_AMOUNT} coins at once and a gift with the first order.`,
      `When that order is placed, ${rupees(REFERRAL_AMOUNT)} go to your wallet.`,
      'If your friend keeps a piece beyond the 30 days for a return, a gift waits in your own cart. It comes with your next order.',
      'Each friend counts once, and you can invite as many as you like.',
    ],
  },
  refunds: {
    title: 'Your refund',
    body: ['A real shop would ask for your bank details here. In the demo shop the staff complete a refund on the shop’s own page.'],
  },
  'wallet-policy': {
    title: 'Wallet Policy',
    body: [
      'Cash in the wallet stays until you spend it. Promotional coins carry their last day with them.',
      'Money from the wallet returns to the wallet when an order is cancelled.',
    ],
  },
};

/**
 * Each pair is a large figure and the words under it. The pairs become paragraphs of one flex row
 * that share the width equally, with a thin line before each but the first, so a fourth pair would
 * narrow the other three. The strings go into the markup unescaped. The list has to stand above
 * the strip, which reads it while the module loads.
 */
const PROMISE = [
  ['925', 'Stamped silver, free of nickel'],
  ['6 months', 'Warranty on plating and making'],
  ['30 days', 'To change your mind'],
];

/** Loads the app's own font. The address is relative to a page in one of the shop's folders. */
export const LATO = '@import url(../fonts/lato.css);';

/** A small page that the app shows between the sections of another one. */
const PROMISE_STRIP = `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width,initial-scale=1"><title>Our promise</title><style>${LATO}html{overflow:hidden}body{margin:0;padding:14px;font:13px/1.35 Lato,system-ui,sans-serif;color:#545454;text-align:center}main{padding:18px 6px 20px;border-radius:12px;background:#fff8ea}h1{margin:0 0 14px;font-size:12px;font-weight:400;letter-spacing:.18em;text-transform:uppercase;color:#8a5d18}div{display:flex}p{flex:1;margin:0;padding:0 8px}p+p{border-left:1px solid #ecdcb8}b{display:block;margin-bottom:4px;font-size:20px;font-weight:400;color:#6b2438}</style><main><h1>Our promise</h1><div>${PROMISE.map(([figure, words]) => `<p><b>${figure}</b>${words}</p>`).join('')}</div></main></html>`;

/**
 * Answers with a whole HTML document, or with undefined for a name that has no text, so the caller
 * has to handle that case. Names have to match the table's keys as they are spelled there: the key
 * is "refferal-tnc", and the table has no "referral-tnc".
 */
export function article(name: string): string | undefined {
  // The strip is no entry of the table, so without this check its name would find no text. It is
  // finished already, and each call returns the same string. It hides its own overflow, because it
  // is shown inside another page, and therefore doesn't go through the common page layout.
  if (name === 'our-promise') return PROMISE_STRIP;
  const found = entry(ARTICLES, name);
  // Passes a missing entry on as undefined instead of reading a title from it. An entry that is
  // found is an object and so counts as true even if its list of paragraphs is empty; that would
  // give a page with just a heading.
  return found && webPage(found.title, found.body);
}

/** Title and paragraphs are HTML. */
export function webPage(title: string, body: string[]): string {
  // The title is used twice, in the title element and in the heading. An entity works in both
  // places, but a tag would show up as plain text in the title element. Nothing is escaped here,
  // so a caller that passes on plain text has to escape it first. The font import has to stay at
  // the front of the styles, since CSS ignores an import that follows other rules. The paragraphs
  // are joined with an empty string, because an array put straight into a template would show
  // commas between them.
  return `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width,initial-scale=1"><title>${title}</title><style>${LATO}body{font:16px/1.6 Lato,system-ui,sans-serif;color:#25282b;max-width:36em;margin:0 auto;padding:24px}h1{font-size:24px;line-height:1.25;color:#6b2438}</style><h1>${title}</h1>${body.map((text) => `<p>${text}</p>`).join('')}</html>`;
}
