/** The answer, or nothing when it takes longer than `ms`. What was asked goes on. */
export async function atMost<Answer>(ms: number, asked: Promise<Answer>): Promise<Answer | undefined> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise<undefined>((resolve) => (timer = setTimeout(() => resolve(undefined), ms)));
  return Promise.race([asked, end]).finally(() => clearTimeout(timer));
}
