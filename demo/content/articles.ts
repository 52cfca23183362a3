import { entry } from '../lookup';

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
      'Pieces can come back within 30 days, unworn and in their box. Engraved pieces stay yours.',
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

export function article(name: string): string | undefined {
  const found = entry(ARTICLES, name);
  return found && webPage(found.title, found.body);
}

/** Title and paragraphs are HTML. */
export function webPage(title: string, body: string[]): string {
  return `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width,initial-scale=1"><title>${title}</title><style>body{font:16px/1.6 system-ui,sans-serif;color:#25282b;max-width:36em;margin:0 auto;padding:24px}h1{font-size:24px;line-height:1.25;color:#6b2438}</style><h1>${title}</h1>${body.map((text) => `<p>${text}</p>`).join('')}</html>`;
}
