/*
 * Checks the sign-in's rules for text without rendering anything: reading a contact, finding a
 * one-time password in a message, taking the code from a referral link, and editing the six boxes.
 * The functions for the boxes are pure and return the code with the next place, so a test can feed
 * one result into the next call.
 */
import { localNumber, passwordIn, readContact, tidy } from './contact';
import { keepInvitation, referralText } from './invitation';
import { erased, tapped, typed } from './otpBoxes';

const NEITHER = 'Please enter a valid email or phone number';
/**
 * For text that looks like a phone number but hasn't ten digits: "+14155550123" loses its "+" and
 * keeps eleven. Nine digits don't even match the pattern and get `NEITHER`.
 */
const NOT_TEN = 'Please enter a valid 10 digit phone number or email';

test.each([
  ['9876543210', false, { type: 'phone', value: '9876543210' }],
  ['  Asha.Rao@Example.CO.in ', false, { type: 'email', value: 'asha.rao@example.co.in' }],
  ['"a b"@example.com', false, { type: 'email', value: '"a b"@example.com' }],
  ['98765-43210 x', true, { type: 'phone', value: '9876543210' }],
  ['asha@example.com', true, { error: NEITHER }],
  ['', false, { error: NEITHER }],
  ['987654321', false, { error: NEITHER }],
  ['a..b@example.com', false, { error: NEITHER }],
  ['asha@example', false, { error: NEITHER }],
  [localNumber('+919876543210'), false, { type: 'phone', value: '9876543210' }],
  [localNumber('+14155550123'), false, { error: NOT_TEN }],
])('%p, phone numbers only: %p', (text, phoneOnly, expected) => {
  // `tidy` must come first, as `readContact` counts the characters as they stand.
  expect(readContact(tidy(text, phoneOnly), phoneOnly)).toEqual(expected);
});

// Word boundaries on both sides rule out six digits within a longer number or straight after
// letters.
test.each([
  ['Your RUVO password is 482913. It is good for 5 minutes', '482913'],
  ['Order 1234567 is on its way, code AB123456', undefined],
  ['Call 9876543210, or use 001122', '001122'],
])('the one-time password in %p', (message, expected) => expect(passwordIn(message)).toBe(expected));

test.each([
  ['https://shop.ruvo.example/refer/RV12AB', 'RV12AB'],
  ['https://shop.ruvo.example/refer/RV12AB/?utm=x', 'RV12AB'],
])('the invitation in %p', (link, expected) => {
  keepInvitation(link);
  expect(referralText.get()).toBe(expected);
});

describe('the boxes of a one-time password', () => {
  // The columns after the name are the code, the box, its whole new text, the next place if it
  // isn't the box, and the expected code and place.
  test.each([
    ['a digit in the next box', '12', 2, '3', undefined, '123', 3],
    ['another digit in a filled box', '123456', 1, '27', undefined, '173456', 2],
    ['the same with the caret before it', '123456', 1, '72', undefined, '173456', 2],
    ['a digit typed before the focus has moved on', '1', 0, '12', 1, '12', 2],
    ['the same digit twice, typed just as fast', '1', 0, '11', 1, '11', 2],
    ['a whole password in place of a part', '12', 2, '654321', undefined, '654321', 6],
    ['a whole password into a box that is filled', '123', 0, '1654321', undefined, '654321', 6],
    ['a password copied with its spaces', '', 0, ' 654 321 ', undefined, '654321', 6],
  ])('%s', (_, otp, box, text, next = box, expected, after) => {
    // `toEqual` ignores the `over` that is undefined here.
    expect(typed(otp, box, text, { next })).toEqual({ otp: expected, next: after });
  });

  test.each([0, 2, 5])('after a wrong password the right one can be typed from box %i on', (box) => {
    let now = { otp: '123456', ...tapped('123456', box) };
    // From box 2, "9876" first gives "129876" with `over` "9876". The "5" then comes after the
    // last place, so the code becomes `over` plus "5", and "4" completes "987654".
    for (const digit of '987654') now = typed(now.otp, Math.min(now.next, 5), (now.otp[now.next] ?? '') + digit, now)!;
    expect(now).toMatchObject({ otp: '987654', next: 6 });
  });

  // Seven digits never fit, whether they come at once or as one more after a complete code.
  test('what is too long changes nothing', () => {
    expect([typed('', 0, '1234567'), typed('123456', 5, '67', { next: 6 })]).toEqual([null, null]);
  });

  test('a backspace deletes the last digit and focuses its box', () => {
    expect([erased('123456'), erased('1'), erased('')]).toEqual([
      { otp: '12345', next: 5 },
      { otp: '', next: 0 },
      { otp: '', next: 0 },
    ]);
    // A tap beyond the first empty box leads back to it: box 4 of "12" gives place 2.
    expect([tapped('12', 4).next, tapped('12', 1).next]).toEqual([2, 1]);
  });
});
