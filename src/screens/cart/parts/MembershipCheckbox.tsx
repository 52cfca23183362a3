/*
 * Draws a checkbox that adds the membership to the order, and a second row with the price that
 * opens a grid of benefits. The two rows work independently: the checkbox passes the opposite of
 * `value` to `onChange` and leaves the state to the parent, while the expansion is local and lost
 * on unmount. The price and the benefits come from the store.
 */
import { useState } from 'react';
import { LayoutAnimation, Pressable, StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { CachedImage } from '@/components/pictures';
import { PlusBoxIcon } from '@/icons/features/cart';
import { CheckedBoxIcon } from '@/icons/features/checkBoxes';
import { ChevronDownIcon } from '@/icons/features/navigation';
import type { ZennoData } from '@/records';
import { useAppSelector } from '@/store';
import { GREY, PINK, WINE } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { report } from '../lineReports';

function Benefit({ point }: { point: ZennoData['points'][number] }) {
  // A benefit is either plain text or an object. Plain text becomes the title, with an empty
  // picture and subtitle that are then left out, so both forms share the markup below.
  const { imgUrl, title, subtitle } = typeof point === 'string' ? { title: point, imgUrl: '', subtitle: '' } : point;
  return (
    <View style={styles.tile}>
      {!!imgUrl && <CachedImage uri={imgUrl} style={styles.picture} />}
      <AppText font="demi" size={12} align="center">
        {title}
      </AppText>
      {!!subtitle && (
        <AppText size={11} color={GREY} align="center">
          {subtitle}
        </AppText>
      )}
    </View>
  );
}

/** Adds the membership to the order, and lists its benefits. */
export function MembershipCheckbox({ value, onChange }: { value: boolean; onChange: (isAdded: boolean) => void }) {
  // The price and the points are selected separately, so each selector returns a value that the
  // store already holds. A selector that built an object of both would return a new reference each
  // time and cause needless renders.
  const price = useAppSelector(({ zenno }) => zenno.price);
  const points = useAppSelector(({ zenno }) => zenno.points);
  const [isExpanded, setExpanded] = useState(false);
  const toggle = () => {
    // `isExpanded` still holds the state before the tap, so true means that this tap collapses the
    // list.
    report('DetailsView', { page: 'CartPage', type: 'Membership', actionType: isExpanded ? 'collapse' : 'expand' });
    // Must come before the state change, because it animates only the next layout, which is the
    // one that `setExpanded` causes. Other views that move in that layout are animated too.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setExpanded(!isExpanded);
  };
  // The index serves as the key because a plain-text benefit has no id. This holds as long as the
  // tiles keep no state of their own.
  return (
    <View style={styles.block}>
      <Pressable role="checkbox" aria-checked={value} testID="cart_membership_checkbox" onPress={() => onChange(!value)} style={styles.row}>
        <AppText font="bold" color={WINE} style={styles.mark}>
          OSTRA
        </AppText>
        <AppText font="demi" style={styles.words}>
          RUVO&apos;s loyalty program
        </AppText>
        {value ? <CheckedBoxIcon fill={PINK} width={24} height={24} /> : <PlusBoxIcon size={24} />}
      </Pressable>
      <Pressable role="button" aria-expanded={isExpanded} testID="cart_membership_toggle" onPress={toggle} style={styles.row}>
        <AppText style={styles.words}>
          Become a Member Today (<Span font="demi">at ₹{price})</Span>
        </AppText>
        <ChevronDownIcon clr="black" style={isExpanded && styles.turned} />
      </Pressable>
      {isExpanded && (
        <View style={styles.tiles}>
          {points.map((point, at) => (
            <Benefit key={at} point={point} />
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * Three tiles of 33% fill a row and the rest wrap: 5 benefits give a row of 3 and a centred row of
 * 2. The radius of the picture is half its side, 11 of 22, which makes it a circle, so change both
 * together.
 */
const styles = StyleSheet.create({
  block: { paddingVertical: 8, paddingHorizontal: responsiveWidth(5) },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 40 },
  mark: { letterSpacing: 1.5 },
  words: { flex: 1 },
  turned: { transform: [{ rotate: '180deg' }] },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: 14, paddingVertical: 10 },
  tile: { width: '33%', alignItems: 'center', gap: 4, paddingHorizontal: 4 },
  picture: { width: responsiveWidth(22), height: responsiveWidth(22), borderRadius: responsiveWidth(11) },
});
