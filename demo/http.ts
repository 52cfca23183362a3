import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';

import { packed } from './compression';
import type { Expected } from './contract';
import { isLocal } from './local';

/** One request as the shop's answers see it. */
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
  /** Where this server was reached, for the addresses of pictures. */
  origin: string;
  /** What a route ending in "*" matched in place of the star. */
  rest: string;
  /** From the shop's own computer, and from no other site's page. */
  isLocal: boolean;
};

/** An answer, and for the type checker alone what it holds. */
export type Reply<Data> = Answer & { readonly holds?: Data };

export type Handler<Data = unknown> = (call: Call) => Reply<Data> | Promise<Reply<Data>>;

/** Files, the shop's own routes, and services other than the backend: no function of `src/api` asks for these. */
type OtherRoute = `GET ${string}${'*' | '.json' | '.mp4'}` | `${'GET' | 'POST'} ${'demo/' | 'recommendations' | 'desk' | 'support/'}${string}`;

/** Handlers by verb and path: "GET v2/appKeys". A path may end in "*". A new request of the app needs its line in `contract.ts`. */
export type Routes = { [Route in keyof Expected]?: Handler<Expected[Route]> } & { [Route in OtherRoute]?: Handler };

type AnyRoutes = Record<string, Handler | undefined>;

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
export const ok = <Data = null>(data?: Data, message = '', beside?: object): Reply<Data> =>
  json(200, { success: true, status: 200, message, data: data ?? null, ...beside });
/** An ordinary answer that says no. */
export const refuse = (message: string, data: unknown = null): Reply<never> => json(200, { success: false, status: 200, message, data });
/** A body without an envelope, as the secondary server answers. */
export const plain = <Body>(body: Body): Reply<Body> => json(200, body);
/** The token is no longer valid: the app signs the shopper out. Never sent to a request without a token. */
export const forbidden = (): Reply<never> => json(403, { success: false, status: 403, message: 'Please sign in again', data: null });
/** For whoever has no business here. */
export const turnAway = (message: string): Reply<never> => json(403, { success: false, status: 403, message, data: null });
export const file = (type: string, body: string | Buffer, cache = 'public, max-age=86400') => new Answer(200, type, body, cache);

const ALLOWED_HEADERS =
  'accept, content-type, versionnumber, version, xaccesstoken, platform, appsflyerid, gauserid, authorization, x-validate-token';
const BODY_LIMIT = 20 * 1024 * 1024;

/** The request itself makes no sense; the shop is well. */
class BadRequest extends Error {
  constructor(
    message: string,
    readonly status = 400,
  ) {
    super(message);
  }
}

/** What can't be read is the asker's mistake. */
function readable<T>(read: () => T): T {
  try {
    return read();
  } catch {
    throw new BadRequest('This request can’t be read');
  }
}

async function readBody(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    if (size <= BODY_LIMIT) chunks.push(chunk);
  }
  // Only now: whoever still sends would not hear the answer.
  if (size > BODY_LIMIT) throw new BadRequest('This is too large', 413);
  const bytes = Buffer.concat(chunks);
  if (!bytes.length) return {};
  if (request.headers['content-type']?.startsWith('multipart/')) return bytes;
  const body = readable((): unknown => JSON.parse(bytes.toString('utf8')));
  return typeof body === 'object' && body !== null ? body : {};
}

const header = (request: IncomingMessage, name: string) => String(request.headers[name] ?? '');

function findHandler(routes: AnyRoutes, verb: string, path: string): [Handler | undefined, string] {
  const exact = routes[`${verb} ${path}`];
  if (exact) return [exact, ''];
  const key = Object.keys(routes).find((route) => route.endsWith('*') && `${verb} ${path}`.startsWith(route.slice(0, -1)));
  return key ? [routes[key], `${verb} ${path}`.slice(key.length - 1)] : [undefined, ''];
}

/** Where the shop answers when the built app is served beside it. */
const MOUNT = '/api';

async function answerTo(routes: AnyRoutes, request: IncomingMessage, mount: string): Promise<Answer> {
  const origin = `http://${request.headers.host}${mount}`;
  const url = readable(() => new URL(request.url ?? '/', origin));
  const path = readable(() => decodeURIComponent(url.pathname.slice(mount.length + 1)));
  const [handler, rest] = findHandler(routes, request.method ?? 'GET', path);
  if (!handler) return json(404, { success: false, status: 404, message: 'Not found', data: null });
  const token = header(request, 'xaccesstoken');
  return handler({
    path,
    query: Object.fromEntries(url.searchParams),
    body: request.method === 'GET' ? {} : await readBody(request),
    token: token === 'null' ? '' : token,
    authorization: header(request, 'authorization'),
    visitor: header(request, 'gauserid'),
    origin,
    rest,
    isLocal: isLocal(request),
  });
}

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.css': 'text/css',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff2': 'font/woff2',
  '.mp4': 'video/mp4',
};

/** The build names a file after its content, so what has such a name never changes. */
const NAMED_BY_CONTENT = /[.-][0-9a-f]{32}(@\dx)?\.\w+$/;
const lastingFiles = new Map<string, Buffer>();

async function lastingFile(path: string, type: string): Promise<Answer> {
  const bytes = lastingFiles.get(path) ?? (await readFile(path));
  lastingFiles.set(path, bytes);
  return new Answer(200, type, bytes, 'public, max-age=31536000, immutable');
}

/** A file of the built app; an address without one is a link into the app and gets its page. */
async function appFile(folder: string, request: IncomingMessage): Promise<Answer> {
  const path = readable(() => normalize(decodeURIComponent(new URL(request.url ?? '/', 'http://app').pathname)));
  const type = TYPES[extname(path)];
  if (!type) return new Answer(200, TYPES['.html'], await readFile(join(folder, 'index.html')), 'no-cache');
  try {
    if (NAMED_BY_CONTENT.test(path)) return await lastingFile(join(folder, path), type);
    return new Answer(200, type, await readFile(join(folder, path)), 'no-cache');
  } catch {
    return new Answer(404, 'text/plain', 'Not found');
  }
}

/** Apple's players ask for a film piece by piece, and play none that comes whole. False when no piece of it was asked for. */
function sendPiece(response: ServerResponse, { type, body, cache }: Answer): boolean {
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(header(response.req, 'range')) ?? [];
  const [first, last] = [Number(from), Math.min(to ? Number(to) : Infinity, body.length - 1)];
  if (!type.startsWith('video/') || !Buffer.isBuffer(body) || !(first <= last)) return false;
  response.writeHead(206, { 'Content-Type': type, 'Cache-Control': cache, 'Content-Range': `bytes ${first}-${last}/${body.length}`, 'Content-Length': last - first + 1 });
  response.end(body.subarray(first, last + 1));
  return true;
}

async function send(response: ServerResponse, answer: Answer) {
  if (sendPiece(response, answer)) return;
  const { body, encoding } = await packed(answer.body, answer.type, header(response.req, 'accept-encoding'));
  if (encoding) response.setHeader('Content-Encoding', encoding);
  response.writeHead(answer.status, { 'Content-Type': answer.type, 'Cache-Control': answer.cache, Vary: 'Accept-Encoding' });
  response.end(body);
}

/**
 * Serves the routes to any origin.
 * Given the folder of the built app, it serves that too and moves the routes below /api/.
 */
export function shopServer(routes: AnyRoutes, appFolder?: string): Server {
  const mount = appFolder ? MOUNT : '';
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
      const isForApp = appFolder && !request.url?.startsWith(`${MOUNT}/`);
      await send(response, await (isForApp ? appFile(appFolder, request) : answerTo(routes, request, mount)));
    } catch (error) {
      if (error instanceof BadRequest) {
        await send(response, json(error.status, { success: false, status: error.status, message: error.message, data: null }));
        return;
      }
      console.error(`${request.method} ${request.url?.split('?')[0]}:`, error);
      await send(response, json(500, { success: false, status: 500, message: 'Something went wrong', data: null }));
    }
  });
}
