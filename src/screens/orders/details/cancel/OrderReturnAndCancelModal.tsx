/*
 * Runs the cancellation sheet as a small state machine. The local `reached` step follows the
 * shopper's presses, but a finished cancellation overrides it and shows the farewell. The chosen
 * option and reason are held here, because the selection lists are mounted only during their own
 * steps. Confirming a reason passes it with the typed text to `cancellation.send`. The sheet does
 * not advance by itself after that: it waits for `cancellation.isDone`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { SimpleHeader } from '@/components/headers/SimpleHeader';
import { SvgImage } from '@/components/SvgImage';
import { BottomSheet } from '@/components/windows';
import { animateNextLayout } from '@/platform/motion';
import type { EligibleReturnType } from '@/records/orders';
import { GREY, PINK } from '@/utils/colors';
import { CANCEL } from '../actions';
import { CANCELLED_PARCEL } from '../pictures';
import { SheetButton } from '../SheetButton';
import { CancelConfirmation } from './CancelConfirmation';
import { ReturnTypeSelections } from './ReturnTypeSelections';
import type { Cancellation } from './useCancellation';

/**
 * The keys double as the `Step` type, so a new step needs a title here. The title of `done` is
 * empty because Farewell brings its own heading.
 */
const TITLES = { options: 'Select an option', confirm: 'Cancel order?', reasons: 'Select a cancellation reason', done: '' };
type Step = keyof typeof TITLES;

type CancelSheetProps = {
  visible: boolean;
  onClose: () => void;
  /** Called when the shopper leaves the last step. */
  onFinish: () => void;
  cancellation: Cancellation;
  cancellationReasons: EligibleReturnType[];
  allItemsImagesData: string[];
  /** Shown after "I want my order" if the parent keeps the sheet open. `onActionPress` is called for every choice but the cancellation. */
  returnTypes: EligibleReturnType[];
  /**
   * Gets the label of the chosen return type, after `onClose` has been called.
   */
  onActionPress?: (label: string) => void;
};

const Farewell = ({ onFinish }: { onFinish: () => void }) => (
  <View style={styles.farewell}>
    <AppText role="heading" font="demi" size={20}>
      Cancellation Confirmed
    </AppText>
    <AppText color={GREY}>We are sorry to see you go!</AppText>
    <SvgImage svg={CANCELLED_PARCEL} width={175} height={169} />
    <AppText align="center">Your refund will be credited in the next 5-7 days.</AppText>
    <SheetButton title="Continue Shopping" color={PINK} isOutlined onPress={onFinish} style={styles.last} />
  </View>
);

/** Cancels the whole order in three steps: a warning, the reason, a confirmation. */
export function OrderReturnAndCancelModal(props: CancelSheetProps) {
  const { visible, onClose, onFinish, cancellation, cancellationReasons, allItemsImagesData, returnTypes, onActionPress } = props;
  // The warning comes first; `options` is reached only by declining it.
  const [reached, setReached] = useState<Step>('confirm');
  const [option, setOption] = useState('');
  const [reason, setReason] = useState('');
  // `isDone` wins over `reached`, so an order that is already cancelled opens on the farewell.
  const step = cancellation.isDone ? 'done' : reached;
  // After a cancellation, closing the sheet counts as finishing, just like "Continue Shopping".
  const leave = step === 'done' ? onFinish : onClose;

  // The animation has to be requested before the state change, since it applies to the next
  // layout.
  const moveTo = (next: Step) => {
    animateNextLayout();
    setReached(next);
  };
  // Choosing CANCEL here goes straight to the reasons, without the warning a second time.
  const takeOption = () => {
    if (option === CANCEL) return moveTo('reasons');
    onClose();
    onActionPress?.(option);
  };
  // On a "no", the step is set before closing. If the parent leaves the sheet open, or shows it
  // again while still mounted, the options appear instead of the warning.
  const confirm = (isSure: boolean) => {
    if (isSure) return moveTo('reasons');
    setReached('options');
    onClose();
  };

  // Both selection lists stand in different child positions, so React keeps separate typed text
  // for each.
  return (
    <BottomSheet visible={visible} label="Cancel order" onClose={leave} staysOnTap>
      <SimpleHeader title={TITLES[step]} showBack={step === 'reasons'} onPress={() => moveTo('confirm')} showClose close={leave} closeBg="white" />
      {step === 'options' && (
        <ReturnTypeSelections data={returnTypes} title="Next" currentSelection={option} onSelect={setOption} onAction={takeOption} />
      )}
      {step === 'confirm' && <CancelConfirmation allItemsImagesData={allItemsImagesData} loading={cancellation.isBusy} onPress={confirm} />}
      {step === 'reasons' && (
        <ReturnTypeSelections
          data={cancellationReasons}
          title="Confirm Cancellation"
          loading={cancellation.isBusy}
          currentSelection={reason}
          onSelect={setReason}
          onAction={(text) => cancellation.send(reason, text)}
        />
      )}
      {step === 'done' && <Farewell onFinish={onFinish} />}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  farewell: { alignItems: 'center', gap: 12, padding: 20, paddingTop: 0 },
  last: { alignSelf: 'stretch', marginTop: 8 },
});
