/** The steps of each kind of claim, and which step comes next. */
import type { UserAddress } from '@/records';
import { isSameId } from '@/utils/ids';
import type { ClaimLine, ClaimMode, Outcome } from '../claim';
import { areClaimed, leastPhotos, needsReason, withGiftReasons } from '../lineRules';
import { MOST_PHOTOS } from '../photos';

export type Step = 'mode' | 'policy' | 'items' | 'reasons' | 'photos' | 'pickup' | 'delivery' | 'terms' | 'done';

type Flow = {
  steps: Step[];
  /** Completes titles: "pickup address for …" takes the purpose, "T&C …" the name of the terms. */
  purpose: string;
  termsName: string;
  policyTitle?: string;
  /** The title of the button that sends the claim. */
  action: string;
  done: { title: string; subText: string };
};

const initiated = (mode: ClaimMode) => ({ title: `${mode} Initiated`, subText: 'Reverse pickup will be scheduled shortly.' });

const sendingBack = (mode: ClaimMode, addresses: Step[]): Flow => ({
  steps: ['mode', 'policy', 'items', 'reasons', 'photos', ...addresses, 'terms', 'done'],
  purpose: mode,
  termsName: mode,
  policyTitle: `${mode} Policy`,
  action: 'Next',
  done: initiated(mode),
});

export const FLOWS: Record<ClaimMode, Flow> = {
  Return: sendingBack('Return', ['pickup']),
  Exchange: sendingBack('Exchange', ['pickup', 'delivery']),
  Replacement: sendingBack('Replacement', ['pickup', 'delivery']),
  Warranty: {
    steps: ['policy', 'items', 'reasons', 'photos', 'pickup', 'delivery', 'terms', 'done'],
    purpose: 'warranty',
    termsName: 'Warranty',
    policyTitle: 'Warranty',
    action: 'Next',
    done: initiated('Warranty'),
  },
  Replating: {
    steps: ['policy', 'items', 'photos', 'pickup', 'delivery', 'terms', 'done'],
    purpose: 'replating',
    termsName: 'Replating',
    policyTitle: 'Replating',
    action: 'Pay',
    done: initiated('Replating'),
  },
  Repair: {
    steps: ['items', 'photos', 'pickup', 'delivery', 'terms', 'done'],
    purpose: 'repairing',
    termsName: 'repairing',
    action: 'Accept and Confirm',
    done: {
      title: 'Repairing Requested',
      subText: 'We have registered your request for repairing, post validation it will take 7- 10 days to process pickup.',
    },
  },
};

/** A claim that is being filled in. */
export type Draft = {
  mode: ClaimMode;
  step: Step;
  /** `items` are all lines of the order, `lines` the chosen ones with their reasons and photos. */
  items: ClaimLine[];
  lines: ClaimLine[];
  pickup?: UserAddress;
  delivery?: UserAddress;
  /** How the last attempt to send it ended. */
  ending?: Outcome;
};

/** Elsewhere the chosen reason sets the number of photos. A re-plating has no reasons and needs the maximum; a repair has rules of its own. */
const WITHOUT_REASONS: ClaimMode[] = ['Replating', 'Repair'];

export const newDraft = (mode: ClaimMode, items: ClaimLine[]): Draft => ({
  mode,
  step: FLOWS[mode].steps[0],
  items: items.map((item) => ({ ...item, selected: false, ...(WITHOUT_REASONS.includes(mode) && { mandatory_images: MOST_PHOTOS }) })),
  lines: [],
});

export const withItems = (draft: Draft, items: ClaimLine[]): Draft => ({
  ...draft,
  items,
  lines: withGiftReasons(
    items.filter(({ selected }) => selected),
    draft.mode,
  ),
});

/** A claim resumed after its payment has no lines. */
export const isResumed = ({ step, lines }: Draft) => step === 'terms' && !lines.length;

const stateOf = ({ item_status, blackListed, quantity }: ClaimLine) => JSON.stringify([item_status, !!blackListed, quantity]);

/**
 * For an order that was loaded anew. The draft starts anew only if a chosen line has changed, or if it was resumed after a payment, whose pieces
 * may be the changed ones. The last step stays.
 */
export function withOrder(draft: Draft, items: ClaimLine[]): Draft {
  if (draft.step === 'done') return draft;
  const next = newDraft(draft.mode, items);
  const isAsChosen = (line: ClaimLine) => items.some((item) => isSameId(item.order_item_id, line.order_item_id) && stateOf(item) === stateOf(line));
  if (isResumed(draft) || !draft.lines.every(isAsChosen)) return next;
  const chosen = draft.items.filter(({ selected }) => selected);
  return { ...draft, items: next.items.map((item) => chosen.find((line) => isSameId(line.order_item_id, item.order_item_id)) ?? item) };
}

/** False if other pieces were filed than those that were `wanted`: an earlier payment was found, or the claim is an earlier sheet's. */
export const isAbout = (outcome: Outcome, wanted: ClaimLine[]) => outcome.status !== 'filed' || !outcome.lines || areClaimed(wanted, outcome.lines);

/** For pieces that were claimed while the shopper filled in this draft. It starts anew if it holds one of them, or they would be claimed twice. */
function withoutClaimed(draft: Draft, claimed: ClaimLine[] = []): Draft {
  const isClaimed = (line: ClaimLine) => claimed.some((other) => isSameId(other.order_item_id, line.order_item_id));
  return isResumed(draft) || draft.lines.some(isClaimed) ? newDraft(draft.mode, draft.items) : { ...draft, ending: undefined };
}

/**
 * What the sheet shows after a claim has ended. `mode` and `wanted` are the kind and the pieces of that claim, as the shopper may have chosen
 * others by now.
 */
export function afterClaim(draft: Draft, outcome: Outcome, mode: ClaimMode, wanted: ClaimLine[]): Draft {
  switch (outcome.status) {
    case 'filed':
      return isAbout(outcome, wanted) ? { ...draft, mode, step: 'done', ending: outcome } : withoutClaimed(draft, outcome.lines);
    case 'refused':
      return { ...draft, step: 'done', ending: outcome };
    case 'owed':
    case 'awaited':
      // The request of an earlier payment is complete, so nothing that she is choosing now may be mixed into it.
      return { ...(draft.step === 'terms' ? draft : newDraft(draft.mode, draft.items)), step: 'terms', ending: outcome };
    case 'failed':
    case 'unpaid':
    case 'paused':
      return { ...draft, ending: outcome };
  }
}

function isNeeded(step: Step, { mode, lines }: Draft): boolean {
  if (step === 'reasons') return lines.some((line) => needsReason(line, mode));
  return step !== 'photos' || lines.some((line) => leastPhotos(line) > 0);
}

/** The next step forwards (1) or backwards (-1), if there is one. The earlier steps of a resumed claim can't be shown. */
export function stepBeside(draft: Draft, way: 1 | -1): Step | undefined {
  if (way < 0 && isResumed(draft)) return undefined;
  const steps = FLOWS[draft.mode].steps.filter((step) => step === draft.step || isNeeded(step, draft));
  return steps[steps.indexOf(draft.step) + way];
}

export const moved = (draft: Draft, way: 1 | -1): Draft => ({ ...draft, step: stepBeside(draft, way) ?? draft.step });

/** Ignores an address that is saved after the shopper has left the address step. */
export function withAddress(draft: Draft, step: 'pickup' | 'delivery', address: UserAddress, isDeliveryToo: boolean): Draft {
  if (draft.step !== step) return draft;
  return isDeliveryToo ? { ...draft, pickup: address, delivery: address, step: 'terms' } : moved({ ...draft, [step]: address }, 1);
}

/** The title in the sheet's header. The reason and address steps have their own header. */
export function titleOf({ mode, step }: Draft): string | undefined {
  const { policyTitle, purpose, termsName } = FLOWS[mode];
  const titles: Partial<Record<Step, string>> = {
    mode: 'Choose your preferred option',
    policy: policyTitle,
    items: `Select Item(s) for ${purpose.toLowerCase()}`,
    photos: 'Upload product image(s)',
    terms: `T&C ${termsName}`,
  };
  return titles[step];
}
