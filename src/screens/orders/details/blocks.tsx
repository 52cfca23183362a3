/*
 * Holds the small building blocks of the order page: the status with the saving, an address, a
 * section title with bullet points, and a titled value. They keep no state and take their content
 * through props. Default texts apply only to undefined props, so an empty string is kept and can
 * be used to leave out a heading where a block tests for it.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { getMenuXml } from '@/icons/library/controls';
import { getGreenTickXml, getWrongTickXml } from '@/icons/library/statusMarks';
import type { UserAddress } from '@/records';
import { BLUE, GREEN, GREY, LINE, MIST, ORANGE, PALE_GREEN, PALE_ORANGE } from '@/utils/colors';
import { SIDE } from './look';

/**
 * Each space becomes an underscore: "details_item_title_" and "DISCOUNT CODE" give
 * "details_item_title_DISCOUNT_CODE". The ID therefore changes with the visible title.
 */
const idOf = (start: string, title: string) => start + title.replaceAll(' ', '_');

/** The grey strip between two blocks. */
export const Band = () => <View style={styles.band} />;

/** The amount saved and the order's status. */
export function OrderSuccessNew({ saving = 0, status = 'success', title = 'Order Confirmed' }) {
  // Any status but "success" gets orange, the cross and the wording for a missed saving. A saving
  // of 120 reads "₹120 savings on your current order" or "You could have saved ₹120 on this
  // order", and one of 0 or less shows no such line.
  const isGoing = status === 'success';
  return (
    <>
      {saving > 0 && (
        <AppText
          font="demi"
          align="center"
          color={isGoing ? GREEN : ORANGE}
          style={[styles.saving, { backgroundColor: isGoing ? PALE_GREEN : PALE_ORANGE }]}>
          {isGoing ? `₹${saving} savings on your current order` : `You could have saved ₹${saving} on this order`}
        </AppText>
      )}
      {!!title && (
        <View style={styles.state}>
          <SvgImage svg={isGoing ? getGreenTickXml() : getWrongTickXml()} width={30} height={30} />
          <AppText role="heading" font="demi" size={18} testID="order_history_order_success_text">
            {title}
          </AppText>
        </View>
      )}
      <Band />
    </>
  );
}

/**
 * The name is joined from the parts that exist, so a lone first name gets no stray space. A phone
 * number appears only when it is a non-empty string.
 */
export function AddressCompNew({ item, title = 'ORDER DETAILS' }: { item?: UserAddress | null; title?: string }) {
  // An order without this address shows no block at all, not even the title.
  if (!item) return null;
  // Missing parts become empty text, but the separators stay. Pune, Maharashtra and 411001 give
  // "Pune, Maharashtra -  411001", and an empty zipcode falls back to the zip field.
  const place = `${item.city ?? ''}, ${item.province ?? ''} -  ${item.zipcode || item.zip || ''}`;
  return (
    <View style={styles.address}>
      <AppText role="heading" font="demi" testID="address_title_text">
        {title}
      </AppText>
      <View style={styles.receiver}>
        <AppText testID="address_name_text">{[item.first_name, item.last_name].filter(Boolean).join(' ')}</AppText>
        {typeof item.phone === 'string' && !!item.phone && <AppText testID="address_phone_text">{`  |  ${item.phone}`}</AppText>}
      </View>
      <AppText line={20} color={GREY} testID="address_subtitle_text">
        {[item.address1, item.address2, place].join('\n')}
      </AppText>
    </View>
  );
}

/**
 * The points also serve as React keys, so the texts in one list have to differ from each other.
 */
type TitleWithPointsProps = { title?: string; length?: number; disableMenu?: boolean; openModal?: () => void; points?: string[] };

/**
 * The title row and the points are independent: an empty title removes the row with its count and
 * menu, while the points still appear.
 */
export function TitleWithPointsNew({ title = '', length = 0, disableMenu = false, openModal, points }: TitleWithPointsProps) {
  return (
    <>
      {!!title && (
        <View style={styles.title}>
          <AppText role="heading" font="demi" size={15} testID={idOf('details_point_title_', title)}>{`${title} (${length})`}</AppText>
          {!disableMenu && (
            <Pressable role="button" aria-label="More" hitSlop={12} onPress={openModal}>
              <SvgImage svg={getMenuXml()} width={20} height={20} />
            </Pressable>
          )}
        </View>
      )}
      {points?.map((point, index) => (
        <View key={point} style={styles.point}>
          <AppText font="demi" color={BLUE} testID={`details_point_rupee_${index}`}>
            •
          </AppText>
          <AppText color={BLUE} style={styles.pointText} testID={`details_point_text_${index}`}>
            {point}
          </AppText>
        </View>
      ))}
    </>
  );
}

/**
 * Nothing is tested for emptiness here, so the caller decides whether the block appears, as the
 * order header does for its coupon.
 */
export function SingleTextWithTitleNew({ title = 'PAYMENT METHOD', desc = 'online payment' }) {
  return (
    <>
      <View style={styles.title}>
        <AppText role="heading" font="demi" size={15} testID={idOf('details_item_title_', title)}>
          {title}
        </AppText>
      </View>
      <AppText style={styles.value} testID={idOf('details_item_value_', title)}>
        {desc}
      </AppText>
      <Band />
    </>
  );
}

const styles = StyleSheet.create({
  band: { height: 4, backgroundColor: MIST },
  saving: { paddingVertical: 9, paddingHorizontal: SIDE },
  state: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: SIDE },
  address: { gap: 4, paddingHorizontal: SIDE, paddingBottom: 12 },
  receiver: { flexDirection: 'row', flexWrap: 'wrap' },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: SIDE,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: LINE,
  },
  point: { flexDirection: 'row', gap: 6, marginTop: 6, paddingHorizontal: SIDE },
  pointText: { maxWidth: '90%' },
  value: { paddingHorizontal: SIDE, paddingVertical: 12 },
});
