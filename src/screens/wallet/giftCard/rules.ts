import type { GiftCardDetails } from '@/navigation/routeParams';
import { isPhoneNumber } from '@/utils/checks';

export const MOST_MESSAGE = 150;

const NAMES: Record<keyof GiftCardDetails, string> = {
  amount: 'Amount',
  title: 'Title',
  message: 'Message',
  recipientsName: "Recipient's Name",
  recipientsPhoneNumber: "Recipient's Phone Number",
  recipientsEmail: "Recipient's Email Address",
};

function valueFault({ amount, recipientsEmail }: GiftCardDetails): string | undefined {
  if (!/\S@\S/.test(recipientsEmail)) return 'Invalid Email Address';
  // Written with "not" so that it also refuses what isn't a number, such as "1,000".
  if (!(Number(amount) >= 100)) return 'Please enter amount more than 100';
  return Number(amount) > 50000 ? 'Please enter amount less than 50000' : undefined;
}

/** Messages about the first blank field and the first wrong value; empty if the card can be bought. */
export function giftCardFaults(details: GiftCardDetails): string[] {
  const blank = (Object.keys(NAMES) as (keyof GiftCardDetails)[]).find((field) => !String(details[field]).trim());
  if (!blank && !isPhoneNumber(details.recipientsPhoneNumber)) return ['Invalid Phone Number'];
  return [blank && `${NAMES[blank]} should not be blank`, valueFault(details)].filter((fault) => typeof fault === 'string');
}

/** "Meera K Iyer" is Meera K, Iyer. The backend requires a first and a last name, so a single word is used for both. */
export function splitBeforeLastWord(name: string) {
  const words = name.split(' ');
  const [rest, last] = [words.slice(0, -1).join(' '), words.at(-1)];
  return { firstName: rest || last || '', lastName: last || rest };
}
