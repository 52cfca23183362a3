/*
 * Holds the shop's questions and answers and shapes them for the app. The texts are written as
 * compact tuples, which are turned into articles with ids, search words and HTML while the module
 * loads. Lists for the app are then cut down to id, title and detail, and a ready route opens the
 * first of them. Delivery charges, the referral amount and the price of re-plating come from the
 * constants that are imported here, while other figures, such as those of the coupons, are typed
 * into the texts.
 */
import { REFERRAL_AMOUNT } from '../shoppers/accounts';
import { REPLATING } from '../shoppers/claimReasons';
import { SHIPPING } from '../shoppers/offers';
import { rupees } from '../wording';
import { toRoute } from './sections';

/** `detail` is HTML. By `words` the chat finds the article for a question. */
export type Article = { id: string; title: string; detail: string; words: string[] };
/**
 * The id is what a list of articles is asked for by, and it also begins the id of each article in
 * it, so it has to be unique among the categories.
 */
export type Category = { id: string; name: string; articles: Article[] };

/**
 * The short form in which an article is written: its title, its search words in one string, then
 * as many blocks as it needs. A block that is a string becomes a paragraph, and one that is an
 * array becomes a bulleted list.
 */
type Written = [title: string, words: string, ...blocks: (string | string[])[]];

/**
 * Texts are put in as they are, which lets an answer use bold tags. For the same reason a literal
 * less-than sign or ampersand in a text has to be written as an entity.
 */
const html = (block: string | string[]) =>
  typeof block === 'string' ? `<p>${block}</p>` : `<ul>${block.map((item) => `<li>${item}</li>`).join('')}</ul>`;

/**
 * Ids come from the position, counted from 1: the second article of "orders" is "orders-2".
 * Putting a new article in the middle changes the ids of those after it, while adding it at the
 * end leaves the others as they were. The search words are split at single spaces, so a double
 * space would add an empty word.
 */
const category = (id: string, name: string, written: Written[]): Category => ({
  id,
  name,
  articles: written.map(([title, words, ...blocks], at) => ({
    id: `${id}-${at + 1}`,
    title,
    words: words.split(' '),
    detail: blocks.map(html).join(''),
  })),
});

/**
 * The order matters: the very first article is the one that the route at the end shows above the
 * categories as the most frequent question. Some search words are cut short on purpose of matching
 * several forms, such as "arriv" for "arrives" and "arrival", so they shouldn't be corrected to
 * full words.
 */
export const FAQ: Category[] = [
  category('orders', 'Orders and delivery', [
    [
      'Where is my order?',
      'where track status parcel order',
      'Open <b>Orders</b> under My RUVO in the side menu, and pick the order. It shows how far each piece has come, and the day on which to expect it.',
    ],
    [
      'How long does delivery take?',
      'long deliver arriv days fast',
      'Type your pincode on any piece’s page to see its day. As a rule:',
      [
        'pieces from the shelf reach most cities within a few days',
        'personalised pieces take about a week more',
        'gold made to your choice takes about four weeks',
      ],
    ],
    [
      'What does delivery cost?',
      'shipping charge fee cost abroad international deliver',
      `Nothing within India from ${rupees(SHIPPING.min_amount)}; below that ${rupees(SHIPPING.shipping_charges)}.`,
      `A parcel sent abroad costs ${rupees(SHIPPING.international_shipping_charges)}. A few pieces can’t leave India: the checkout names them.`,
    ],
    [
      'Can I cancel an order?',
      'cancel cancell mistake',
      'Yes, until it is shipped: open the order and choose <b>Cancel Order</b>. An engraved piece can be cancelled only in its first hour.',
      'Coins, wallet money and gift cards that you used come back at once.',
    ],
  ]),
  category('returns', 'Returns and refunds', [
    [
      'How do I return a piece?',
      'return exchange replace wrong damaged',
      'Within 30 days of delivery (15 for gold), open the order and choose <b>Return/Replace</b>. You can have your money back, another piece, or a new one of the same design.',
      [
        'Tell us the reason, with a photo where we ask for one.',
        'Pack the piece unworn, in its box, with any free gift.',
        'Our courier collects it within 4 days.',
      ],
      'Engraved pieces and gold made to your choice stay yours.',
    ],
    [
      'When do I get my refund?',
      'refund money back bank',
      'Once the piece is back and we have checked it. The order’s page then shows the refund, and the bank’s reference as soon as the money is on its way.',
      'What you paid with coins, from the wallet or with a gift card goes back there.',
    ],
    [
      'What does the warranty cover?',
      'warranty broke repair loose clasp',
      'The plating and the making of a piece, for six months. Loss, knocks and ordinary wear are not covered.',
      'After the first month the order shows <b>Claim Warranty</b>. We repair or replace the piece free of charge.',
    ],
  ]),
  category('payments', 'Payments and offers', [
    [
      'How can I pay?',
      'pay cod cash upi card emi',
      'By UPI, card, net banking, a wallet or pay later. Cash on delivery is there too, except for:',
      ['orders above ₹15,000', 'personalised and made-to-order pieces', 'addresses outside India', 'coupons that are only for orders paid online'],
    ],
    [
      'I paid, but see no order',
      'paid debited deducted pending failed',
      'A bank can take up to half an hour to confirm a payment. Please don’t pay again: the order is placed as soon as the money arrives, and then stands among your orders.',
    ],
    [
      'Which coupons are there?',
      'coupon discount offer code promo',
      'The cart lists all that you can use. An order takes one.',
      [
        '<b>FIRST15</b>: 15% off your first order',
        '<b>RUVO10</b>: 10% off from ₹999, up to ₹500',
        '<b>FLAT200</b>: ₹200 off from ₹1,499',
        '<b>GOLD1000</b>: ₹1,000 off gold',
      ],
    ],
  ]),
  category('wallet', 'Coins and referrals', [
    [
      'What are RUVO Coins?',
      'coin wallet cashback expire',
      'A coin is worth ₹1. When an order is delivered, 5% of its price comes back as coins, which last 180 days.',
      'In the cart they pay up to 20% of silver, 10% of personalised pieces and 5% of gold.',
    ],
    [
      'How do I invite a friend?',
      'refer invit friend',
      'Share your code: the referral banner in your profile leads to it. Your friend types it while signing up.',
      [
        `Your friend gets ${REFERRAL_AMOUNT} coins at once, and a gift with the first order.`,
        `You get ${rupees(REFERRAL_AMOUNT)} in your wallet when that order is placed.`,
        'Once its 30 days for a return are over, your own next order comes with a gift too.',
      ],
    ],
  ]),
  category('care', 'Sizes and care', [
    [
      'What is my ring size?',
      'size ring fit measure',
      'On a silver ring’s page open <b>Size Guide</b>, then the checker. Lay a ring that fits on the screen and move the slider until the circle fills it.',
    ],
    [
      'My silver has darkened',
      'dark black tarnish clean care plating polish',
      'Air and perfume do that to real silver. Wash the piece in lukewarm water with a drop of mild soap, dry it well, and keep it in its pouch.',
      `After six months the order offers re-plating, at ${rupees(REPLATING.price)} for each request.`,
    ],
    [
      'Can I try a piece on?',
      'store shop visit try near',
      'Yes, in any of our stores. The <b>Stores</b> tab finds the nearest, with its hours, the way there and the designs on show.',
    ],
  ]),
];

/**
 * Makes a new object without the search words, which serve to find an article and aren't part of
 * what is shown. A field added to the articles stays out of the app's lists until it is named here
 * too.
 */
const brief = ({ id, title, detail }: Article) => ({ id, title, detail });

/**
 * Takes any value, so an id from a request can be passed in unchecked. The comparison is strict: a
 * missing id, a number or an unknown name finds no category and gives undefined, not an empty
 * list.
 */
export const articlesOf = (categoryId: unknown) => FAQ.find(({ id }) => id === categoryId)?.articles.map(brief);

/** Opens the FAQ's first list: the most frequent question, then the categories. */
export const TO_FAQ = toRoute('FaqCategory', [brief(FAQ[0].articles[0]), ...FAQ.map(({ id, name }) => ({ id, name }))]);
