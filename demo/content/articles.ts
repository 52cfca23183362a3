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
};

export function article(name: string): string | undefined {
  if (!Object.hasOwn(ARTICLES, name)) return undefined;
  const { title, body } = ARTICLES[name];
  return `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width,initial-scale=1"><title>${title}</title><style>body{font:16px/1.6 system-ui,sans-serif;color:#25282b;max-width:36em;margin:0 auto;padding:24px}h1{font-size:24px;line-height:1.25;color:#6b2438}</style><h1>${title}</h1>${body.map((text) => `<p>${text}</p>`).join('')}</html>`;
}
