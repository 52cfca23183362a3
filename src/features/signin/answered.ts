const PATIENCE_MS = 30_000;

/** Fails a request that gets no answer: some phones would wait for it without end, and the shopper with them. */
export const answered = <Answer>(request: Promise<Answer>): Promise<Answer> =>
  new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('No answer')), PATIENCE_MS);
    request.then(resolve, reject).finally(() => clearTimeout(timer));
  });
