type Judged = { success?: unknown; data?: { success?: unknown } | null };

/** An answer says `success` itself; of a list of answers one good one is enough. */
const isGood = (result: unknown): boolean =>
  Array.isArray(result)
    ? result.flat().some((part: Judged) => part?.success === true)
    : (result as Judged)?.data?.success === true;

/** Asks again at once until the answer is good; only for requests that may be sent twice. Rejects with the last answer or failure. */
export async function retryApi<Result>(call: () => Promise<Result>, retries = 3): Promise<Result> {
  try {
    const result = await call();
    if (isGood(result)) return result;
    throw result;
  } catch (failure) {
    if (retries <= 0) throw failure;
    return retryApi(call, retries - 1);
  }
}

/** For what can be done without: a failure gives the `fallback`. */
export const resolveApiSuccessfully = <Result, Fallback>(call: Promise<Result>, fallback: Fallback): Promise<Result | Fallback> =>
  call.catch(() => fallback);
