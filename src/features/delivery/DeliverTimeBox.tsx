/*
 * Draws the pincode and the delivery estimate in one of three layouts: a plain box with a field, a
 * product's card, or a single line. DeliverTimeBox calls useDelivery once and passes the result
 * down, so the field, the answer and the retry link of a layout work on the same state. The single
 * line gets just the pincode and leaves any change to `onChangePress`. In the card, the field
 * gives way to a "Deliver to" line once a pincode is set, and the answer or error moves below it.
 */
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppText } from '@/components/AppText';
import { Spinner } from '@/components/spinners/Spinner';
import { DeliveryBagIcon, DeliveryPinIcon } from '@/icons/features/delivery';
import { LINE, PAPER, PINK } from '@/utils/colors';
import { capitalizeWords } from '@/utils/format';
import { getDynamicWidth } from '@/utils/sizing';
import { AnswerLine, StoreLine } from './EstimateLines';
import { HomeLine } from './HomeLine';
import { ERROR_COLOUR, PincodeRow } from './PincodeRow';
import { useDelivery, type Delivery, type DeliveryOptions } from './useDelivery';

type DeliverTimeBoxProps = DeliveryOptions & {
  /** Shows the "Deliver to" card; with `isHome`, only its first line. */
  isProductPage?: boolean;
  /**
   * Read by HomeLine, where it picks the margins; the other two layouts ignore it.
   */
  isCollection?: boolean;
  /** Both hide the estimate, which the component around the box shows itself. */
  isModal?: boolean;
  customizeModal?: boolean;
  /**
   * Gives the plain box its gold colours and drops the line about nearby stores. The card doesn't
   * read it.
   */
  isLoyalty?: boolean;
  /** The name in the address that `pincodeFromModal` belongs to. */
  name?: string;
  /**
   * Applied after the layout's own style, so it wins: the address sheet widens the sides of the
   * plain box this way.
   */
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Called by the card's "Change" link and by a tap on the single line. The plain box has nothing
   * that calls it.
   */
  onChangePress?: () => void;
};

type LayoutProps = DeliverTimeBoxProps & { delivery: Delivery };

const Link = ({ title, onPress }: { title: string; onPress?: () => void }) => (
  <Pressable role="button" onPress={onPress} hitSlop={14}>
    <AppText font="demi" color={PINK}>
      {title}
    </AppText>
  </Pressable>
);

function Standard({ delivery, isHome, isModal, customizeModal, isLoyalty, containerStyle }: LayoutProps) {
  // Leaving the estimate undefined removes both the answer and the store line in one go. Errors
  // still show, as PincodeRow reads them from `delivery` itself.
  const estimate = isHome || isModal || customizeModal ? undefined : delivery.estimate;
  return (
    <View style={[styles.standard, containerStyle]}>
      <AppText font="demi">{isHome ? 'Update Pincode' : 'Estimated time of delivery'}</AppText>
      <PincodeRow delivery={delivery} action={isHome ? 'Update' : 'Check'} isLoyalty={isLoyalty} />
      {!!estimate?.sentence && (
        <View style={styles.line}>
          {!!estimate.date && <DeliveryBagIcon isLoyalty={isLoyalty} width={19} height={19} />}
          <AnswerLine estimate={estimate} />
        </View>
      )}
      {!isLoyalty && !!estimate?.nearbyStores.length && (
        <View style={styles.line}>
          <DeliveryPinIcon width={19} height={19} />
          <StoreLine estimate={estimate} />
        </View>
      )}
    </View>
  );
}

/**
 * The order of the branches matters. An estimate with a sentence comes first, so while a new check
 * runs it stays in place at half opacity instead of giving way to a spinner.
 */
function CardAnswer({ delivery: { estimate, error, isFailure, isLoading, isSet, check } }: { delivery: Delivery }) {
  if (estimate?.sentence)
    return (
      <View style={[styles.answer, isLoading && styles.stale]}>
        <AnswerLine estimate={estimate} isCard />
        {estimate.nearbyStores.length > 0 && (
          <View style={styles.stores}>
            <StoreLine estimate={estimate} isCard />
          </View>
        )}
      </View>
    );
  // As long as no pincode is set, the field itself shows the spinner and errors.
  if (!isSet || !(error || isLoading)) return null;
  // Reached only with a pincode set and a check that is running or has left an error. While it
  // runs without an error, the text beside the spinner is empty. "Try Again" is tied to
  // `isFailure`, so an error without that flag, though shown, offers no retry.
  return (
    <View style={[styles.answer, styles.line]}>
      {isLoading && <Spinner size="small" color={PINK} />}
      <AppText role="alert" size={13} line={20} color={ERROR_COLOUR} style={styles.wide}>
        {error}
      </AppText>
      {isFailure && <Link title="Try Again" onPress={check} />}
    </View>
  );
}

function Card({ delivery, name, pincodeFromModal, containerStyle, onChangePress }: LayoutProps) {
  // `isSet` decides between line and field, not `pincode`, because `pincode` is also the text
  // being typed in PincodeRow. Switching on it would take the field away at the first digit.
  const { pincode, isSet } = delivery;
  // The name belongs to the chosen address, so it shows only while the pincode is still that
  // address's own. With a name given for 400050 the card names the addressee before 400050; once
  // the pincode is 560038 it reads "Deliver to 560038". A blank name leaves no stray comma.
  const addressee = name?.trim() && pincode === pincodeFromModal ? `${capitalizeWords(name)}, ` : '';
  return (
    <View style={[styles.card, containerStyle]}>
      {isSet ? (
        <View style={styles.line}>
          <DeliveryPinIcon newIcon width={21} height={20} />
          <AppText style={styles.wide}>{`Deliver to ${addressee}${pincode}`}</AppText>
          <Link title="Change" onPress={onChangePress} />
        </View>
      ) : (
        <>
          <AppText font="demi">Estimated Delivery Time</AppText>
          <PincodeRow delivery={delivery} action="Check" />
        </>
      )}
      <CardAnswer delivery={delivery} />
    </View>
  );
}

/** Shows when an order would be delivered to a pincode, and stores that pincode for the whole app. */
export function DeliverTimeBox(props: DeliverTimeBoxProps) {
  // Has to stay above the returns below, as React needs the same hooks in the same order on every
  // render, whichever layout is chosen.
  const delivery = useDelivery(props);
  // Tested before `isHome`, which therefore means two things: here it turns the plain box into an
  // "Update Pincode" form, and below it selects the single line.
  if (!props.isProductPage) return <Standard {...props} delivery={delivery} />;
  return props.isHome ? <HomeLine {...props} pincode={delivery.pincode} /> : <Card {...props} delivery={delivery} />;
}

const GAP = getDynamicWidth(10);
const SIDE = getDynamicWidth(16);

const styles = StyleSheet.create({
  standard: { gap: GAP, paddingHorizontal: SIDE, paddingVertical: GAP },
  card: {
    gap: GAP,
    marginHorizontal: SIDE,
    marginVertical: GAP,
    padding: getDynamicWidth(14),
    borderRadius: 15,
    backgroundColor: 'white',
    boxShadow: '0 1px 6px rgba(30, 31, 32, 0.14)',
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: getDynamicWidth(6) },
  wide: { flex: 1 },
  answer: { padding: GAP, borderRadius: 10, backgroundColor: PAPER },
  stale: { opacity: 0.5 },
  stores: { marginTop: GAP, paddingTop: GAP, borderTopWidth: 1, borderTopColor: LINE },
});
