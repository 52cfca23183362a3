/*
 * Draws a row of squares, one for each place in the box, with the chosen products first and
 * numbered placeholders after them. The parent owns the selection: a tap on a cancel icon just
 * reports the product through removeProduct, and the row changes when new props arrive.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { getPinkCancelSvg } from '@/icons/library/controls';
import { Picture } from '@/platform/Picture';
import type { ProductMini } from '@/records';
import { EDGE, FAINT, MUTED, PAPER } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';

export type ProdsPreviewProps<Product extends ProductMini> = {
  /** One entry for each unit. */
  selectedProds?: Product[] | null;
  boxConfig?: { max_prod?: number } | null;
  /**
   * Receives the product, not its slot. When a product fills two slots, the parent decides which
   * unit goes.
   */
  removeProduct?: (product: Product) => void;
};

/** The slots of a box that the shopper fills herself. */
export function ProdsPreviewComp<Product extends ProductMini>({ selectedProds, boxConfig, removeProduct }: ProdsPreviewProps<Product>) {
  // Without a chosen product there is no strip, not even a row of empty slots.
  if (!selectedProds?.length) return null;
  // The length comes from the box, not from the selection. With max_prod 4 and two products, slots
  // 0 and 1 are filled and the others read "item 3" and "item 4". Products beyond max_prod are not
  // drawn, and without a max_prod there are no slots.
  const slots = Array.from({ length: boxConfig?.max_prod ?? 0 }, (_, at): Product | undefined => selectedProds[at]);
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={styles.slots}>
      {slots.map((product, at) => (
        <View key={at} style={styles.joined}>
          {at > 0 && <View style={styles.joint} />}
          {product ? (
            <View>
              <Picture source={product.image_url ?? ''} contentFit="cover" style={styles.slot} />
              <Pressable
                role="button"
                aria-label={`Remove ${product.title ?? 'item'}`}
                hitSlop={5}
                onPress={() => removeProduct?.(product)}
                style={styles.cancel}>
                <SvgImage svg={getPinkCancelSvg()} width={18} height={18} />
              </Pressable>
            </View>
          ) : (
            <View style={[styles.slot, styles.free]}>
              <AppText size={11} color={MUTED}>{`item ${at + 1}`}</AppText>
            </View>
          )}
        </View>
      ))}
    </ScrollView>
  );
}

const SIDE = getDynamicWidth(52);

/**
 * The strip is positioned with its bottom at the top edge of its parent, so it takes no room in
 * the layout.
 */
const styles = StyleSheet.create({
  strip: { position: 'absolute', bottom: '100%', left: 0, right: 0, backgroundColor: PAPER },
  slots: { flexGrow: 1, justifyContent: 'center', padding: getDynamicWidth(12) },
  joined: { flexDirection: 'row', alignItems: 'center' },
  joint: { width: getDynamicWidth(16), height: 1, backgroundColor: EDGE },
  slot: { width: SIDE, height: SIDE, borderRadius: 6 },
  free: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderStyle: 'dashed', borderColor: FAINT },
  cancel: { position: 'absolute', top: -7, right: -7 },
});
