import type { IncomingHttpHeaders } from 'node:http';

import type { Expected } from './contract';

/** A request as the handlers get it. */
export type Call = {
  path: string;
  query: Record<string, string>;
  // The app's bodies are checked where they are read: a handler takes what it needs and refuses the rest.
  // eslint-disable-next-line @typescript-eslint/no-explicit-any
  body: any;
  /** The login or guest token, "" without one. */
  token: string;
  /** The header of that name, which the support desk checks. */
  authorization: string;
  /** The anonymous visitor id. */
  visitor: string;
  /** The address under which the client reached this server. Pictures get the same. */
  origin: string;
  /** What a route ending in "*" matched in place of the star. */
  rest: string;
  /** Sent from the computer that the shop runs on, and not by another web site. */
  isLocal: boolean;
};

/** An answer. `holds` never has a value: it only tells the type checker what the answer contains. */
export type Reply<Data> = Answer & { readonly holds?: Data };

export type Handler<Data = unknown> = (call: Call) => Reply<Data> | Promise<Reply<Data>>;

/** Routes that no function of `src/api` requests: files, the shop's own routes, and services other than the backend. */
type OtherRoute = `GET ${string}${'*' | '.json' | '.mp4'}` | `${'GET' | 'POST'} ${'demo/' | 'recommendations' | 'desk' | 'support/'}${string}`;

/** Handlers by verb and path: "GET v2/appKeys". A path may end in "*". A new request of the app needs its line in `contract.ts`. */
export type Routes = { [Route in keyof Expected]?: Handler<Expected[Route]> } & { [Route in OtherRoute]?: Handler };

export type AnyRoutes = Record<string, Handler | undefined>;

export class Answer {
  constructor(
    readonly status: number,
    readonly type: string,
    readonly body: string | Buffer,
    readonly cache = 'no-store',
  ) {}
}

const json = (status: number, body: unknown) => new Answer(status, 'application/json', JSON.stringify(body));

/** The backend's envelope around a payload. */
export const ok = <Data = null>(data?: Data, message = '', beside?: object): Reply<Data> =>
  json(200, { success: true, status: 200, message, data: data ?? null, ...beside });
/** A refusal with HTTP status 200, as the backend sends it. */
export const refuse = (message: string, data: unknown = null): Reply<never> => json(200, { success: false, status: 200, message, data });
/** A body without an envelope, as the secondary server answers. */
export const plain = <Body>(body: Body): Reply<Body> => json(200, body);
/** The token is no longer valid: the app signs the shopper out. Never sent to a request without a token. */
export const forbidden = (): Reply<never> => json(403, { success: false, status: 403, message: 'Please sign in again', data: null });
/** The sender has no access to this route. */
export const deny = (message: string): Reply<never> => json(403, { success: false, status: 403, message, data: null });
export const file = (type: string, body: string | Buffer, cache = 'public, max-age=86400') => new Answer(200, type, body, cache);

/** The request is invalid. This isn't a fault of the shop. */
export class BadRequest extends Error {
  constructor(
    message: string,
    readonly status = 400,
  ) {
    super(message);
  }
}

/** Runs `read`. If that throws, the request is invalid. */
export function readOrRefuse<T>(read: () => T): T {
  try {
    return read();
  } catch {
    throw new BadRequest('This request can’t be read');
  }
}

/** The answer to a request whose handler has thrown. */
export function errorAnswer(error: unknown, request: string): Answer {
  if (error instanceof BadRequest) return json(error.status, { success: false, status: error.status, message: error.message, data: null });
  console.error(`${request}:`, error);
  return json(500, { success: false, status: 500, message: 'Something went wrong', data: null });
}

/** A request as it arrives, over the network or within a test. */
export type RawRequest = {
  verb: string;
  /** Path and query, without the shop's own address. */
  address: string;
  origin: string;
  headers: IncomingHttpHeaders;
  body: () => Promise<Buffer>;
  isLocal: boolean;
};

async function readBody({ body, headers }: RawRequest): Promise<unknown> {
  const bytes = await body();
  if (!bytes.length) return {};
  if (headers['content-type']?.startsWith('multipart/')) return bytes;
  const record = readOrRefuse((): unknown => JSON.parse(bytes.toString('utf8')));
  return typeof record === 'object' && record !== null ? record : {};
}

function findHandler(routes: AnyRoutes, verb: string, path: string): [Handler | undefined, string] {
  const exact = routes[`${verb} ${path}`];
  if (exact) return [exact, ''];
  const key = Object.keys(routes).find((route) => route.endsWith('*') && `${verb} ${path}`.startsWith(route.slice(0, -1)));
  return key ? [routes[key], `${verb} ${path}`.slice(key.length - 1)] : [undefined, ''];
}

export async function answerTo(routes: AnyRoutes, request: RawRequest): Promise<Answer> {
  const { verb, origin, headers } = request;
  const url = readOrRefuse(() => new URL(request.address, origin));
  const path = readOrRefuse(() => decodeURIComponent(url.pathname.slice(1)));
  const [handler, rest] = findHandler(routes, verb, path);
  if (!handler) return json(404, { success: false, status: 404, message: 'Not found', data: null });
  const header = (name: string) => String(headers[name] ?? '');
  const token = header('xaccesstoken');
  return handler({
    path,
    query: Object.fromEntries(url.searchParams),
    body: verb === 'GET' ? {} : await readBody(request),
    token: token === 'null' ? '' : token,
    authorization: header('authorization'),
    visitor: header('gauserid'),
    origin,
    rest,
    isLocal: request.isLocal,
  });
}
