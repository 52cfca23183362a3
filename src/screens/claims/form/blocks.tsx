/*
 * The shared building blocks of the claim forms: a white titled section, the card of an ordered
 * item, and two ready sections for the policy's points and the pickup address. They hold no state
 * and draw what they are given. The other form sections wrap their content in `Block`, so a change
 * to its spacing shows in all of them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CachedImage } from '@/components/pictures/CachedImage';
import { SimpleAddressItem } from '@/features/claims/AddressItems';
import { GUTTER } from '@/features/claims/parts';
import type { UserAddress } from '@/records';
import type { OrderLineItem } from '@/records/orders';
import { BLUE, PAPER } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { Points } from '../Page';

export function Block({ title, subTitle, children }: { title?: string; subTitle?: string; children: ReactNode }) {
  // The `!!` matters for an empty subtitle: a bare empty string would be rendered as a child of
  // the View, and React Native accepts text only inside a Text.
  return (
    <View style={styles.block}>
      <View style={styles.titles}>
        <AppText role="heading" font="demi" style={styles.capitals}>
          {title}
        </AppText>
        {!!subTitle && (
          <AppText size={12} color={BLUE}>
            {subTitle}
          </AppText>
        )}
      </View>
      {children}
    </View>
  );
}

export function BasicProductCard({ item }: { item: OrderLineItem }) {
  return (
    <View style={styles.card}>
      <CachedImage uri={item.src} style={styles.picture} />
      <View style={styles.words}>
        <AppText line={20}>{item.title}</AppText>
        <AppText font="demi" size={16}>
          ₹{item.price}
        </AppText>
      </View>
    </View>
  );
}

export const InformationComp = ({ returnType }: { returnType: { title?: string; points?: unknown } }) => (
  <Block title={returnType.title}>
    <Points points={returnType.points} />
  </Block>
);

/**
 * An order without an address still gets the section, as null and undefined both become an empty
 * record.
 */
export const PickupAddressComp = ({ shippingAddress }: { shippingAddress?: UserAddress | null }) => (
  <Block title="Pickup Address">
    <SimpleAddressItem item={shippingAddress ?? {}} index={0} hideEdit />
  </Block>
);

/**
 * Computed once at load, like the picture's sizes below, so it doesn't follow a later change of
 * the window's width.
 */
const GAP = responsiveWidth(3);

const styles = StyleSheet.create({
  block: { gap: GAP, padding: GUTTER, backgroundColor: 'white' },
  titles: { gap: 4 },
  capitals: { textTransform: 'uppercase', letterSpacing: 0.5 },
  card: { flexDirection: 'row', gap: GAP, paddingBottom: GAP, borderBottomWidth: 1, borderBottomColor: PAPER },
  picture: { width: responsiveWidth(25), height: responsiveWidth(25), borderRadius: responsiveWidth(2.5) },
  words: { flex: 1, justifyContent: 'space-between', paddingVertical: 4 },
});
