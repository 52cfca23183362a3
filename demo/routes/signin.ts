/*
 * Signs shoppers in with one-time passwords, creates guest accounts, checks referral codes and
 * ties visitors to accounts. A sign-in takes two requests: the first sends a password to the
 * contact, the second checks it, finds or creates the account and opens a session. Both read the
 * contact with `contactOf`, so that the password is looked up under the contact it was sent to.
 */
import { ok, refuse, type Call, type Routes } from '../http';
import {
  accountOfContact,
  createAccount,
  forAccount,
  inviterOf,
  linkContact,
  openSession,
  profileOf,
  sessionOf,
  welcomeInvited,
} from '../shoppers/accounts';
import { emailIn, phoneIn } from '../shoppers/contacts';
import { joinVisitor, listsOfVisitor } from '../shoppers/lists';
import { checkPassword, sendPassword } from '../shoppers/passwords';

/**
 * A valid phone number wins over an e-mail address when the request has both.
 */
const contactOf = ({ query }: Call) => phoneIn(query.phone) || emailIn(query.email);
const WHO = 'Please enter a valid 10 digit phone number or email';

function sendSignInPassword(call: Call) {
  const contact = contactOf(call);
  if (!contact) return refuse(WHO);
  if (!sendPassword(contact)) return refuse('Too many one-time passwords. Please try again after some time.');
  return ok({ newUser: !accountOfContact(contact) }, `OTP sent to ${contact}`);
}

function signIn(call: Call) {
  const { query, visitor } = call;
  const contact = contactOf(call);
  if (!contact) return refuse(WHO);
  // Must come before `createAccount`, or a wrong password would leave an empty account behind.
  if (!checkPassword(contact, query.otp)) return refuse('Incorrect or expired OTP. Please try again.');
  const known = accountOfContact(contact);
  const account = known ?? createAccount();
  if (!known) {
    // `contact` no longer tells which kind it is, so it is parsed again. This needs `phoneIn` to
    // accept the numbers it returns itself.
    linkContact(phoneIn(contact) ? 'phone' : 'email', contact, account);
    // A referral counts only when this sign-in creates the account.
    if (query.used_referral) welcomeInvited(account, query.used_referral);
  }
  return ok({ token: openSession(account, visitor), userProfile: profileOf(account), isNew: !known }, 'Logged in successfully');
}

/** Creates a new account for a guest, even if another account has verified the same e-mail address. She keeps her cart. */
function signUpGuest({ query, visitor, token }: Call) {
  const email = emailIn(query.email);
  if (!email || query.loginType !== 'guest') return refuse('Please enter a valid email');
  const account = createAccount({ email, phone: phoneIn(query.phone) });
  const earlier = sessionOf(token)?.account;
  account.isGuest = true;
  // A guest who signs up again passes her lists on to the new account. The lists of a full account
  // aren't passed on; then those of the visitor are used, if there is one.
  if (earlier?.isGuest) account.lists = earlier.lists;
  else if (visitor) account.lists = listsOfVisitor(visitor);
  return ok({ token: openSession(account, visitor), userProfile: profileOf(account) });
}

const INVALID = 'Invalid referral code';
const checkReferral =
  (message: string) =>
  ({ query }: Call) =>
    inviterOf(query.code) === undefined
      ? refuse(INVALID, { title: 'Wrong Referral', message })
      : ok({ title: 'Referral applied', message: 'Referral code applied' });

export const signInRoutes: Routes = {
  'GET v2/onlyPhoneLogin': () => ok(false),
  'GET apps/users/appLogin': sendSignInPassword,
  'GET apps/users/verifyLoginOtp': signIn,
  'GET apps/users/fbLogin': signUpGuest,
  'GET apps/users/checkReferral': checkReferral(INVALID),
  'GET apps/referral/validatedReferral': checkReferral(`${INVALID}. Do you want to continue?`),
  'POST apps/users/pairRandomUsers': forAccount((account, { token, visitor, body }) => {
    // The session may have been opened under another visitor id than this request carries. The set
    // joins equal ids once, and missing ones are skipped.
    const before = sessionOf(token)?.visitor;
    new Set([before, visitor, body.random_user_id]).forEach((id) => typeof id === 'string' && joinVisitor(id, account.lists));
    return ok();
  }),
};
