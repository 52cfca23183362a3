import type { IncomingMessage } from 'node:http';

const OWN_ADDRESS = /^(::1|(::ffff:)?127(\.\d+){3})$/;
const OWN_HOST = /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/;

/**
 * Whether a request comes from this computer, and not from another web site that is open in its browser. Such a site could
 * post to the shop, show its pages in a frame, or point its own domain to this computer.
 */
export function isLocal({ socket, headers }: { socket: { remoteAddress?: string }; headers: IncomingMessage['headers'] }): boolean {
  const { host = '', origin = `http://${host}`, 'sec-fetch-site': site = 'none' } = headers;
  const isOwnPage = origin === `http://${host}` && (site === 'none' || site === 'same-origin');
  return OWN_ADDRESS.test(socket.remoteAddress ?? '') && OWN_HOST.test(host) && isOwnPage;
}
