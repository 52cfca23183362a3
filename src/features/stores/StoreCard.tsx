/*
 * Shows one store as a card and opens the phone, a map or the store's collection from it.
 * `IconLine` draws the rows with an icon, and is a button only where it gets a handler.
 * `orderConfirmMode` swaps the two buttons at the bottom for a single directions link, greys the
 * card and changes the name of the reported event. Missing data is met with a fallback text or an
 * alert, so the card can be drawn from an incomplete store.
 */
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import type { StoreLocation } from '@/api/user';
import { AppText, type AppTextProps } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { getCallPinkXml } from '@/icons/library/contact';
import { getBagPinkXml, getDirectionsPinkXml, getLocatePinkXml } from '@/icons/library/deliveryAndStores';
import { getRatingStarXml } from '@/icons/library/offers';
import { useGo } from '@/navigation/go';
import { links } from '@/platform/links';
import { GREY, MIST, PALE_PINK, PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { showAlert } from '@/utils/toast';

const TAGS = [GOOGLE_EVENT, MO_ENGAGE_EVENT];

/**
 * The distance may be missing or not a number: `Number` then gives `NaN`, which isn't above 0, and
 * the fallback appears. A distance of 0 gets the fallback too, while 2.4 becomes "2.4 km away from
 * you".
 */
const calculateDistanceString = (distance: StoreLocation['distance']) =>
  Number(distance) > 0 ? `${distance} km away from you` : 'Could not fetch distance';

/**
 * If the link can't be opened, the tap does nothing and no rejection is left unhandled.
 */
const handleCall = (phone: string) => links.open(`tel:${phone}`).catch(() => undefined);

/**
 * An empty link counts as missing and shows the alert. A link that fails to open is ignored
 * silently.
 */
function openGoogleMaps(link: string | undefined) {
  if (link) links.open(link).catch(() => undefined);
  else showAlert('Location not available. Please try again later.');
}

type IconLineProps = Pick<AppTextProps, 'font' | 'color'> & {
  icon: string;
  text: string;
  /**
   * Only underlines the text. Whether the row can be pressed depends on `onPress` alone, so pass
   * both for a row that should look like a link and act like one.
   */
  isLink?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/**
 * Without `onPress` the row is a plain `View` and gets no button role, so screen readers don't
 * announce it as something to press. The remaining props, `font` and `color`, go to the text.
 */
function IconLine({ icon, text, isLink, onPress, style, ...look }: IconLineProps) {
  const Line = onPress ? Pressable : View;
  return (
    <Line role={onPress && 'button'} onPress={onPress} style={[styles.line, style]}>
      <SvgImage svg={icon} width={16} height={16} />
      <AppText {...look} style={isLink && styles.link}>
        {text}
      </AppText>
    </Line>
  );
}

/** One of the brand's stores: its address and hours, and buttons for calling it, finding it and seeing its designs. */
export function StoreCard({ store, orderConfirmMode = false }: { store: StoreLocation; orderConfirmMode?: boolean }) {
  const go = useGo();
  const { name, phone, rating, ratings_count: reviewsNo, collection_id: collectionId } = store;
  // The same text is shown on the card and reported as `distanceFromUser`, so a store without a
  // distance reports the fallback sentence.
  const location = calculateDistanceString(store.distance);

  const getDirections = () => {
    // Sent before the link is looked at, so a tap is reported even when the store has no link and
    // only the alert follows.
    sendGenericEvent(TAGS, orderConfirmMode ? 'OrderConfirmGetDirections' : 'GetDirections', { storeName: name, distanceFromUser: location });
    // `||` also passes over an empty `shareLink`, which `??` would keep.
    openGoogleMaps(store.shareLink || store.link);
  };
  const seeDesigns = () => {
    // Spreading `null` adds nothing, so the event has no `collectionId` when the store has none.
    // The tap itself is still reported.
    sendGenericEvent(TAGS, 'SeeAllDesigns', { storeName: name, ...(collectionId ? { collectionId } : null) });
    if (collectionId) go.push('CollectionProductPage', { data: { id: collectionId, displayTitle: name ?? '' } });
    else showAlert('No collection available for this store');
  };

  // The rating chip needs both a rating and a review count of at least 1: a rating of 4.5 with 0
  // reviews shows none. The comparisons give `false` and not a bare 0, which React Native would
  // try to render as text outside a text component. A store without a phone shows "Not Available"
  // in a row that can't be pressed.
  return (
    <View style={[styles.card, orderConfirmMode && styles.greyCard]}>
      <View style={styles.line}>
        <AppText font="demi" size={16} style={styles.fill}>
          {name}
        </AppText>
        {Number(rating) >= 1 && Number(reviewsNo) >= 1 && (
          <View style={styles.chip}>
            <SvgImage svg={getRatingStarXml()} width={12} height={12} />
            <AppText size={12}>
              ({rating} | {reviewsNo})
            </AppText>
          </View>
        )}
      </View>
      <AppText color={GREY} line={20}>
        {store.address}
      </AppText>
      <AppText color={GREY}>Timings: {store.opening_hours || 'Not Available'}</AppText>
      <IconLine icon={getCallPinkXml()} text={phone || 'Not Available'} isLink={!!phone} onPress={phone ? () => handleCall(phone) : undefined} />
      <IconLine icon={getLocatePinkXml()} text={location} />
      {orderConfirmMode ? (
        <Pressable role="button" onPress={getDirections} hitSlop={10} style={styles.directionsLink}>
          <AppText font="demi" color={PINK} style={styles.link}>
            Get Directions
          </AppText>
        </Pressable>
      ) : (
        <View style={styles.line}>
          <IconLine
            icon={getBagPinkXml()}
            text="See Designs"
            font="demi"
            color={PINK}
            onPress={seeDesigns}
            style={[styles.button, styles.outlined]}
          />
          <IconLine
            icon={getDirectionsPinkXml()}
            text="Get Directions"
            font="demi"
            color={PINK}
            onPress={getDirections}
            style={[styles.button, styles.filled]}
          />
        </View>
      )}
    </View>
  );
}

/**
 * In a style array the later entry wins, so `greyCard` replaces the radius and background of
 * `card` and keeps its gap and padding. `button` has `flex: 1`, which gives the two buttons equal
 * shares of their row.
 */
const styles = StyleSheet.create({
  card: { gap: 10, padding: getDynamicWidth(16), borderRadius: 8, backgroundColor: 'white' },
  greyCard: { borderRadius: 10, backgroundColor: '#FAFAFA' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  chip: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 4, paddingHorizontal: 8, borderRadius: 4, backgroundColor: MIST },
  link: { textDecorationLine: 'underline' },
  directionsLink: { alignSelf: 'flex-start' },
  button: { flex: 1, justifyContent: 'center', minHeight: 42, marginTop: 4, borderRadius: 6 },
  outlined: { borderWidth: 1, borderColor: PINK },
  filled: { backgroundColor: PALE_PINK },
});
