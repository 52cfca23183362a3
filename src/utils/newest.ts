// Answers can come in another order than they were asked for:
//   const begin = newestOnly();
//   …
//   const isNewest = begin();
//   const answer = await ask();
//   if (isNewest()) show(answer);

/** Only the newest request's answer counts. `begin()` alone drops what is on its way. */
export function newestOnly(): () => () => boolean {
  let latest = 0;
  return () => {
    const own = ++latest;
    return () => own === latest;
  };
}

/** An answer counts unless a later request's was quicker. Test it only when you take the answer over. */
export function unlessOvertaken(): () => () => boolean {
  let asked = 0;
  let taken = 0;
  return () => {
    const own = ++asked;
    return () => {
      if (own < taken) return false;
      taken = own;
      return true;
    };
  };
}
