/*
 * Shows the coins earned with an order on a card that opens to the addresses and the bill. The
 * coins come from the bill's cashback, and a single open state switches both the button's look and
 * the details. Missing data drops out piece by piece: an address, a line of it or the bill can be
 * absent without affecting the rest.
 */
import { useState } from 'react';
import { LayoutAnimation, Pressable, StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { BillDetails, type Bill } from '@/features/bill';
import type { UserAddress } from '@/records';
import { GREY, LINE, MUTED, PINK } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';

/**
 * Leaves out empty and missing parts together with their separators, so no stray comma or blank
 * line remains.
 */
const joined = (between: string, ...parts: (string | undefined)[]) => parts.filter(Boolean).join(between);

function AddressItem({ title, address }: { title: string; address?: UserAddress | null }) {
  if (!address) return null;
  // City 'Pune', province 'MH', zipcode '411001' and country 'India' give 'Pune, MH- 411001,
  // India'. Without the province, the inner call returns just '411001', and the line is 'Pune,
  // 411001, India'. A line with no parts is '', which the outer join drops.
  const lines = [
    joined(' ', address.first_name, address.last_name),
    joined(', ', address.address1, address.address2),
    joined(', ', address.city, joined('- ', address.province, address.zipcode), address.country),
  ];
  return (
    <View style={styles.address}>
      <AppText font="demi">{title}</AppText>
      <AppText color={GREY} line={20}>
        {joined('\n', ...lines)}
      </AppText>
    </View>
  );
}

type PromoCoinCompProps = { billData?: Bill | null; shipping_address?: UserAddress | null; billing_address?: UserAddress | null };

/** The coins that the order earns. When opened, also its addresses and its bill. */
export function PromoCoinComp({ billData, shipping_address, billing_address }: PromoCoinCompProps) {
  // The hook has to stay above the early return, as React needs the same hooks in each render.
  const [isOpen, setOpen] = useState(false);
  // A missing cashback counts as 0, which hides the coins and the note about their crediting.
  const earnedCoins = billData?.cashbackAmount ?? 0;
  // If a link has opened the confirmation, only the order's name is known.
  if (!billData && !shipping_address && !billing_address) return null;

  const toggle = () => {
    // Must come before the state change, because it animates the next layout only.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setOpen(!isOpen);
  };
  // The text around the coins is rendered even when empty: it takes the free width and so keeps
  // the button at the right.
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <AppText style={styles.coins}>
          {earnedCoins > 0 && (
            <>
              🎉
              <Span font="demi" color={PINK}>
                {' '}
                {earnedCoins} RUVO coins{' '}
              </Span>
              earned
            </>
          )}
        </AppText>
        <Pressable role="button" aria-expanded={isOpen} aria-label="More Details" onPress={toggle} hitSlop={14} style={styles.toggle}>
          {isOpen ? (
            <View style={styles.minus} />
          ) : (
            <AppText color={PINK} style={styles.link}>
              + More Details
            </AppText>
          )}
        </Pressable>
      </View>
      {isOpen && (
        <>
          {earnedCoins > 0 && (
            <AppText size={12} color={MUTED}>
              (will be credited after delivery)
            </AppText>
          )}
          <View style={styles.rule} />
          <AddressItem title="Delivery Address" address={shipping_address} />
          <AddressItem title="Billing Address" address={billing_address} />
          {billData && <BillDetails data={billData} orderConfirmMode />}
        </>
      )}
    </View>
  );
}

/**
 * The toggle's minimum size of 24 matters when it shows the minus, which is just 2 high. With the
 * hit slop of 14 on each side, the touch area is at least 52 by 52.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: responsiveWidth(5), marginBottom: 20, padding: getDynamicWidth(16), borderRadius: 10, backgroundColor: 'white' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  coins: { flex: 1 },
  toggle: { minWidth: 24, minHeight: 24, alignItems: 'center', justifyContent: 'center' },
  minus: { width: 14, height: 2, borderRadius: 1, backgroundColor: PINK },
  link: { textDecorationLine: 'underline' },
  rule: { height: 1, marginTop: 12, backgroundColor: LINE },
  address: { gap: 4, marginTop: 16 },
});
