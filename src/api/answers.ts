import { RequestError, type ApiAnswer, type ApiResponse } from './client';

const OOPS = 'Oops! Something went wrong';
export const TRY_AGAIN = 'Oops! Something went wrong. Please try again';
const NO_ANSWER = 'The shop isn’t answering. Are you online?';

/** A refusal by the server or by a rule of the app. Its message can be shown to the shopper. */
export class Refusal extends Error {
  constructor(message = '') {
    super(message);
    this.name = 'Refusal';
  }
}

const serverMessage = (body: unknown): string => {
  const message = (body as ApiResponse | null | undefined)?.message;
  return typeof message === 'string' ? message : '';
};

/** Resolves with the answer's body if `success` is true, else rejects with a `Refusal`. For requests that change something. */
export async function accepted<Data>(request: Promise<ApiAnswer<Data>>): Promise<ApiResponse<Data>> {
  const { data: body } = await request;
  if (body.success !== true) throw new Refusal(serverMessage(body));
  return body;
}

/** Resolves with the answer's data. Rejects as `accepted` does, and also when there is neither data nor `whenNone`. */
export async function dataOf<Data>(request: Promise<ApiAnswer<Data>>, whenNone?: NoInfer<Data>): Promise<Data> {
  const data = (await accepted(request)).data ?? whenNone;
  if (data === undefined) throw new Error('The answer holds no data');
  return data;
}

export const isUnanswered = (error: unknown): boolean => error instanceof RequestError && !error.response;

const isRejected = ({ response }: RequestError) => !!response && response.status >= 400 && response.status < 500;

/**
 * Whether the server may have carried out the request although it failed: no answer came, an unreadable one or a 5xx.
 * For an order or a payment, look up its status then; never send it again.
 */
export const isResultUnknown = (error: unknown): boolean => error instanceof RequestError && !isRejected(error);

/** The shop had no time for the request: it came too slowly (408), or was one of too many (429). */
const NOT_LOOKED_AT = [408, 429];

/**
 * Whether the shop hasn't decided yet, so that a question has to be asked again, and nothing counts as called off. For a request that changes
 * something this isn't the rule: one that the shop hasn't looked at wasn't carried out, and the shopper can send it again at once.
 */
export const isUndecided = (error: unknown): boolean =>
  isResultUnknown(error) || (error instanceof RequestError && NOT_LOOKED_AT.includes(Number(error.response?.status)));

/** The message to show for an error: the server's own if it refused the request, never a technical one. */
export function messageOf(error: unknown, otherwise = OOPS): string {
  if (isUnanswered(error)) return NO_ANSWER;
  if (error instanceof Refusal) return error.message || otherwise;
  return (error instanceof RequestError && isRejected(error) && serverMessage(error.response?.data)) || otherwise;
}
