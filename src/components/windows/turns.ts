export type Stage = 'away' | 'shown' | 'leaving';

type Guest = { isUrgent: boolean; tell: (stage: Stage) => void };

export type Turns = ReturnType<typeof createTurns>;

const after = (ms: number, run: () => void) => (ms > 0 ? void setTimeout(run, ms) : run());

/**
 * Modals side by side show one at a time, in the order in which they asked. An urgent one waits only for other urgent
 * ones. A turn ends by the clock, not by a report of the system, so none that is lost can hold up the rest.
 */
export function createTurns(pauseMs: number) {
  const waiting = new Set<Guest>();
  const present = new Set<Guest>();

  function admit() {
    const line = [...waiting];
    const next = line.find((guest) => guest.isUrgent) ?? line[0];
    if (!next || [...present].some((guest) => guest.isUrgent || !next.isUrgent)) return;
    waiting.delete(next);
    present.add(next);
    next.tell('shown');
  }

  /** Gives the function that ends the turn, or the wait for it. */
  function join(guest: Guest) {
    waiting.add(guest);
    admit();
    return (leavingMs: number) => {
      if (waiting.delete(guest)) return admit();
      guest.tell('leaving');
      after(leavingMs, () => {
        guest.tell('away');
        after(pauseMs, () => {
          present.delete(guest);
          admit();
        });
      });
    };
  }

  return { join };
}
