/*
 * Checks the typed payment details and answers with the message to show, or "" when it finds
 * nothing wrong. A UPI id or a card first passes local tests, and only then is Razorpay asked.
 * Other options pass unchecked.
 */
import { constants } from '@/config/constants';
import { razorpay } from '@/platform/vendors/razorpay';
import { RZP_METHODS, type CardInfo, type PaymentDetails } from './options';

async function checkWithRazorpay(isValid: () => Promise<boolean | undefined>, thing: string): Promise<string> {
  try {
    // Inside the `try`, so a failure to start ends in the message below, like a failed request.
    razorpay.initRazorpay(constants.RAZOR_PAY_KEY);
    // A check that answers undefined counts as invalid, just like false.
    return (await isValid()) ? '' : `Invalid ${thing}. Please check and try again.`;
  } catch {
    return `Unable to validate ${thing}. Please try again later.`;
  }
}

function missingInCard({ number, expiry_month, expiry_year, cvv, name }: CardInfo): string {
  if (number.length < 12) return 'Please enter a valid card number';
  if (expiry_month.length !== 2 || expiry_year.length !== 2) return 'Please enter card expiry date';
  if (cvv.length < 3) return 'Please enter a valid CVV';
  return name.trim() ? '' : 'Please enter name on card';
}

/** What is wrong with the typed UPI id or card, in words for the shopper; "" when nothing is. */
export async function invalidPaymentValues({ option, upiId, cardInfo }: PaymentDetails): Promise<string> {
  if (option?.includes(RZP_METHODS.upi)) {
    if (!upiId?.includes('@')) return 'Please enter a valid UPI ID';
    return checkWithRazorpay(async () => (await razorpay.isValidVpa(upiId)).success, 'UPI ID');
  }
  if (!option?.includes(RZP_METHODS.card)) return '';
  // The request runs only when `missingInCard` returns "": a CVV of "12" ends here with its own
  // message.
  return missingInCard(cardInfo) || checkWithRazorpay(async () => (await razorpay.isValidCardNumber(cardInfo.number)).data, 'card number');
}
