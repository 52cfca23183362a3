/*
 * Draws the UPI block: a tile for each app that `useInstalledUpiApps` reports, and a line for
 * typing a UPI id. Tiles and line act as one group of radio buttons, because each compares the
 * single option in `choice` with its own. Nothing is kept here: presses and typed text go straight
 * to `choice`, from which the block reads them back. Pressing a tile only selects it and starts no
 * payment here.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { showDisplayAlert } from '@/components/alerts';
import { AppText } from '@/components/AppText';
import { RadioPicture } from '@/components/choices/RadioButton';
import { InputBox } from '@/components/inputs/InputBox';
import { UpiIcon } from '@/icons/features/payment';
import { GREY, PINK } from '@/utils/colors';
import { useHeld } from '@/utils/holder';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { useChosenOption, type PaymentChoice } from '../choice';
import { RZP_METHODS } from '../options';
import { UPI_APPS, useInstalledUpiApps, type UpiApp } from '../upiApps';
import { PaymentAccordion, type BlockProps } from './PaymentAccordion';
import { GAP, list, OFFER_GREEN } from './styles';

function AppTile({ app, choice }: { app: UpiApp; choice: PaymentChoice }) {
  // Names the app, as in `upi:paytm`, and is compared as a whole, so at most one tile is chosen.
  const option = `upi:${app}`;
  const isChosen = useChosenOption(choice) === option;
  return (
    <Pressable
      role="radio"
      aria-checked={isChosen}
      testID={`checkout_page_upi_${app}_button`}
      onPress={() => choice.select(option)}
      style={({ pressed }) => [list.card, styles.tile, isChosen && styles.chosen, pressed && list.pressed]}>
      <View style={styles.corner}>
        <RadioPicture active={isChosen} size={16} />
      </View>
      <UpiIcon provider={app} width={getDynamicWidth(app === 'paytm' ? 46 : 32)} height={getDynamicWidth(32)} />
      <AppText size={13} testID={`checkout_page_upi_${app}_text`}>
        {UPI_APPS[app].label}
      </AppText>
    </Pressable>
  );
}

function UpiIdField({ choice }: { choice: PaymentChoice }) {
  // May be missing until something is typed, hence the fallback below, which keeps the input
  // controlled.
  const upiId = useHeld(choice, (details) => details.upiId);
  return (
    <InputBox
      value={upiId ?? ''}
      // A keyboard's suggestion adds a space, which no UPI id has.
      textChange={(text) => choice.setUpiId(text.trim())}
      placeholder="Example@okhdfcbank"
      keyboardType="email-address"
      inputProps={{ accessibilityLabel: 'UPI ID', autoCorrect: false }}
      Styles={styles.field}
    />
  );
}

function UpiIdBox({ choice }: { choice: PaymentChoice }) {
  // The id line doesn't call `select`: a press hands an empty id to `setUpiId`, and the field
  // appears once the option in `choice` equals `RZP_METHODS.upi`.
  const isChosen = useChosenOption(choice) === RZP_METHODS.upi;
  return (
    <View style={list.card}>
      <Pressable role="radio" aria-checked={isChosen} onPress={() => choice.setUpiId('')} style={styles.idLine}>
        <AppText size={15}>UPI ID</AppText>
        <RadioPicture active={isChosen} size={20} />
      </Pressable>
      {isChosen && <UpiIdField choice={choice} />}
    </View>
  );
}

/**
 * Stands outside the component, so the hook receives the same function at each render. A thrown
 * value that is no `Error` is shown as its text.
 */
const showFailure = (error: unknown) => showDisplayAlert('', error instanceof Error ? error.message : String(error), 'OK');

type UpiAppCompProps = BlockProps & {
  choice: PaymentChoice;
  /**
   * Shown inside the open block, unlike the `offer` of `BlockProps`, which stands in the header
   * while the block is closed.
   */
  upiOffer?: string;
  /**
   * Not picked out by the component: it reaches the accordion within `block`.
   */
  deliverySpeed?: string;
  disableUpiApps: boolean;
  /** Whether a UPI id can be typed. */
  razorPayupi: boolean;
};

/** The phone's UPI apps and the field for a UPI id; nothing without either. */
export function UpiAppComp({ choice, upiOffer, disableUpiApps, razorPayupi, ...block }: UpiAppCompProps) {
  // Called before the early return, since hooks must run in the same order at each render.
  const apps = useInstalledUpiApps(!disableUpiApps, showFailure);
  // With no app found and no id field even the header is left out; one of the two is enough to
  // show the block.
  if (!apps.length && !razorPayupi) return null;
  return (
    <PaymentAccordion {...block} title="UPI">
      {!!upiOffer && (
        <AppText size={12} color={OFFER_GREEN} numberOfLines={1} style={styles.offer}>
          {upiOffer}
        </AppText>
      )}
      {apps.length > 0 && (
        <>
          <AppText font="demi" size={13} color={GREY}>
            UPI Apps
          </AppText>
          <View style={styles.tiles}>
            {apps.map((app) => (
              <AppTile key={app} app={app} choice={choice} />
            ))}
          </View>
        </>
      )}
      {razorPayupi && <UpiIdBox choice={choice} />}
    </PaymentAccordion>
  );
}

/**
 * `maxWidth` keeps a lone app at a third of the row, where `flex: 1` alone would stretch its tile
 * across.
 */
const styles = StyleSheet.create({
  offer: { alignSelf: 'flex-start', paddingHorizontal: 10, paddingVertical: 4, borderWidth: 1, borderColor: OFFER_GREEN, borderRadius: 12 },
  tiles: { flexDirection: 'row', gap: GAP },
  tile: { flex: 1, maxWidth: '33%', alignItems: 'center', gap: responsiveWidth(1.5), paddingTop: responsiveWidth(4), paddingBottom: GAP },
  chosen: { borderColor: PINK },
  corner: { position: 'absolute', top: 6, right: 6 },
  idLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 48, paddingHorizontal: GAP },
  field: { marginHorizontal: GAP, marginBottom: GAP },
});
