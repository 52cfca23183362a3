/*
 * Draws one saved address with its "Edit" and "Delete" links. "Edit" navigates to the form by
 * itself, while selecting and deleting are left to the parent through `onPress` and `onDelete`.
 * The parent also reports a running deletion with `deleteLoading`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Spinner } from '@/components/spinners/Spinner';
import { useGo } from '@/navigation/go';
import type { UserAddress } from '@/records';
import { GREY, LINE, PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { joined, nameOf, pincodeOf } from './addressHelpers';

type SimpleAddressItemProps = {
  item: UserAddress;
  /**
   * The position in the list, used just for the test IDs, which therefore move to another address
   * when the list changes.
   */
  index: number;
  /**
   * Without it the text can't be pressed.
   */
  onPress?: () => void;
  /** Called before "Edit" opens the form. */
  close?: () => void;
  hideEdit?: boolean;
  hideBottomLine?: boolean;
  /** Without it there is no "Delete". */
  onDelete?: () => void;
  /**
   * Hides "Edit" and puts a spinner in place of "Delete", so that neither can be pressed while the
   * deletion runs.
   */
  deleteLoading?: boolean;
};

/**
 * Defined outside the row, as a component created during each render would be mounted anew each
 * time. The spinner uses the same `link` style, which keeps the column's minimum size.
 */
const Link = ({ title, ...button }: { title: string; testID: string; onPress: () => void }) => (
  <Pressable {...button} role="button" style={styles.link}>
    <AppText font="demi" style={styles.underlined}>
      {title}
    </AppText>
  </Pressable>
);

/** A row of the address book. */
export function SimpleAddressItem({ item, index, onPress, close, hideEdit, hideBottomLine, onDelete, deleteLoading }: SimpleAddressItemProps) {
  const go = useGo();
  const id = `address_item_${index}`;
  const edit = () => {
    close?.();
    go.to('NewAddress', { data: { isEdit: true, address: item } });
  };
  // The inner joins build the last line and the outer one stacks the lines. "Flat 4", a blank
  // second line, "Mumbai", "Maharashtra" and "400050" give "Flat 4" above "Mumbai, Maharashtra -
  // 400050". Without `trim`, the blank line would pass the filter in `joined` and leave a gap.
  return (
    <View testID={id} style={[styles.row, !hideBottomLine && styles.ruled]}>
      <Pressable disabled={!onPress} onPress={onPress} style={styles.lines}>
        <AppText testID={`${id}_name`} font="demi" size={16}>
          {nameOf(item)}
        </AppText>
        <AppText testID={`${id}_sub`} line={20} color={GREY}>
          {joined([item.address1, item.address2?.trim(), joined([joined([item.city, item.province]), pincodeOf(item)], ' - ')], '\n')}
        </AppText>
      </Pressable>
      <View>
        {!hideEdit && !deleteLoading && <Link title="Edit" testID={`${id}_edit_button`} onPress={edit} />}
        {onDelete &&
          (deleteLoading ? (
            <Spinner size="small" color={PINK} style={styles.link} />
          ) : (
            <Link title="Delete" testID={`${id}_delete_button`} onPress={onDelete} />
          ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, marginHorizontal: getDynamicWidth(20), paddingVertical: getDynamicWidth(8) },
  ruled: { borderBottomWidth: 1, borderBottomColor: LINE },
  lines: { flex: 1, gap: 4, paddingVertical: getDynamicWidth(10) },
  link: { minWidth: 52, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
  underlined: { textDecorationLine: 'underline' },
});
