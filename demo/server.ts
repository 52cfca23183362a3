import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';

import { compressed } from './compression';
import { Answer, answerTo, errorAnswer, BadRequest, readOrRefuse, type AnyRoutes, type RawRequest } from './http';
import { isLocal } from './local';

const ALLOWED_HEADERS =
  'accept, content-type, versionnumber, version, xaccesstoken, platform, appsflyerid, gauserid, authorization, x-validate-token';
const BODY_LIMIT = 20 * 1024 * 1024;

async function readBody(request: IncomingMessage): Promise<Buffer> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    if (size <= BODY_LIMIT) chunks.push(chunk);
  }
  // Thrown only now, as a client that is still sending would miss the answer.
  if (size > BODY_LIMIT) throw new BadRequest('This is too large', 413);
  return Buffer.concat(chunks);
}

/** The path of the shop's routes when the built app is served too. */
const MOUNT = '/api';

const rawRequest = (request: IncomingMessage, mount: string): RawRequest => ({
  verb: request.method ?? 'GET',
  address: (request.url ?? '/').slice(mount.length),
  origin: `http://${request.headers.host}${mount}`,
  headers: request.headers,
  body: () => readBody(request),
  isLocal: isLocal(request),
});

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

/** Files with a hash of their content in their name. They never change. */
const NAMED_BY_CONTENT = /[.-][0-9a-f]{32}(@\dx)?\.\w+$/;
const immutableFiles = new Map<string, Buffer>();

async function immutableFile(path: string, type: string): Promise<Answer> {
  const bytes = immutableFiles.get(path) ?? (await readFile(path));
  immutableFiles.set(path, bytes);
  return new Answer(200, type, bytes, 'public, max-age=31536000, immutable');
}

/** A file of the built app. An address that names no file is a link into the app, so it gets the app's page. */
async function appFile(folder: string, request: IncomingMessage): Promise<Answer> {
  const path = readOrRefuse(() => normalize(decodeURIComponent(new URL(request.url ?? '/', 'http://app').pathname)));
  const type = TYPES[extname(path)];
  if (!type) return new Answer(200, TYPES['.html'], await readFile(join(folder, 'index.html')), 'no-cache');
  try {
    if (NAMED_BY_CONTENT.test(path)) return await immutableFile(join(folder, path), type);
    return new Answer(200, type, await readFile(join(folder, path)), 'no-cache');
  } catch {
    return new Answer(404, 'text/plain', 'Not found');
  }
}

/** Sends the requested range of a film. Apple's players request films only in ranges. False when the request has none. */
function sendRange(response: ServerResponse, { type, body, cache }: Answer): boolean {
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(response.req.headers.range ?? '') ?? [];
  const [first, last] = [Number(from), Math.min(to ? Number(to) : Infinity, body.length - 1)];
  if (!type.startsWith('video/') || !Buffer.isBuffer(body) || !(first <= last)) return false;
  response.writeHead(206, {
    'Content-Type': type,
    'Cache-Control': cache,
    'Content-Range': `bytes ${first}-${last}/${body.length}`,
    'Content-Length': last - first + 1,
  });
  response.end(body.subarray(first, last + 1));
  return true;
}

async function send(response: ServerResponse, answer: Answer) {
  if (sendRange(response, answer)) return;
  const { body, encoding } = await compressed(answer.body, answer.type, String(response.req.headers['accept-encoding'] ?? ''));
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
      await send(response, await (isForApp ? appFile(appFolder, request) : answerTo(routes, rawRequest(request, mount))));
    } catch (error) {
      await send(response, errorAnswer(error, `${request.method} ${request.url?.split('?')[0]}`));
    }
  });
}
