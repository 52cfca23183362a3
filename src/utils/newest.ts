// Answers can arrive in another order than their requests were sent:
//   const begin = newestOnly();
//   …
//   const isNewest = begin();
//   const answer = await load();
//   if (isNewest()) show(answer);

/** Only the answer to the newest request counts. Calling `begin()` without a new request makes all pending answers outdated. */
export function newestOnly(): () => () => boolean {
  let latest = 0;
  return () => {
    const own = ++latest;
    return () => own === latest;
  };
}

/** An answer counts unless the answer to a later request has come first. Call the check only when you are about to use the answer. */
export function unlessOvertaken(): () => () => boolean {
  let begun = 0;
  let used = 0;
  return () => {
    const own = ++begun;
    return () => {
      if (own < used) return false;
      used = own;
      return true;
    };
  };
}
