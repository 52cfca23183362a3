/*
 * Checks the limits of `Passwords` by passing the time as a plain number, so nothing has to wait.
 * Each test has its own instance, so neither guesses nor sends carry over.
 */
import { Passwords } from './passwords';

const MINUTE = 60_000;
/**
 * Not six digits, so it can't match a random password by chance.
 */
const WRONG = 'nothing';

test('a password has six digits, works once and only for whom it was sent', () => {
  const passwords = new Passwords();
  const code = passwords.send('98', 0)!;
  expect(code).toMatch(/^\d{6}$/);
  expect(passwords.check('99', code, 1)).toBe(false);
  expect(passwords.check('98', code, 1)).toBe(true);
  expect(passwords.check('98', code, 2)).toBe(false);
});

// Both edges are tested: the fifth wrong guess locks the password, and exactly five minutes is
// still in time.
test.each([
  ['after four wrong guesses', true, 4, MINUTE],
  ['after five wrong guesses', false, 5, MINUTE],
  ['within five minutes', true, 0, 5 * MINUTE],
  ['after five minutes', false, 0, 5 * MINUTE + 1],
])('%s the right password counts: %s', (_, accepted, guesses, at) => {
  const passwords = new Passwords();
  const code = passwords.send('98', 0)!;
  for (let guess = 0; guess < guesses; guess += 1) passwords.check('98', WRONG, 1);
  expect(passwords.check('98', code, at)).toBe(accepted);
});

test('a new password replaces the old one, and five in ten minutes are the limit', () => {
  const passwords = new Passwords();
  const sent = [0, 1, 2, 3, 4].map((at) => passwords.send('98', at));
  expect(sent).not.toContain(null);
  expect(passwords.send('98', 5)).toBeNull();
  // Two random passwords may be equal, and then the old one would rightly pass.
  if (sent[3] !== sent[4]) expect(passwords.check('98', sent[3], 6)).toBe(false);
  expect(passwords.check('98', sent[4], 7)).toBe(true);
  // The right password also cleared the earlier sends.
  expect(passwords.send('98', 8)).not.toBeNull();
});
