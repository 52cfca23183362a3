/*
 * Runs a shop on a free local port and gives tests clients that talk to it over HTTP. Each client
 * keeps its own token, which signIn stores and later requests carry, so several shoppers can use
 * one shop side by side. A test should call close at its end, or the server goes on listening.
 */
import type { AddressInfo } from 'node:net';

import type { Routes } from './http';
import { shopServer } from './server';

type Answer = { http: number; success: boolean; message: string; data: any }; // eslint-disable-line @typescript-eslint/no-explicit-any

/** Starts a shop for tests. `device` creates a client that sends requests as the app does. */
export async function openShop(routes: Routes) {
  const server = shopServer(routes);
  // The port is known only once the server listens, so the base address has to wait for this.
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
  const base = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;

  const device = (visitor: string) => {
    // The methods refer to client and not to this, so they also work when taken out of the object.
    const client = {
      token: '',
      async request(verb: string, path: string, body?: unknown): Promise<Answer> {
        // Before the sign-in the token header holds the word "null".
        const headers = { 'content-type': 'application/json', xaccesstoken: client.token || 'null', gauserid: visitor };
        // fetch rejects a GET that has a body, so an undefined one is left out.
        const response = await fetch(base + path, { method: verb, headers, body: body === undefined ? undefined : JSON.stringify(body) });
        return { http: response.status, ...((await response.json()) as Omit<Answer, 'http'>) };
      },
      get: (path: string) => client.request('GET', path),
      post: (path: string, body: unknown) => client.request('POST', path, body),
      /** Signs in with the one-time password that the shop prints. */
      async signIn(phone: string) {
        // The order matters: the first request makes the shop create the password, the second
        // reads it, and the third trades it for a token.
        await client.get(`apps/users/appLogin?phone=${phone}&type=phone`);
        const { otp } = (await client.get(`demo/otp?phone=${phone}`)).data;
        const answer = await client.get(`apps/users/verifyLoginOtp?phone=${phone}&type=phone&otp=${otp}&opt_notify=true`);
        client.token = answer.data.token;
        return answer.data;
      },
    };
    return client;
  };

  return { device, close: () => new Promise((done) => server.close(done)) };
}
