import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Tooltip } from '@/components/tooltip';
import { useZennoPercentage } from '@/config/membership';
import { WINE } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { LockedDealIcon, MemberDealIcon } from './cardIcons';

type OstraAnimationProps = {
  /** The members' price, shown as given. */
  price?: number | string;
  title?: string;
  /** The font size of the title. The price's is larger by 2. */
  size?: number;
  darkMode?: boolean;
  /** Shows an icon before the price, which tells whether the shopper gets the deal. */
  isDealItem?: boolean;
  isZennoMember?: boolean;
  showTooltip?: boolean;
  marginTop?: number;
  justifyContent?: ViewStyle['justifyContent'];
};

/** The price for members. Shows nothing while the shop gives them no discount. */
export function OstraAnimation(props: OstraAnimationProps) {
  const { price = '', title = 'OSTRA PRICE', size = 12, darkMode = false, marginTop = GAP, justifyContent = 'center' } = props;
  const share = useZennoPercentage();
  if (!(share > 0)) return null;
  const color = darkMode ? '#FF6A92' : WINE;
  const DealIcon = props.isZennoMember ? MemberDealIcon : LockedDealIcon;
  return (
    <View style={[styles.row, { marginTop, justifyContent }]}>
      {props.isDealItem && <DealIcon width={17} height={17} color={color} />}
      <Text numberOfLines={1} style={[styles.title, props.isDealItem && styles.afterIcon, { fontSize: size, color: darkMode ? 'white' : 'black' }]}>
        <Text style={[styles.price, { fontSize: size + 2, color }]}>₹{price}</Text>
        {'  '}
        {title}
      </Text>
      {props.showTooltip && <Tooltip />}
    </View>
  );
}

const GAP = responsiveWidth(2.5);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', zIndex: 1 },
  title: { marginRight: responsiveWidth(1.25), fontFamily: 'reg' },
  afterIcon: { marginLeft: responsiveWidth(1.25) },
  price: { fontFamily: 'demi' },
});
