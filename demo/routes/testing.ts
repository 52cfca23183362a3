import { ok, refuse, type Routes } from '../http';
import { accountOfContact, openSession, profileOf } from '../shoppers/accounts';
import { emailIn, phoneIn } from '../shoppers/contacts';
import { createKnownShopper } from '../shoppers/known';
import { giveLongHistory } from '../shoppers/knownOrders';
import { latestPassword } from '../shoppers/passwords';

/** Routes for tests only. They exist only when the server was started for tests. */
export const testRoutes: Routes = {
  /** The latest one-time password of the test's own phone number or e-mail address. */
  'GET demo/otp': ({ query }) => {
    const code = latestPassword(phoneIn(query.phone) || emailIn(query.email));
    return code ? ok({ otp: code }) : refuse('No one-time password was sent there');
  },
  /** Creates a shopper for one test, with addresses, orders, money, coins and rewards. */
  'POST demo/shopper': ({ body, visitor }) => {
    const phone = phoneIn(body.phone);
    if (!phone || accountOfContact(phone)) return refuse('A new phone number of ten digits, please');
    const account = createKnownShopper(phone, `${phone}@example.com`);
    giveLongHistory(account, Math.min(Number(body.moreOrders) || 0, 500));
    return ok({ token: openSession(account, visitor), userProfile: profileOf(account) });
  },
};
