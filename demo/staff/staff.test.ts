/*
 * Checks who may use the staff page and how it shows a value. The table of cases calls isLocal
 * directly with invented sockets and headers, while the other tests send requests to a server in
 * this process. They therefore share REMOTE_CONFIG with it, and a value that one test sets is
 * still there in the next.
 */
import type { AddressInfo } from 'node:net';

import { REMOTE_CONFIG } from '../content/statics';
import { isLocal } from '../local';
import { shopServer } from '../server';
import { staffRoutes } from '.';

const server = shopServer(staffRoutes);
/**
 * Reads the port at each call, since there is none until beforeAll has made the server listen.
 */
const ask = (path: string, init?: RequestInit) => fetch(`http://127.0.0.1:${(server.address() as AddressInfo).port}/demo/${path}`, init);
const setValue = (key: string, value: string, headers = {}) =>
  ask('staff/remoteConfig/set', { method: 'POST', headers, body: JSON.stringify({ key, value }) });

// Port 0 lets the system pick a free one.
beforeAll(() => new Promise<void>((done) => server.listen(0, '127.0.0.1', done)));
afterAll(() => new Promise((done) => server.close(done)));

test.each([
  ['a typed address', '::1', { 'sec-fetch-site': 'none' }, true],
  ['the page itself', '::ffff:127.0.0.1', { origin: 'http://localhost:4100', 'sec-fetch-site': 'same-origin' }, true],
  ['another computer that claims to be this one', '::ffff:192.168.1.7', {}, false],
  ['another site’s name that leads here', '127.0.0.1', { host: 'localhost.other.test:4100', origin: 'http://localhost.other.test:4100' }, false],
  ['a page on another port', '127.0.0.1', { origin: 'http://localhost:3000' }, false],
  ['a page that hides its origin', '127.0.0.1', { origin: 'null' }, false],
  ['a frame in another site', '127.0.0.1', { 'sec-fetch-site': 'cross-site' }, false],
])('who counts as staff: %s', (_, remoteAddress, headers, isStaff) => {
  // The headers of the case come last, so that they can replace the usual host.
  expect(isLocal({ socket: { remoteAddress }, headers: { host: 'localhost:4100', ...headers } })).toBe(isStaff);
});

test('another site can neither read the page nor act', async () => {
  const headers = { origin: 'https://other.test' };
  expect([(await ask('staff', { headers })).status, (await setValue('show_fomo', 'yes', headers)).status]).toEqual([403, 403]);
  // The status alone wouldn't prove that nothing was stored before the refusal.
  expect(REMOTE_CONFIG).not.toHaveProperty('show_fomo');
});

test('a value is shown as text, never as markup', async () => {
  await setValue('changeable_texts', '<img src=x>');
  expect(await (await ask('staff')).text()).toContain('<td>&#60;img src=x&#62;</td>');
});
