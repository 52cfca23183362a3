/*
 * Draws the step that the draft of a claim has reached, inside a bottom sheet. The draft lives in
 * the `sheet` state of the caller; steps only report choices, which are written back through
 * `change` with functions from flows. These functions get the latest draft, so an update does not
 * overwrite one made since the last render. Sending is left to the caller through `onSend`, and
 * the last step shows how the claim ended.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BottomSheet } from '@/components/windows';
import { FadeInView } from '@/platform/FadeInView';
import { useAppSelector } from '@/store';
import { refreshAddresses } from '../../addresses/refreshAddresses';
import { NOT_PLACED, type ClaimLine } from '../claim';
import { ReturnSuccessComp } from '../ReturnSuccessComp';
import type { Reasons } from '../returnTypes';
import { StepHeader } from '../steps/parts';
import { PolicyComp } from '../steps/PolicyComp';
import { ReturnAddressComp } from '../steps/ReturnAddressComp';
import { ReturnImages } from '../steps/ReturnImages';
import { ReturnItems } from '../steps/ReturnItems';
import { ReturnReasons } from '../steps/ReturnReasons';
import { ReturnTerms } from '../steps/ReturnTerms';
import { ReturnTypeSelection } from '../steps/ReturnTypeSelection';
import { StepFrame } from '../steps/StepFrame';
import { FLOWS, moved, newDraft, stepBeside, titleOf, withAddress, withItems } from './flows';
import type { ClaimSheetProps, ClaimSheetState } from './useClaimSheet';

type FrameProps = ClaimSheetProps & {
  sheet: ClaimSheetState;
  terms?: string[];
  reasons?: Reasons;
  /** Called by the button under the terms. */
  onSend: () => void;
  /** Modals on top of the sheet. */
  children?: ReactNode;
};

/**
 * `onBack` goes one step back, or closes the sheet where there is no earlier step.
 */
type StepProps = FrameProps & { onBack: () => void };

/**
 * The address picked earlier in this step comes first, then, for a repair or re-plating, the
 * pickup address, and last the order's shipping address. So the delivery step of a re-plating
 * starts with the pickup address.
 */
function AddressStep({ step, sheet: { draft, change }, orderDetails, onBack, onClose }: StepProps & { step: 'pickup' | 'delivery' }) {
  const addresses = useAppSelector((state) => state.address.addresses);
  const { steps, purpose } = FLOWS[draft.mode];
  const isRepair = draft.mode === 'Repair';
  const startsAtPickup = isRepair || draft.mode === 'Replating';
  return (
    <ReturnAddressComp
      {...{ onBack, onClose }}
      addressList={addresses}
      currentAddress={draft[step] ?? (startsAtPickup ? draft.pickup : undefined) ?? orderDetails?.shipping_address}
      addressTitle={`${step} address for ${purpose}`}
      showExternalCheckbox={step === 'pickup' && steps.includes('delivery') && !isRepair}
      showShippingCheckbox={step === 'delivery' && isRepair}
      disableInternationalAddress={!isRepair}
      onAddress={(address, isDeliveryToo, isNew) => {
        // A repair reloads the address list after every choice, other claims only after a new
        // address.
        if (isNew || isRepair) refreshAddresses();
        change((now) => withAddress(now, step, address, isDeliveryToo));
      }}
    />
  );
}

function CurrentStep(props: StepProps) {
  const { sheet, items, terms, reasons, onSend, onBack, onClose } = props;
  const { draft, change } = sheet;
  const { mode, step, ending } = draft;
  // Moves on only if the draft is still at the step that was drawn. A second quick tap finds a
  // later step and changes nothing, so no step is skipped.
  const onPress = () => change((now) => (now.step === step ? moved(now, 1) : now));
  const chosen = { items: draft.lines, setItems: (lines: ClaimLine[]) => change((now) => ({ ...now, lines })), returnMode: mode, onPress };

  switch (step) {
    case 'mode':
      // Choosing a kind starts a new draft from the items, so answers given for another kind are
      // dropped.
      return <ReturnTypeSelection onPress={(next) => change(() => moved(newDraft(next, items), 1))} />;
    case 'policy':
      return <PolicyComp returnMode={mode} onPress={onPress} onClose={onClose} />;
    case 'items': {
      // The item list is told the kind of claim only in flows where the shopper chose it.
      const returnMode = FLOWS[mode].steps.includes('mode') ? mode : undefined;
      return <ReturnItems items={draft.items} setItems={(all) => change((now) => withItems(now, all))} returnMode={returnMode} onPress={onPress} />;
    }
    case 'reasons':
      return <ReturnReasons {...chosen} reasons={reasons} onBack={onBack} onClose={onClose} />;
    case 'photos':
      return <ReturnImages {...chosen} />;
    case 'pickup':
    case 'delivery':
      return <AddressStep {...props} step={step} />;
    case 'terms':
      return <ReturnTerms terms={terms} note={sheet.note} finalActionText={sheet.actionText} loading={sheet.isBusy} handleNext={onSend} />;
    case 'done':
      // Only a refusal gets the failure view, with the message of the ending; any other ending
      // shows the texts of the flow.
      return ending?.status === 'refused' ? (
        <ReturnSuccessComp isRefused title={NOT_PLACED} subText={ending.message} />
      ) : (
        <ReturnSuccessComp {...FLOWS[mode].done} returnMode={mode} />
      );
  }
}

/** Every claim sheet: its header and the current step. */
export function ClaimSheet({ children, ...props }: FrameProps) {
  const { visible = false, sheet, onClose, onFinish } = props;
  const { draft, change } = sheet;
  const title = titleOf(draft);
  const isDone = draft.step === 'done';
  // Once the claim is done, closing counts as finishing. The header and the sheet itself share
  // this, so both ways out call the same callback.
  const leave = isDone ? onFinish : onClose;
  const onBack = () => (stepBeside(draft, -1) ? change((now) => moved(now, -1)) : onClose());
  // The key remounts the content at each new step, which replays the fade and drops the state a
  // step keeps for itself. Without a title, the sheet is labelled with the mode and has no header
  // until it is done.
  return (
    <BottomSheet visible={visible} label={title ?? draft.mode} onClose={leave} staysOnTap>
      <StepFrame name={draft.step}>
        {(!!title || isDone) && <StepHeader title={title} onBack={isDone ? undefined : onBack} onClose={leave} />}
        <FadeInView key={draft.step} duration={300} style={styles.step}>
          <CurrentStep {...props} onBack={onBack} />
        </FadeInView>
      </StepFrame>
      {children}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  step: { flexShrink: 1 },
});
