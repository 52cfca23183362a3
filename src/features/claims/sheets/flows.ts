/** The steps of each kind of claim, and the way through them. */
import type { UserAddress } from '@/records';
import type { ClaimLine, ClaimMode } from '../claim';
import { leastPhotos, needsReason, withGiftReasons } from '../lineRules';
import { MOST_PHOTOS } from '../usePhotoUpload';

export type Step = 'mode' | 'policy' | 'items' | 'reasons' | 'photos' | 'pickup' | 'delivery' | 'terms' | 'done';

type Flow = {
  steps: Step[];
  /** As in "pickup address for warranty" and "T&C Warranty". */
  purpose: string;
  termsName: string;
  policyTitle?: string;
  /** The title of the button that sends it. */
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

/** A claim while it is filled in. */
export type Draft = {
  mode: ClaimMode;
  step: Step;
  /** All of the order's lines, and the chosen ones with their reasons and photos. */
  items: ClaimLine[];
  lines: ClaimLine[];
  pickup?: UserAddress;
  delivery?: UserAddress;
  /** Why the claim was not placed. */
  refusal?: string;
};

/** No reason tells how many photos these want. */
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

function isNeeded(step: Step, { mode, lines }: Draft): boolean {
  if (step === 'reasons') return lines.some((line) => needsReason(line, mode));
  return step !== 'photos' || lines.some((line) => leastPhotos(line) > 0);
}

/** The next step that way; none before the first. A paid claim is resumed without lines, and leads back to none. */
export function stepBeside(draft: Draft, way: 1 | -1): Step | undefined {
  if (way < 0 && draft.step === 'terms' && !draft.lines.length) return undefined;
  const steps = FLOWS[draft.mode].steps.filter((step) => step === draft.step || isNeeded(step, draft));
  return steps[steps.indexOf(draft.step) + way];
}

export const moved = (draft: Draft, way: 1 | -1): Draft => ({ ...draft, step: stepBeside(draft, way) ?? draft.step });

/** An address that is saved only after the shopper has left its step moves nothing. */
export function withAddress(draft: Draft, step: 'pickup' | 'delivery', address: UserAddress, isDeliveryToo: boolean): Draft {
  if (draft.step !== step) return draft;
  return isDeliveryToo ? { ...draft, pickup: address, delivery: address, step: 'terms' } : moved({ ...draft, [step]: address }, 1);
}

/** Of the sheet's own header; the reason and address steps bring theirs. */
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
