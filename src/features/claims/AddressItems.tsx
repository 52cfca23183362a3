/*
 * Shows saved addresses as rows, in a plain look or with radio buttons, above a button for another
 * address. Nothing is stored here: a press hands the address to the parent's `onPress`, and the
 * new `shippingAddress` marks the chosen row on the next render. Editing leads to another screen,
 * which gets the same `onPress` as its callback if the edited row is the chosen one. Both looks
 * share one row component, so a change there affects both.
 */
import { Pressable, ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppText } from '@/components/AppText';
import { GenericButton } from '@/components/buttons';
import { RadioPicture } from '@/components/choices/RadioButton';
import { Title } from '@/components/choices/Title';
import { EditSquareIcon } from '@/icons/features/account';
import { ChevronLeftIcon } from '@/icons/features/navigation';
import { useGo } from '@/navigation/go';
import type { UserAddress } from '@/records';
import { FAINT, INK, LINE, MUTED, PINK } from '@/utils/colors';
import { getDynamicWidth, responsiveHeight, responsiveWidth } from '@/utils/sizing';
import { joined, nameOf, pincodeOf } from '../addresses/addressHelpers';

type RowProps = {
  item: UserAddress;
  index: number;
  /** The chosen address, compared by its id. */
  shippingAddress?: UserAddress | null;
  /** Without it the rows can't be chosen. */
  onPress?: (address: UserAddress) => void;
  hideEdit?: boolean;
};

/**
 * `hasRadio` isn't part of `RowProps`, so users of the exported items can't set it by type; each
 * item fixes its own look.
 */
function Row({ item, index, shippingAddress, onPress, hideEdit, hasRadio }: RowProps & { hasRadio?: boolean }) {
  const go = useGo();
  const id = `address_list_item_${index}`;
  // Without the check for undefined, an address that has no id would count as chosen while nothing
  // is chosen, as undefined equals undefined.
  const isChosen = item.id !== undefined && shippingAddress?.id === item.id;
  // With a radio button the two address lines share one line, such as "12 Lake View, MG Road";
  // otherwise each gets its own.
  const street = joined([item.address1, item.address2?.trim()], hasRadio ? ', ' : '\n');
  // The chosen address is used as it is after the edit.
  const edit = () => go.to('NewAddress', { data: { isEdit: true, address: item, onAddressEdited: isChosen ? onPress : undefined } });
  const place = joined([joined([item.city, item.province]), pincodeOf(item)], hasRadio ? ' - ' : ' -  ');
  // The edit button lies beside the row's `Pressable`, not inside it, so pressing it doesn't
  // choose the address. It also keeps working when the row is disabled for lack of `onPress`.
  return (
    <View style={hasRadio ? styles.ruled : [styles.plain, isChosen && styles.framed]}>
      <Pressable
        testID={id}
        {...(onPress && { role: 'radio', 'aria-checked': isChosen })}
        disabled={!onPress}
        onPress={() => onPress?.(item)}
        style={[styles.row, !hasRadio && styles.inset]}>
        {hasRadio && <RadioPicture active={isChosen} />}
        <View style={styles.lines}>
          <AppText testID={`${id}_name`} font="demi" size={16}>
            {nameOf(item)}
          </AppText>
          <AppText testID={`${id}_sub`} line={20} color={hasRadio ? MUTED : INK}>
            {joined([street, place], '\n')}
          </AppText>
        </View>
      </Pressable>
      {!hideEdit && (
        <Pressable role="button" aria-label="Edit" onPress={edit} style={styles.edit}>
          <EditSquareIcon selectedColor={INK} />
        </Pressable>
      )}
    </View>
  );
}

export const SimpleAddressItem = (props: RowProps) => <Row {...props} />;

export const ReturnAddressItem = (props: RowProps) => <Row {...props} hasRadio />;

/**
 * `item` and `index` are left out because the list supplies them for each row.
 */
type AddressItemsProps = Omit<RowProps, 'item' | 'index'> & {
  list: UserAddress[];
  /**
   * Called by the button below the rows, in either look.
   */
  switchNewAddress: () => void;
  showTitle?: boolean;
  /** For a sheet: limits the height, so that the rows scroll. */
  removeContainerStyles?: boolean;
  /**
   * Applied last, so it overrides the frame and the height limit.
   */
  customStyles?: StyleProp<ViewStyle>;
  newAddressText?: string;
  /** Rows with radio buttons, above an outlined button. */
  returnMode?: boolean;
};

/** A list of saved addresses to choose from. The parent keeps the choice. */
export function AddressItems(props: AddressItemsProps) {
  // What remains in `row` goes to every row unchanged: `shippingAddress`, `onPress` and
  // `hideEdit`. A new prop for the list alone must be taken out here, or it would be passed on to
  // the rows too.
  const {
    list,
    switchNewAddress,
    showTitle = true,
    removeContainerStyles,
    customStyles,
    newAddressText = 'Deliver to another address',
    returnMode,
    ...row
  } = props;
  // Both candidates are defined outside the component, so their identity is stable. One created
  // during rendering would make React mount all rows again each time.
  const Item = returnMode ? ReturnAddressItem : SimpleAddressItem;
  // The button stands outside the `ScrollView`, so it doesn't scroll away with a long list.
  return (
    <>
      {showTitle && <Title title="1. Shipping Address" />}
      <View style={[styles.frame, removeContainerStyles && styles.compact, customStyles]}>
        <ScrollView role="radiogroup" showsVerticalScrollIndicator={false} keyboardShouldPersistTaps="handled">
          {list.map((item, index) => (
            <Item key={index} {...row} item={item} index={index} />
          ))}
        </ScrollView>
        {returnMode ? (
          <GenericButton
            title={newAddressText}
            onPress={switchNewAddress}
            textColor={PINK}
            backgroundColor="white"
            borderRadius={6}
            marginTop={16}
            buttonStyles={styles.outlined}
          />
        ) : (
          <Pressable testID="address_add_new_button" role="button" onPress={switchNewAddress} style={styles.another}>
            <AppText font="demi">{newAddressText}</AppText>
            <ChevronLeftIcon width={42} height={42} style={styles.turned} />
          </Pressable>
        )}
      </View>
    </>
  );
}

/**
 * Worked out once, when the module loads. Rows, edit button and the button for another address
 * share it, so their spacing stays in step.
 */
const INSET = getDynamicWidth(12);

/**
 * `plain` already has a border of the same width, mostly transparent, so `framed` only changes
 * colours and corners and the row doesn't shift when chosen. `compact` also replaces the side
 * margin of `frame`.
 */
const styles = StyleSheet.create({
  frame: { flexShrink: 1, marginHorizontal: responsiveWidth(5) },
  compact: { maxHeight: responsiveHeight(70), marginHorizontal: getDynamicWidth(20) },
  plain: { borderWidth: 1, borderColor: 'transparent', borderBottomColor: LINE },
  framed: { borderColor: 'black', borderBottomColor: 'black', borderRadius: 4 },
  ruled: { borderBottomWidth: 1, borderBottomColor: FAINT },
  row: { flexDirection: 'row', gap: INSET, paddingVertical: INSET },
  inset: { paddingHorizontal: INSET },
  lines: { flex: 1, gap: 4 },
  edit: { position: 'absolute', right: 0, bottom: 0, padding: INSET },
  another: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: 6, paddingLeft: INSET },
  turned: { transform: [{ rotate: '180deg' }] },
  outlined: { borderWidth: 1, borderColor: PINK },
});
