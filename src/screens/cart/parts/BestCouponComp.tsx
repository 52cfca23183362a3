/*
 * Draws one coupon card in two states, decided only by whether `applied` is defined. The applied
 * card is green and its button removes the coupon; the other is pink and its button applies the
 * shown code. The card keeps no state of its own: a tap goes out through `onSelect`, and the
 * parent answers with new `applied` and `loading` values.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { Spinner } from '@/components/spinners/Spinner';
import { SvgImage } from '@/components/SvgImage';
import { getGreenPercentIcon, getPinkPercentIcon } from '@/icons/library/offers';
import { GREEN, GREY, LINE, PALE_GREEN, PALE_PINK, PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';

type BestCouponCompProps = {
  /** The codes of the best coupon and of the applied one. */
  best?: string;
  applied?: string;
  /**
   * Used only while a coupon is applied. When it is null, the text from `describe` takes its
   * place.
   */
  appliedText: { subTitle: string; greenSubText: string } | null;
  /**
   * Without a result the line of text is left out.
   */
  describe: (code: string) => string | undefined;
  /**
   * Disables the button and puts a spinner in place of its text, so a second tap can't call
   * `onSelect` while a change is running.
   */
  loading: boolean;
  /**
   * Receives the code to apply, or null to remove the applied one.
   */
  onSelect: (code: string | null) => void;
  viewAllPress: () => void;
};

/** Shows the applied coupon, or the best one with a button to apply it. */
export function BestCouponComp({ best, applied, appliedText, describe, loading, onSelect, viewAllPress }: BestCouponCompProps) {
  // The applied code comes first. With A applied and B as the best one, the card shows A, titled
  // "Coupon Applied", and the button removes A.
  const code = applied ?? best ?? '';
  const isApplied = applied !== undefined;
  const color = isApplied ? GREEN : PINK;
  // Two undefined codes would also be equal here, so this title must be shown only when
  // `isApplied` is true.
  const appliedTitle = applied === best ? 'Best Coupon Applied' : 'Coupon Applied';
  const description = describe(code);
  return (
    <View style={[styles.card, { backgroundColor: isApplied ? PALE_GREEN : PALE_PINK }]}>
      <View style={styles.row}>
        <SvgImage svg={isApplied ? getGreenPercentIcon() : getPinkPercentIcon()} width={22} height={22} />
        <AppText font="demi" size={15}>
          {isApplied ? appliedTitle : 'Best Coupon For You'}
        </AppText>
      </View>
      {isApplied && appliedText ? (
        <AppText size={13} color={GREY}>
          {appliedText.subTitle}{' '}
          <Span font="demi" color={GREEN}>
            {appliedText.greenSubText}
          </Span>
        </AppText>
      ) : (
        !!description && (
          <AppText size={13} color={GREY}>
            {description}
          </AppText>
        )
      )}
      <View style={styles.row}>
        <View style={[styles.ticket, { borderColor: color }]}>
          <AppText font="demi" color={color} numberOfLines={1}>
            {code}
          </AppText>
        </View>
        <Pressable
          role="button"
          disabled={loading}
          onPress={() => onSelect(isApplied ? null : code)}
          style={[styles.button, { backgroundColor: isApplied ? LINE : PINK }]}>
          {loading ? (
            <Spinner size="small" color={isApplied ? GREY : 'white'} />
          ) : (
            <AppText font="demi" color={isApplied ? GREY : 'white'}>
              {isApplied ? 'Remove' : 'Apply'}
            </AppText>
          )}
        </Pressable>
      </View>
      <Pressable role="button" onPress={viewAllPress} hitSlop={10} style={styles.all}>
        <AppText font="demi" size={13} style={styles.link}>
          View all coupons
        </AppText>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10, margin: getDynamicWidth(16), marginBottom: 6, padding: 14, borderRadius: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  ticket: {
    flex: 1,
    height: 38,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 6,
    backgroundColor: 'white',
  },
  button: { width: getDynamicWidth(92), height: 38, alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
  all: { alignSelf: 'center' },
  link: { textDecorationLine: 'underline' },
});
