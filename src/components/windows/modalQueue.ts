export type Stage = 'away' | 'shown' | 'leaving';

type Modal = { isUrgent: boolean; onStage: (stage: Stage) => void };

export type ModalQueue = ReturnType<typeof createModalQueue>;

const after = (ms: number, run: () => void) => (ms > 0 ? void setTimeout(run, ms) : run());

/**
 * Shows modals one at a time, in the order in which they were opened. An urgent one waits only for other urgent ones.
 * A fixed time after closing, a modal counts as gone. Waiting for the system to report it could block all others.
 */
export function createModalQueue(pauseMs: number) {
  const waiting = new Set<Modal>();
  const open = new Set<Modal>();

  function showNext() {
    const queue = [...waiting];
    const next = queue.find((modal) => modal.isUrgent) ?? queue[0];
    if (!next || [...open].some((modal) => modal.isUrgent || !next.isUrgent)) return;
    waiting.delete(next);
    open.add(next);
    next.onStage('shown');
  }

  /** Returns the function that closes the modal, or ends its wait. */
  function join(modal: Modal) {
    waiting.add(modal);
    showNext();
    return (leavingMs: number) => {
      if (waiting.delete(modal)) return showNext();
      modal.onStage('leaving');
      after(leavingMs, () => {
        modal.onStage('away');
        after(pauseMs, () => {
          open.delete(modal);
          showNext();
        });
      });
    };
  }

  return { join };
}
