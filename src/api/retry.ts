type Answer = { success?: unknown; data?: { success?: unknown } | null };

/** Of a list of answers, one with `success` is enough. */
const isGood = (result: unknown): boolean =>
  Array.isArray(result) ? result.flat().some((part: Answer) => part?.success === true) : (result as Answer)?.data?.success === true;

/** Repeats a request at once until it succeeds, so it must be safe to send twice. Rejects with the last answer or error. */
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

/** Not in use. Resolves with the `fallback` when the call fails. */
export const resolveApiSuccessfully = <Result, Fallback>(call: Promise<Result>, fallback: Fallback): Promise<Result | Fallback> =>
  call.catch(() => fallback);
