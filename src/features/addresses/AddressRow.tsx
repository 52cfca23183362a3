/*
 * Draws one address in a frame, as a plain block or as a choice in a list. The name and the grey
 * lines from `linesOf` are built once as `content`, then placed in a radio `Pressable` if there is
 * an `onSelect`, otherwise in a plain `View`. The link sits beside that body and not inside it, so
 * that pressing it doesn't also select the address.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { RadioPicture } from '@/components/choices/RadioButton';
import type { UserAddress } from '@/records';
import { GREY, ORANGE, PINK } from '@/utils/colors';
import { capitalizeWords } from '@/utils/format';
import { getDynamicWidth } from '@/utils/sizing';
import { joined, nameOf } from './addressHelpers';

type AddressRowProps = {
  item: UserAddress;
  /**
   * Fills the radio button in either case, but tints the frame only together with `onSelect`.
   */
  isCurrent?: boolean;
  /** Shows only the name and one line, without a radio button. */
  isBrief?: boolean;
  isLoyalty?: boolean;
  /** Makes the row a choice in a list, in which the current one is tinted. */
  onSelect?: (address: UserAddress) => void;
  /** The link at the right, "Change" or "Edit". */
  link?: [title: string, onPress: () => void];
};

function linesOf({ address1, city, province, country, country_code, phone }: UserAddress, isBrief?: boolean) {
  if (isBrief) return [joined([address1, city, province, country, phone])];
  // The filter drops lines that would be empty. "Mumbai", no province and "India" give "Mumbai,
  // India". The check of `phone` comes first because "Mobile:" would otherwise stand alone.
  return [address1, joined([city, province, country]), phone && joined(['Mobile:', country_code, phone], ' ')].filter(Boolean);
}

/** A framed address: the card of the checkout, and a row in the sheets where an address is chosen. */
export function AddressRow({ item, isCurrent = false, isBrief, isLoyalty, onSelect, link }: AddressRowProps) {
  const content = (
    <>
      {!isBrief && <RadioPicture active={isCurrent} size={20} isLoyalty={isLoyalty} />}
      <View style={styles.lines}>
        <AppText font="demi" line={20} numberOfLines={1}>
          {capitalizeWords(nameOf(item) || item.full_name || '')}
        </AppText>
        {linesOf(item, isBrief).map((line, index) => (
          <AppText key={index} size={13} line={18} color={GREY} numberOfLines={isBrief ? 1 : undefined}>
            {line}
          </AppText>
        ))}
      </View>
    </>
  );
  // Later styles win: `chosen` replaces the black border, while `chosenGold` sets just a
  // background and so keeps the orange border of `gold`.
  return (
    <View style={[styles.frame, isLoyalty && styles.gold, !!onSelect && isCurrent && (isLoyalty ? styles.chosenGold : styles.chosen)]}>
      {onSelect ? (
        <Pressable role="radio" aria-checked={isCurrent} onPress={() => onSelect(item)} style={styles.body}>
          {content}
        </Pressable>
      ) : (
        <View style={styles.body}>{content}</View>
      )}
      {link && (
        <Pressable role="button" onPress={link[1]} style={[styles.link, isBrief && styles.middle]}>
          <AppText font="demi" line={20} color={isLoyalty ? 'black' : PINK}>
            {link[0]}
          </AppText>
        </Pressable>
      )}
    </View>
  );
}

/**
 * Shared by the body and the link, so that the link stands level with the name.
 */
const INSET = getDynamicWidth(14);

const styles = StyleSheet.create({
  frame: { flexDirection: 'row', borderWidth: 0.5, borderColor: 'black', borderRadius: 10 },
  gold: { borderColor: ORANGE },
  chosen: { borderColor: PINK, backgroundColor: '#E9708A0D' },
  chosenGold: { backgroundColor: 'rgba(255, 252, 223, 0.5)' },
  body: { flex: 1, minWidth: 0, flexDirection: 'row', gap: getDynamicWidth(10), padding: INSET },
  lines: { flex: 1, minWidth: 0, gap: 2 },
  link: { alignSelf: 'flex-start', padding: INSET, paddingLeft: 4 },
  middle: { alignSelf: 'center' },
});
