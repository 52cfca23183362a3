/**
 * Supplies the payment screen's lists of banks, wallets and pay-later services, their logos, and
 * the switches for the gateways. The code of a bank or wallet ties these together: `entries` puts
 * it into a logo's address, and `logo` turns the same code back into a name to draw. `gateways` is
 * shared, changeable state, while `switchesOf` works only from the set it is given.
 */
const BANKS = {
  SBIN: 'State Bank of India',
  HDFC: 'HDFC Bank',
  ICIC: 'ICICI Bank',
  UTIB: 'Axis Bank',
  KKBK: 'Kotak Mahindra Bank',
  YESB: 'Yes Bank',
  PUNB_R: 'Punjab National Bank',
  IDFB: 'IDFC First Bank',
};
const WALLETS = {
  amazonpay: 'Amazon Pay',
  mobikwik: 'MobiKwik',
  freecharge: 'Freecharge',
  airtelmoney: 'Airtel Money',
  olamoney: 'Ola Money',
  jiomoney: 'JioMoney',
};
const PAY_LATER = { lazypay: 'LazyPay' };
/**
 * One table for banks and wallets alike, so a code may not occur in both with different offers. A
 * code without an offer gets an empty text.
 */
const OFFERS: Record<string, string> = { HDFC: 'No convenience fee', mobikwik: 'Up to ₹100 cashback' };

const entries = (names: Record<string, string>, origin: string) =>
  Object.entries(names).map(([code, title]) => ({ code, title, logo: `${origin}/logos/${code}.svg`, offer: OFFERS[code] ?? '' }));

/** A made-up logo: the name's initials on a disc, whose colour depends on the name. */
export function logo(code: string): string {
  // Simpl is added here because it has a logo but no row in the lists. An unknown code gives an
  // empty title, and so a disc with hue 0 and no letters.
  const title = { ...BANKS, ...WALLETS, ...PAY_LATER, simpl: 'Simpl' }[code] ?? '';
  // "State Bank of India" gives "SBoI", cut to "SB". A single word such as "MobiKwik" gives one
  // letter.
  const letters = title
    .split(' ')
    .map((word) => word[0])
    .join('')
    .slice(0, 2);
  // The character codes of "Simpl" add up to 517; times 7 that is 3619, and the remainder by 360
  // is hue 19.
  const hue = [...title].reduce((sum, char) => sum + char.charCodeAt(0) * 7, 0) % 360;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48" width="48" height="48"><circle cx="24" cy="24" r="24" fill="hsl(${hue} 55% 42%)"/><text x="24" y="31" text-anchor="middle" font-family="sans-serif" font-size="19" font-weight="700" fill="#fff">${letters}</text></svg>`;
}

/**
 * The suggested banks are the first four rows of BANKS, so reordering that table changes the
 * suggestion.
 */
export const bankConfig = (origin: string) => ({
  offers: {
    upiOffer: 'The quickest way to pay',
    cardOffer: 'All major cards',
    netBankingOffer: '',
    walletOffer: 'Cashback with MobiKwik',
    payLaterOffer: '',
  },
  upiSpecificOffer: { offer: 'No extra charge with any UPI app' },
  netbanking: entries(BANKS, origin),
  suggestedBanks: entries(BANKS, origin).slice(0, 4),
  wallet: entries(WALLETS, origin),
  paylater: entries(PAY_LATER, origin),
});

export const GATEWAY_SETS = ['razorpay', 'cashfree'];

/** Which of the two gateways handles cards, banks and wallets. The shop's own page can switch it. */
export const gateways = { set: 'razorpay' };

export function switchesOf(set: string) {
  // Whatever isn't "cashfree" counts as Razorpay, so exactly one of the two gateways is on even
  // for an unknown set.
  const razorpay = set !== 'cashfree';
  return {
    cod: true,
    cashfree: !razorpay,
    razorpay,
    razorpay_cards: razorpay,
    razorpay_netbanking: razorpay,
    razorpay_wallets: razorpay,
    razorpay_paylater: razorpay,
    razorpay_upi: razorpay,
    phonepay: true,
    simpl_paylater: true,
    qwickcilver: true,
    qwickcilver_new: true,
  };
}
