/*
 * Shows what a product costs: the current price, a struck former price, a discount badge and a tax
 * note. The caller passes in the amounts, and the remote configuration decides which price comes
 * first and, through `badgePercent`, whether a badge may appear. Nothing is stored here, so each
 * render works everything out from the props and the configuration. Gold pieces get their own tax
 * wording and a link that calls `onDetails`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { useRemoteConfig } from '@/config/remoteConfig';
import { getDownBlackSvgXml } from '@/icons/library/controls';
import type { ProductMini } from '@/records';
import { DARK_GREEN, GREY, MUTED, PALE_GREEN } from '@/utils/colors';
import { formatIndianCurrency } from '@/utils/format';
import { getDynamicWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import { ROW } from '../looks';
import type { Amount } from '../records';
import { badgePercent } from './priceRules';

/**
 * `product` may be missing; the piece then counts as not gold. `onDetails` is reached only from
 * the link on gold pieces.
 */
type PriceLineProps = { product?: ProductMini | null; price: Amount; mrp?: Amount; onDetails?: () => void };

/** Without the label that `testProps` adds, so that screen readers read the amount instead of the id. */
const idOnly = (id: string) => ({ testID: testProps(id).testID });

/** The price, the former price, and the note that taxes are included. */
export function PriceLine({ product, price, mrp, onDetails }: PriceLineProps) {
  // The whole configuration is kept because `badgePercent` reads its own switches from it.
  const remote = useRemoteConfig();
  const isGold = product?.jewellery_type === 'gold';
  // Any value other than 'mrp_price' puts the current price first.
  const isMrpFirst = remote.pdp_price_variant === 'mrp_price';
  const percent = badgePercent(product, mrp, price, remote);

  // The numeric test is needed besides `!!mrp`, because a text such as "0.00" is truthy and would
  // otherwise show a struck zero. For gold the line also runs through the rupee sign; for other
  // pieces only through the digits.
  const struck = !!mrp && Number(mrp) !== 0 && (
    <AppText size={16} color={MUTED} style={isGold && styles.struck} {...idOnly('product_page_mrp_text')}>
      ₹
      <Span style={styles.struck} {...idOnly('product_page_slashed_mrp_text')}>
        {formatIndianCurrency(mrp)}
      </Span>
    </AppText>
  );
  // `struck` has two possible places, of which `isMrpFirst` fills one. The badge tests `percent >
  // 0` because a bare 0 from `percent &&` would be rendered as text outside a text component,
  // which React Native rejects.
  return (
    <View style={styles.block}>
      <View style={styles.line}>
        {isMrpFirst && struck}
        <AppText font="bold" size={22} {...idOnly('product_page_real_price_text')}>
          ₹{formatIndianCurrency(price)}
        </AppText>
        {!isMrpFirst && struck}
        {percent > 0 && (
          <View style={styles.badge}>
            <AppText font="demi" size={12} color={DARK_GREEN}>{`${percent}% off`}</AppText>
          </View>
        )}
      </View>
      <View style={styles.line}>
        <AppText size={12} color={MUTED} {...idOnly('product_page_incl_tax_text')}>
          {isGold ? 'Price incl. of all taxes' : `${isMrpFirst ? 'MRP ' : ''}Incl. of all taxes`}
        </AppText>
        {isGold && (
          <Pressable role="button" hitSlop={12} onPress={() => onDetails?.()} style={styles.link}>
            <AppText font="demi" size={12}>
              View Details
            </AppText>
            <SvgImage svg={getDownBlackSvgXml()} width={8} height={6} />
          </Pressable>
        )}
      </View>
    </View>
  );
}

/**
 * The line may wrap, so long amounts push the badge to a second row instead of squeezing it.
 */
const styles = StyleSheet.create({
  block: { flex: 1, gap: getDynamicWidth(3) },
  line: { ...ROW, flexWrap: 'wrap', columnGap: getDynamicWidth(6), rowGap: 2 },
  struck: { textDecorationLine: 'line-through' },
  badge: { paddingHorizontal: 5, paddingVertical: 2, borderRadius: 4, backgroundColor: PALE_GREEN },
  link: { ...ROW, gap: 3, borderBottomWidth: StyleSheet.hairlineWidth, borderColor: GREY },
});
