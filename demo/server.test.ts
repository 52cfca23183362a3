/*
 * Sends odd requests to a real server over HTTP and checks that each gets its status and a
 * matching `success` flag, without anything being logged as an error.
 */
import type { AddressInfo } from 'node:net';

import { ok } from './http';
import { shopServer } from './server';

const server = shopServer({ 'GET shelf/*': ({ rest }) => ok(rest), 'POST echo': ({ body }) => ok(body) });

// Port 0 lets the system pick a free one, which the test reads from `server.address()`.
beforeAll(() => new Promise<void>((done) => server.listen(0, '127.0.0.1', done)));
afterAll(() => new Promise((done) => server.close(done)));

// A row without a body is sent as GET. The 21 MiB text exceeds the server's limit of 20.
test.each([
  ['half a JSON', 'echo', '{"phone": "98', 400],
  ['an address with half a character', 'shelf/%E0%A4', undefined, 400],
  ['more than the shop takes', 'echo', `"${'x'.repeat(21 * 1024 * 1024)}"`, 413],
  ['a page that isn’t there', 'nowhere', undefined, 404],
  ['a body that is no record', 'echo', '7', 200],
])('%s is answered, and is not reported as a fault of the shop', async (_, path, body, status) => {
  const report = jest.spyOn(console, 'error');
  const { port } = server.address() as AddressInfo;
  const answer = await fetch(`http://127.0.0.1:${port}/${path}`, { method: body === undefined ? 'GET' : 'POST', body });
  expect([answer.status, ((await answer.json()) as { success: boolean }).success]).toEqual([status, status === 200]);
  expect(report).not.toHaveBeenCalled();
});
