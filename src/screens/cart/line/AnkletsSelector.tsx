/*
 * Lets the shopper switch an anklet line to another variant of the same product. The product's
 * variants are loaded under its id, their titles fill the dropdown, and the chosen title is mapped
 * back to a variant. The cart changes only after a duplicate check and a stock check have both
 * passed.
 */
import { StyleSheet, View } from 'react-native';
import { dataOf } from '@/api/answers';
import { ProductApi } from '@/api/products';
import { AppText } from '@/components/AppText';
import { useAction, useOptional } from '@/components/async';
import { DropdownComponent } from '@/components/dropdown';
import type { CartItem, Variant } from '@/records';
import { GREY } from '@/utils/colors';
import { getDynamicWidth, width } from '@/utils/sizing';
import { showAlert } from '@/utils/toast';
import type { CartActions } from '../cartActions';
import { fetchLineStock } from '../stock';

const USUAL_OPTIONS = ['Single', 'Pair'];

const titleOf = (variant: Variant) => variant.title || 'Unknown';
const getOptions = async ({ id }: CartItem) => (await dataOf(ProductApi.fetchProductDetails({ id }))).variants ?? [];

/** Chooses between one anklet and a pair. */
export function AnkletsSelector({ actions, item }: { actions: CartActions; item: CartItem }) {
  // While there is no list, `variants` is nullish: the dropdown then offers the usual two titles,
  // and a choice makes the handler below fetch the variants itself.
  const { data: variants } = useOptional(`${item.id}`, () => getOptions(item), null);

  const handleOptionChange = useAction(async (title: string) => {
    const variant = (variants ?? (await getOptions(item))).find((option) => titleOf(option) === title);
    if (!variant) return;
    // Checked before the stock request, so a variant that already has a line, including the one
    // now selected, costs no request and can't end up on two lines.
    if (actions.lines().some((line) => line.variant?.id === variant.id)) return showAlert('This variant is already present in the cart.');
    if ((await fetchLineStock({ ...item, variant })).isGranted) actions.updateVariant(item, variant);
    else showAlert('Selected variant is out of stock');
  });

  return (
    <View style={styles.row}>
      <AppText size={13} color={GREY}>
        Style
      </AppText>
      <DropdownComponent
        isAnklets
        options={variants?.map(titleOf) ?? USUAL_OPTIONS}
        selectedVal={item.variant?.title}
        width={width > 375 ? 40 : 30}
        onValueChange={handleOptionChange.run}
      />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: getDynamicWidth(10) } });
