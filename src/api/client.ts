import { CommonStateData } from '@/config/commonState';
import { constants } from '@/config/constants';
import { settings } from '@/config/settings';
import { platform } from '@/platform/device';
import { attribution } from '@/platform/vendors/attribution';
import type { Id } from '@/records';
import { fetchToken, getVisitorId } from './identity';
import { FirebaseTokenData } from './pushToken';

/** The backend's envelope. Act on `data` only when `success` is exactly true. */
export type ApiResponse<Data = unknown> = {
  success?: boolean;
  /** Shown to the shopper unchanged. */
  message?: string;
  data?: Data | null;
  /** 403 in some answers of the profile: the token is no longer accepted. */
  status?: number;
  /** Only in the home page's answer: the collection that is open to members. */
  weeklyDeal?: Record<string, unknown> | null;
};

/** A response of the HTTP client with its parsed body. */
type HttpAnswer<Body = unknown> = { status: number; headers: Record<string, string>; data: Body };
export type ApiAnswer<Data = unknown> = HttpAnswer<ApiResponse<Data>>;

/** Every failed request rejects with this; without a `response` the server never answered, or not in time. */
export class RequestError extends Error {
  constructor(
    message: string,
    readonly response?: HttpAnswer,
  ) {
    super(message);
    this.name = 'RequestError';
  }
}

export type ApiHeaders = {
  Accept: string;
  'Content-Type': string;
  versionNumber: number;
  version: number;
  xaccesstoken: string;
  platform: 'android' | 'ios';
  appsflyerid: string | null;
  gauserid: Id;
  authorization: string;
  'x-validate-token': string | null;
};

/** Unencoded values. The client encodes them, and leaves out those that are undefined. */
export type Query = Record<string, string | number | boolean | null | undefined>;

type Verb = 'GET' | 'POST' | 'DELETE';
type SentRequest = { verb: Verb; url: string; headers: Partial<ApiHeaders>; body?: unknown; timeLimit: number };

/** `fetch` has no timeout on phones: on a stalled connection the shopper would wait forever. */
const TIME_LIMIT = 20_000;
const SECONDARY_TIME_LIMIT = 10_000;
const UPLOAD_TIME_LIMIT = 180_000;

let signOut: () => void = () => {};

/** Sets the callback for when the backend no longer accepts the shopper's token. */
export function onForbidden(handler: () => void): void {
  signOut = handler;
}

export async function getHeader(multipart = false): Promise<ApiHeaders> {
  const [token, attributionId, visitorId, pushToken] = await Promise.all([
    fetchToken(),
    attribution.deviceId().catch(() => null),
    getVisitorId(),
    FirebaseTokenData.get(),
  ]);
  const format = multipart ? 'multipart/form-data' : 'application/json';
  return {
    Accept: format,
    'Content-Type': format,
    versionNumber: constants.versionNumber,
    version: constants.versionNumber,
    xaccesstoken: token || CommonStateData.fetchKey('guestToken') || '',
    platform,
    appsflyerid: attributionId,
    gauserid: visitorId,
    authorization: settings.authorization,
    'x-validate-token': pushToken,
  };
}

/** Headers without a value are left out. */
function wireHeaders(headers: Partial<ApiHeaders>, isForm: boolean): Record<string, string> {
  const entries = Object.entries(headers).filter(([, value]) => value !== null && value !== undefined);
  // `fetch` adds a form's content type itself, as only it knows the boundary between the parts.
  return Object.fromEntries(entries.filter(([name]) => !isForm || name !== 'Content-Type').map(([name, value]) => [name, String(value)]));
}

function readBody(text: string): { readable: boolean; data: unknown } {
  try {
    return { readable: true, data: (text ? JSON.parse(text) : null) ?? {} };
  } catch {
    return { readable: false, data: text };
  }
}

async function request<Body>({ verb, url, headers, body, timeLimit }: SentRequest): Promise<HttpAnswer<Body>> {
  const isForm = body instanceof FormData;
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), timeLimit);
  let answer: HttpAnswer;
  let isGood: boolean;
  try {
    const response = await fetch(url, {
      method: verb,
      headers: wireHeaders(headers, isForm),
      body: body === undefined ? undefined : isForm ? body : JSON.stringify(body),
      signal: limit.signal,
    });
    const { readable, data } = readBody(await response.text());
    answer = { status: response.status, headers: Object.fromEntries(response.headers.entries()), data };
    isGood = response.ok && readable;
  } catch (error) {
    throw new RequestError(limit.signal.aborted ? 'The server took too long' : String(error));
  } finally {
    clearTimeout(timer);
  }
  if (!isGood) throw new RequestError(`The server answered ${answer.status}`, answer);
  return answer as HttpAnswer<Body>;
}

/** Signs out, unless somebody has signed in since the request was sent: then only the old token was refused. */
async function signOutAfter({ xaccesstoken }: ApiHeaders): Promise<void> {
  const token = await fetchToken();
  if (!token || token === xaccesstoken) signOut();
}

/** Sends a request to the backend, with all its headers. A 403 signs the shopper out, except with a `token` of the caller's. */
async function requestBackend<Body>(verb: Verb, url: string, body?: unknown, timeLimit = TIME_LIMIT, token?: string): Promise<HttpAnswer<Body>> {
  const own = await getHeader(body instanceof FormData);
  const headers = token ? { ...own, xaccesstoken: token } : own;
  try {
    return await request<Body>({ verb, url, headers, body, timeLimit });
  } catch (error) {
    if (error instanceof RequestError && error.response?.status === 403 && headers === own) await signOutAfter(own);
    throw error;
  }
}

function withQuery(path: string, query?: Query): string {
  if (!query) return path;
  const pairs = Object.entries(query).filter(([, value]) => value !== undefined);
  return path + (path.includes('?') ? '&' : '?') + pairs.map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`).join('&');
}

/**
 * Paths have no leading "/". Pass values in `query`, which encodes them, and never inside the path.
 * A `token` replaces the shopper's own. If it is refused, nobody is signed out.
 */
export const getResponse = async <Data = unknown>(path: string, query?: Query, token?: string) =>
  requestBackend<ApiResponse<Data>>('GET', settings.baseUrl + withQuery(path, query), undefined, TIME_LIMIT, token);

export const postResponse = <Data = unknown>(path: string, body?: unknown) =>
  requestBackend<ApiResponse<Data>>('POST', settings.baseUrl + path, body);

export const deleteResponse = <Data = unknown>(path: string, body?: unknown) =>
  requestBackend<ApiResponse<Data>>('DELETE', settings.baseUrl + path, body);

/** A file in the form must be a `Blob` or a `File`. Phones can't send an object with the file's address. */
export const postResponseFormData = <Data = unknown>(path: string, form: FormData) =>
  requestBackend<ApiResponse<Data>>('POST', settings.baseUrl + path, form, UPLOAD_TIME_LIMIT);

/** The secondary server answers without the envelope. Requests to it time out after 10 seconds. */
export const getResponseSecondary = async <Body = unknown>(path: string, query?: Query) =>
  requestBackend<Body>('GET', settings.baseUrlSecondary + withQuery(path, query), undefined, SECONDARY_TIME_LIMIT);

export const postResponseSecondary = <Body = unknown>(path: string, body?: unknown) =>
  requestBackend<Body>('POST', settings.baseUrlSecondary + path, body, SECONDARY_TIME_LIMIT);

/** For a service outside the backend. It gets none of the backend's headers and has 10 seconds to answer. */
export const postResponseOutside = <Body = unknown>(url: string, body: unknown) =>
  request<Body>({ verb: 'POST', url, headers: { 'Content-Type': 'application/json' }, body, timeLimit: SECONDARY_TIME_LIMIT });

/** For an outside service that needs headers. The content type is JSON unless they name another. It has 20 seconds to answer. */
export function postWithHeaders<Body = unknown>(url: string, body: unknown, own: Record<string, string>) {
  const namesType = Object.keys(own).some((name) => name.toLowerCase() === 'content-type');
  const headers = namesType ? own : { 'Content-Type': 'application/json', ...own };
  return request<Body>({ verb: 'POST', url, headers, body, timeLimit: TIME_LIMIT });
}

/** The upload server. Its paths begin with "/"; callers pass the headers of `getHeader`. */
export const uploadClient = {
  post: <Data = unknown>(path: string, body: unknown, headers: ApiHeaders) =>
    request<ApiResponse<Data>>({ verb: 'POST', url: settings.uploadBaseUrl + path, headers, body, timeLimit: UPLOAD_TIME_LIMIT }),
};
