/*
 * Runs each check over texts it must accept and texts it must refuse.
 */
import { isEmail, isIndianMobile, isPhoneNumber, isPincode } from './checks';

test.each([
  [
    'an e-mail address',
    isEmail,
    ['asha@example.com', 'Asha.R+shop@mail.example.in'],
    ['', 'asha@example', 'asha..r@example.com', 'a sha@example.com'],
  ],
  ['a phone number', isPhoneNumber, ['9876543210', '1234567890'], ['987654321', '98765432101', '+919876543210', '98765 4321']],
  ['an Indian mobile', isIndianMobile, ['6000000000', '9876543210'], ['5876543210', '987654321']],
  ['a pincode', isPincode, ['560001'], ['56000', '5600011', '56000a', '560001\n']],
])('%s', (_kind, check, good, bad) => {
  // Equality needs every good text to pass and every bad one to fail; a mismatch shows the very
  // texts concerned.
  expect([...good, ...bad].filter((text) => check(text))).toEqual(good);
});
