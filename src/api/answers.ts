import { RequestError, type ApiAnswer, type ApiResponse } from './client';

const OOPS = 'Oops! Something went wrong';
export const TRY_AGAIN = 'Oops! Something went wrong. Please try again';
const NO_ANSWER = 'The shop isn’t answering. Are you online?';

/** A "no" whose message is meant for the shopper: the server's, or one of our own rules'. */
export class Refusal extends Error {
  constructor(message = '') {
    super(message);
    this.name = 'Refusal';
  }
}

const wordsOf = (body: unknown): string => {
  const message = (body as ApiResponse | null | undefined)?.message;
  return typeof message === 'string' ? message : '';
};

/** The body of an answer that says `success`; any other rejects with a `Refusal`. For requests that do rather than fetch. */
export async function accepted<Data>(request: Promise<ApiAnswer<Data>>): Promise<ApiResponse<Data>> {
  const { data: body } = await request;
  if (body.success !== true) throw new Refusal(wordsOf(body));
  return body;
}

/** The data of an accepted answer. One without data rejects too, unless `whenNone` stands in for it. */
export async function dataOf<Data>(request: Promise<ApiAnswer<Data>>, whenNone?: NoInfer<Data>): Promise<Data> {
  const data = (await accepted(request)).data ?? whenNone;
  if (data === undefined) throw new Error('The answer holds no data');
  return data;
}

export const isUnanswered = (error: unknown): boolean => error instanceof RequestError && !error.response;

const isTurnedAway = ({ response }: RequestError) => !!response && response.status >= 400 && response.status < 500;

/**
 * The server may have done what it was asked: no answer came, an unreadable one, or a server's error.
 * After an order or a payment, ask how it stands; never send it again.
 */
export const isResultUnknown = (error: unknown): boolean => error instanceof RequestError && !isTurnedAway(error);

/** What to tell the shopper of any failure: the server's own words where it refused, never a technical text. */
export function messageOf(error: unknown, otherwise = OOPS): string {
  if (isUnanswered(error)) return NO_ANSWER;
  if (error instanceof Refusal) return error.message || otherwise;
  return (error instanceof RequestError && isTurnedAway(error) && wordsOf(error.response?.data)) || otherwise;
}
