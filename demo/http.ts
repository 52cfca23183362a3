import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';

/** One request as the shop's answers see it. */
export type Call = {
  query: Record<string, string>;
  // The app's bodies are checked where they are read: a handler takes what it needs and refuses the rest.
  // eslint-disable-next-line @typescript-eslint/no-explicit-any
  body: any;
  /** The login or guest token, "" without one. */
  token: string;
  /** The anonymous visitor id. */
  visitor: string;
  /** Where this server was reached, for the addresses of pictures. */
  origin: string;
  /** What a route ending in "*" matched in place of the star. */
  rest: string;
};

export type Handler = (call: Call) => unknown;

/** Handlers by verb and path: "GET v2/appKeys". A path may end in "*". */
export type Routes = Record<string, Handler>;

class Answer {
  constructor(
    readonly status: number,
    readonly type: string,
    readonly body: string | Buffer,
    readonly cache = 'no-store',
  ) {}
}

const json = (status: number, body: unknown) => new Answer(status, 'application/json', JSON.stringify(body));

/** The backend's envelope around a payload. */
export const ok = (data: unknown = null, message = '') => json(200, { success: true, status: 200, message, data });
/** An ordinary answer that says no. */
export const refuse = (message: string, data: unknown = null) => json(200, { success: false, status: 200, message, data });
/** A body without an envelope, as the secondary server answers. */
export const plain = (body: unknown) => json(200, body);
/** The token is no longer valid: the app signs the shopper out. Never sent to a request without a token. */
export const forbidden = () => json(403, { success: false, status: 403, message: 'Please sign in again', data: null });
export const file = (type: string, body: string | Buffer) => new Answer(200, type, body, 'public, max-age=86400');

const ALLOWED_HEADERS =
  'accept, content-type, versionnumber, version, xaccesstoken, platform, appsflyerid, gauserid, authorization, x-validate-token';
const BODY_LIMIT = 20 * 1024 * 1024;

async function readBody(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    if (size > BODY_LIMIT) throw new Error('The body is too large');
    chunks.push(chunk);
  }
  const bytes = Buffer.concat(chunks);
  if (!bytes.length) return {};
  if (request.headers['content-type']?.startsWith('multipart/')) return bytes;
  return JSON.parse(bytes.toString('utf8'));
}

const header = (request: IncomingMessage, name: string) => String(request.headers[name] ?? '');

function findHandler(routes: Routes, verb: string, path: string): [Handler | undefined, string] {
  const exact = routes[`${verb} ${path}`];
  if (exact) return [exact, ''];
  const key = Object.keys(routes).find((route) => route.endsWith('*') && `${verb} ${path}`.startsWith(route.slice(0, -1)));
  return key ? [routes[key], `${verb} ${path}`.slice(key.length - 1)] : [undefined, ''];
}

async function answerTo(routes: Routes, request: IncomingMessage): Promise<Answer> {
  const origin = `http://${request.headers.host}`;
  const url = new URL(request.url ?? '/', origin);
  const [handler, rest] = findHandler(routes, request.method ?? 'GET', decodeURIComponent(url.pathname.slice(1)));
  if (!handler) return json(404, { success: false, status: 404, message: 'Not found', data: null });
  const token = header(request, 'xaccesstoken');
  const answer = await handler({
    query: Object.fromEntries(url.searchParams),
    body: request.method === 'GET' ? {} : await readBody(request),
    token: token === 'null' ? '' : token,
    visitor: header(request, 'gauserid'),
    origin,
    rest,
  });
  return answer instanceof Answer ? answer : ok(answer);
}

function send(response: ServerResponse, answer: Answer) {
  response.writeHead(answer.status, { 'Content-Type': answer.type, 'Cache-Control': answer.cache });
  response.end(answer.body);
}

/** Serves the routes to any origin; a handler that returns a plain value answers with it in the envelope. */
export function shopServer(routes: Routes): Server {
  return createServer(async (request, response) => {
    response.setHeader('Access-Control-Allow-Origin', '*');
    if (request.method === 'OPTIONS') {
      response.writeHead(204, {
        'Access-Control-Allow-Methods': 'GET, POST, DELETE',
        'Access-Control-Allow-Headers': ALLOWED_HEADERS,
        'Access-Control-Max-Age': '86400',
      });
      response.end();
      return;
    }
    try {
      send(response, await answerTo(routes, request));
    } catch (error) {
      console.error(`${request.method} ${request.url?.split('?')[0]}:`, error);
      send(response, json(500, { success: false, status: 500, message: 'Something went wrong', data: null }));
    }
  });
}
