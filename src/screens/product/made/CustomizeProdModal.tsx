/*
 * Draws the bottom sheet in which a shopper picks other options for the product and buys it. One
 * hook, `useCustomisation`, holds the option groups, the current choice and its extra cost, and
 * the sheet passes these down. Pressing an option goes back to the hook, which updates the choice
 * and the surcharge, so the price, the date and the status under each option change together. The
 * product's own price and stock come from the page's state, to which the sheet adds only the
 * difference. The buy button hands over to the hook's confirm step, which also closes the sheet.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { TransButton } from '@/components/buttons';
import { Spinner } from '@/components/spinners';
import { Tooltip } from '@/components/tooltip';
import { BottomSheet } from '@/components/windows';
import { useStatics } from '@/config/homeStatics';
import { useRemoteConfig } from '@/config/remoteConfig';
import { AnimatedPriceUpdateComp } from '@/features/cards/AnimatedPriceUpdateComp';
import { ChooserHeading } from '@/features/cards/ChooserHeading';
import { deliveryDate } from '@/features/cards/madeToOrder';
import { WEIGHT_NOTE } from '@/features/cards/weightNotes';
import { DeliverTimeBox } from '@/features/delivery/DeliverTimeBox';
import { FieldScroll } from '@/platform/keyboard';
import { CHARCOAL, GREY, INK, MIST, MUTED, PAPER, PINK, RED } from '@/utils/colors';
import { formatIndianCurrency } from '@/utils/format';
import { getDynamicHeight, responsiveWidth } from '@/utils/sizing';
import { pagePrice, usePage, usePageState } from '../page';
import { areAllSelectedOptionsDefault, extractDate, getStatusText, type Extra } from './choice';
import { OptionGroup } from './OptionGroup';
import { useCustomisation } from './useCustomisation';

const Note = ({ children }: { children: string }) => (
  <AppText size={11} line={15} color={GREY}>
    {children}
  </AppText>
);

/**
 * Adds the surcharge to the page's own price at render time, so a change of variant or of option
 * shows up without either being stored as a sum. With a page price of 10000 and an extra of 500,
 * it shows 10,500.
 */
function Price({ extra }: { extra: Extra }) {
  const price = usePageState(pagePrice) + extra.price;
  // A missing or unreadable compare-at price counts as 0. The older price is then shown only if
  // the sum is above the new price: 12000 + 600 against 10500 is shown, while 0 + 600 is left out
  // as an empty string.
  const compareAt = usePageState(({ variant }) => Number(variant.compare_at_price) || 0) + extra.compareAt;
  return (
    <View style={styles.half}>
      <View style={styles.label}>
        <AppText size={13} color={CHARCOAL}>
          Estimated Price
        </AppText>
        <Tooltip text={WEIGHT_NOTE} color="#C98A1B" backgroundColor="#FFF8DC" textColor={INK} infoSize={18} bottomRight />
      </View>
      <AnimatedPriceUpdateComp
        newPrice={`₹${formatIndianCurrency(price)}`}
        comparePrice={compareAt > price ? `₹${formatIndianCurrency(compareAt)}` : ''}
      />
    </View>
  );
}

/**
 * Finds the delivery date in one of two ways. A piece made to order gets a date worked out from
 * today and `mto_edt`, so no pincode is needed. For a piece in stock the date is cut out of a
 * delivery message, and without one the shopper is offered the pincode box.
 */
function Estimate({ extra, isMade }: { extra: Extra; isMade: boolean }) {
  const { sku } = usePageState(({ variant }) => variant);
  const isPersonalised = usePageState((state) => state.isPersonalised);
  const pageMessage = usePageState(({ deliveryMessage }) => deliveryMessage);
  const { mto_edt } = useStatics();
  // Kept in state so that later renders count from the same moment for as long as the sheet is
  // mounted.
  const [today] = useState(() => new Date());
  // Filled by the pincode box in this sheet. While it is empty, the page's own delivery message is
  // used instead.
  const [ownMessage, setOwnMessage] = useState('');
  // Nothing sets this back to false, so once asked for, the pincode box stays below the estimate
  // even after a date is found, and the shopper can try another pincode.
  const [asksPincode, setAsksPincode] = useState(false);
  // A message such as "Free delivery by 12th December" gives "12th Dec". A message without a date,
  // such as "Get it tomorrow", gives an empty string, which brings back the button that asks for
  // the pincode.
  const date = isMade ? deliveryDate(today, mto_edt) : extractDate(ownMessage || pageMessage);
  return (
    <View style={styles.top}>
      <View style={styles.estimate}>
        <Price extra={extra} />
        <View style={styles.half}>
          {date ? (
            <AnimatedPriceUpdateComp newPrice={date} deliveryDateMode />
          ) : (
            <Pressable role="button" hitSlop={12} onPress={() => setAsksPincode(true)}>
              <AppText font="demi" size={13} color={asksPincode ? MUTED : RED}>
                Check delivery date
              </AppText>
            </Pressable>
          )}
          <Note>
            {date ? 'Custom creations take a bit more time, but the results are worth the wait!' : 'Enter your pincode to check the delivery date'}
          </Note>
        </View>
      </View>
      <Note>Customized products cannot be returned.</Note>
      {asksPincode && (
        <DeliverTimeBox customizeModal sku={sku} isPersonalised={isPersonalised} handleDeliveryDate={setOwnMessage} containerStyle={styles.pincode} />
      )}
    </View>
  );
}

/**
 * Disabled while a price is being fetched, so that an order can't be confirmed with the surcharge
 * of the previous choice. The colours and font come from the remote config, and a font size that
 * is missing, zero or not a number falls back to 16.
 */
function BuyButton({ isLoading, onPress }: { isLoading: boolean; onPress: () => void }) {
  const config = useRemoteConfig();
  return (
    <View style={styles.bar}>
      <TransButton
        title="Buy Now"
        testID="mto_buy_now_button"
        loading={isLoading}
        disabled={isLoading}
        onPress={onPress}
        colorFlavor={isLoading ? MIST : config.mto_add_to_cart_color_new}
        backgroundColor={isLoading ? 'lightgrey' : config.mto_add_to_cart_bg_new}
        borderRadius={12}
        containerStyle={[styles.button, { borderColor: isLoading ? 'transparent' : config.mto_add_to_cart_border }]}
        Styles={{
          fontFamily: config.mto_add_to_cart_font_family,
          fontSize: getDynamicHeight(Number(config.mto_add_to_cart_font_size) || 16),
          textTransform: 'uppercase',
        }}
      />
    </View>
  );
}

/** Orders the page's gold product in another size, metal or colour. The sheet shows the price and the delivery date. */
export function CustomizeProdModal() {
  const { closeSheet } = usePage();
  // A sold-out product is made to order whatever is chosen, so this overrides both the delivery
  // estimate and the status under each option.
  const isOut = usePageState(({ stock }) => stock.isOut);
  // Until the groups arrive, `groups` is empty and `price` is "known". The spinner is shown and
  // the buy button can be pressed, but confirming then only asks the shopper to select an option.
  const { groups, choice, extra, price, handleOptionSelect, handleConfirm } = useCustomisation();
  return (
    <BottomSheet visible label="Customize your Product" onClose={closeSheet}>
      <View style={styles.heading}>
        <ChooserHeading title="Customize your Product" onClose={closeSheet} />
      </View>
      <FieldScroll clearance={20} style={styles.scroll}>
        <Estimate extra={extra} isMade={isOut || !areAllSelectedOptionsDefault(groups, choice)} />
        {groups.length === 0 && <Spinner color={PINK} style={styles.waiting} />}
        {groups.map((group) => (
          <OptionGroup
            key={group.type}
            group={group}
            chosen={choice[group.type]}
            statusOf={(option) => (isOut ? 'Made to Order' : getStatusText(groups, choice, option, group.type))}
            onSelect={(value) => handleOptionSelect(group.type, value)}
          />
        ))}
      </FieldScroll>
      <BuyButton isLoading={price === 'loading'} onPress={handleConfirm} />
    </BottomSheet>
  );
}

/**
 * The spacings below are multiples of this, so the sheet scales with the screen's width as a
 * whole.
 */
const GAP = responsiveWidth(2.5);

const styles = StyleSheet.create({
  heading: { padding: 2 * GAP, paddingBottom: 1.5 * GAP },
  scroll: { flexGrow: 0 },
  top: { gap: GAP, paddingHorizontal: 2 * GAP, paddingBottom: 1.5 * GAP },
  estimate: { flexDirection: 'row', gap: GAP, padding: 1.2 * GAP, borderRadius: 10, backgroundColor: PAPER },
  half: { flex: 1, gap: 4 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  pincode: { paddingHorizontal: 0, paddingVertical: 0 },
  waiting: { height: responsiveWidth(48) },
  bar: { flexDirection: 'row', padding: 2 * GAP, paddingTop: GAP },
  button: { flex: 1, minHeight: 48, marginBottom: 0, borderWidth: 1 },
});
