/*
 * Shows three benefits side by side, each as an icon that overlaps the top of a tinted tile with
 * its title.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { OfferTagGreenIcon, PercentBadgeGreenIcon, TrophyIcon } from '@/icons/features/offerTags';
import { INK } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';

type ItemProps = { icon: ReactNode; title: string; marginTop?: number };

/**
 * marginTop is given as a positive overlap and negated here, so a larger value pulls the tile
 * further up under the icon. An overlap of responsiveWidth(2.5) against a top padding of
 * responsiveWidth(3.5) leaves about responsiveWidth(1) between icon and title.
 */
const Item = ({ icon, title, marginTop = responsiveWidth(1.25) }: ItemProps) => (
  <View style={styles.item}>
    <View style={styles.icon}>{icon}</View>
    <View style={[styles.tile, { marginTop: -marginTop }]}>
      <Text style={styles.title}>{title}</Text>
    </View>
  </View>
);

/** The benefits of an account. */
export const OfferTags = () => (
  <View style={styles.row}>
    <Item icon={<TrophyIcon size={responsiveWidth(7)} />} title="Exclusive Rewards" marginTop={responsiveWidth(2.5)} />
    <Item icon={<OfferTagGreenIcon size={responsiveWidth(6)} />} title="Early Access To Discounts" marginTop={responsiveWidth(2)} />
    <Item icon={<PercentBadgeGreenIcon size={responsiveWidth(7)} />} title="Personalised Offers" marginTop={responsiveWidth(2.5)} />
  </View>
);

/**
 * The icon's zIndex keeps it in front of the tile, which is drawn later. Its fixed height with
 * flex-end puts icons of different sizes on one base line. Stretched items with flexible tiles end
 * at the same bottom edge, even if one title takes more lines.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: responsiveWidth(2) },
  item: { flex: 1, alignSelf: 'stretch', alignItems: 'center' },
  icon: { zIndex: 1, height: responsiveWidth(7), justifyContent: 'flex-end' },
  tile: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: responsiveWidth(3.5),
    paddingBottom: responsiveWidth(2),
    paddingHorizontal: responsiveWidth(1),
    borderRadius: 8,
    backgroundColor: '#EEF6F2BF',
  },
  title: { fontFamily: 'demi', fontSize: getDynamicWidth(12), textAlign: 'center', color: INK },
});
