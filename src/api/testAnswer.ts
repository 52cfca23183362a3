import type { ApiAnswer } from './client';

type Whole<Body> = Omit<ApiAnswer, 'data'> & { data: Body };

/** For tests: the answer to a mocked request of a server without the envelope. */
export const plainAnswer = <Body>(body: NoInfer<Body>): Whole<Body> => ({ status: 200, headers: {}, data: body });

/** For tests: the backend's answer to a mocked request. The data must fit what the request's own function returns. */
export const answer = <Data>(data?: NoInfer<Data> | null, success = true, message = ''): ApiAnswer<Data> => plainAnswer({ success, message, data });
