/*
 * Puts a price and its title into a centred row, and leaves the drawing of both to
 * `OstraAnimation`.
 */
import { StyleSheet, View } from 'react-native';
import { OstraAnimation } from '@/features/cards/OstraAnimation';
import { responsiveWidth } from '@/utils/sizing';

/**
 * `dealItem` picks the price and the title together, so they can't disagree. It is true by
 * default, and then `dealPrice` is shown; `price` counts only with `dealItem={false}`.
 */
type ZennoPriceCardProps = { price?: number | string; isZennoMember?: boolean; dealItem?: boolean; dealPrice?: number | string };

/** A former label for the members' price on a product's page. */
export const ZennoPriceCard = ({ price, isZennoMember = false, dealItem = true, dealPrice = 0 }: ZennoPriceCardProps) => (
  <View style={[styles.row, isZennoMember && styles.ofMember]}>
    <OstraAnimation
      price={dealItem ? dealPrice : price}
      title={dealItem ? 'WEEKLY DEAL PRICE' : 'OSTRA PRICE'}
      size={isZennoMember ? 14 : 12}
      marginTop={0}
      isZennoMember={isZennoMember}
      isDealItem={dealItem}
      showTooltip
    />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', zIndex: 1 },
  ofMember: { marginBottom: responsiveWidth(2.5) },
});
