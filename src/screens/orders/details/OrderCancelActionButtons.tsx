/*
 * Turns the list of possible actions into buttons. The visible actions other than cancelling form
 * a band of equally wide cells, and cancelling becomes a text button below it. The cells hold no
 * state: the parent passes in the busy flags and handlers, and a cell reports by two booleans
 * whether it stands for repairing or for gold.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Spinner } from '@/components/spinners/Spinner';
import { InfoIcon } from '@/components/tooltip';
import type { EligibleReturnType, ExchangeBuyBackEstimate } from '@/records/orders';
import { FAINT, GREEN, LINE, MUTED, PAPER, PINK } from '@/utils/colors';
import { bandOf, CANCEL, type ShownAction } from './actions';
import { SIDE } from './look';
import { TextButton } from './TextButton';

type ActionButtonsProps = {
  data: EligibleReturnType[];
  exchangeAndBuyBackData: ExchangeBuyBackEstimate | null;
  isEstimating?: boolean;
  /** A claim was pressed and the code of its sheet is still loading. */
  isSheetLoading?: boolean;
  /**
   * A cell calls this with two booleans, while the single text button calls it with no arguments.
   */
  handleAction: (isRepair?: boolean, isExchangeOrSell?: boolean) => void;
  handleCancel: () => void;
  handleInfo: () => void;
};

type CellProps = Pick<ActionButtonsProps, 'isEstimating' | 'isSheetLoading' | 'handleAction' | 'handleInfo'> & {
  entry: ShownAction;
  /**
   * Zero-based position in the band. Each cell after the first draws the dividing line on its
   * left.
   */
  place: number;
  isNarrow: boolean;
};

function Cell({
  entry: { label, disabled, disabled_text, amount },
  place,
  isNarrow,
  isEstimating,
  isSheetLoading,
  handleAction,
  handleInfo,
}: CellProps) {
  // Decides which loading flag applies to the cell and what a press reports as its second
  // argument. The full label is compared, so a label that is changed elsewhere must be changed
  // here too, or the cell counts as a claim.
  const isAboutGold = ['Exchange', 'Buy Back', 'Sell'].includes(label);
  // The two kinds of work have separate flags, so a running estimate leaves the claim cells
  // usable. A disabled claim cell shows no spinner while a sheet loads.
  const isBusy = isAboutGold ? isEstimating : isSheetLoading && !disabled;
  // An enabled cell drops its condition, except for repairing and replating: "Claim Warranty"
  // shows its text only while disabled, but "Avail Replating" keeps "(Applicable after 6 months of
  // purchase)".
  const showsCondition = !!disabled_text && (disabled || /Repairing|Replating/.test(label));
  return (
    <View style={[styles.cell, place > 0 && styles.parted, disabled && styles.unavailable]}>
      <Pressable
        role="button"
        aria-busy={!!isBusy}
        disabled={disabled || isBusy}
        onPress={() => handleAction(label.includes('Repairing'), isAboutGold)}
        style={styles.face}>
        <AppText font="demi" size={isNarrow ? 12 : 14} align="center" color={disabled ? FAINT : PINK}>
          {/* In a narrow cell the text breaks after the slash. */}
          {isNarrow ? label.replace('/', '/\n') : label}
        </AppText>
        {isBusy ? (
          <Spinner size="small" color={PINK} />
        ) : (
          !!amount && (
            <AppText font="demi" size={12} color={GREEN}>
              {amount}
            </AppText>
          )
        )}
        {showsCondition && (
          <AppText size={10} align="center" color={MUTED}>
            {disabled_text}
          </AppText>
        )}
      </Pressable>
      {!!amount && (
        <Pressable role="button" aria-label="How this is estimated" hitSlop={8} onPress={handleInfo} style={styles.info}>
          <InfoIcon width={14} height={14} color={MUTED} />
        </Pressable>
      )}
    </View>
  );
}

/** The buttons for claims and for selling gold in one row, and the cancellation below. */
export function OrderCancelActionButtons({ data, exchangeAndBuyBackData, handleCancel, ...cell }: ActionButtonsProps) {
  const band = bandOf(data, exchangeAndBuyBackData);
  // The band leaves out the cancellation, so it is looked up here. A hidden entry counts as
  // missing.
  const cancel = data.find(({ label, hide }) => label === CANCEL && !hide);
  if (band.length === 0 && !cancel) return null;
  // A lone enabled action is drawn as a text button, without the amount or condition of a cell. A
  // lone disabled one stays in the band, where its condition can be read.
  if (band.length === 1 && !band[0].disabled) return <TextButton title={band[0].label} isBusy={cell.isSheetLoading} onPress={cell.handleAction} />;
  return (
    <View style={styles.strip}>
      {band.length > 0 && (
        <View style={styles.band}>
          {band.map((entry, place) => (
            <Cell key={entry.label} {...cell} entry={entry} place={place} isNarrow={band.length > 3} />
          ))}
        </View>
      )}
      {cancel && (
        <TextButton title={cancel.label} disabled={cancel.disabled} note={cancel.disabled ? cancel.disabled_text : ''} onPress={handleCancel} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { gap: 8, paddingHorizontal: SIDE, paddingBottom: 14 },
  band: { flexDirection: 'row', overflow: 'hidden', borderWidth: 1, borderColor: LINE, borderRadius: 8 },
  cell: { flex: 1 },
  parted: { borderLeftWidth: 1, borderLeftColor: LINE },
  unavailable: { backgroundColor: PAPER },
  // High enough for the spinner, so that nothing below moves when it appears.
  face: { flexGrow: 1, minHeight: 60, alignItems: 'center', justifyContent: 'center', gap: 3, paddingVertical: 10, paddingHorizontal: 4 },
  info: { position: 'absolute', top: 3, right: 3 },
});
