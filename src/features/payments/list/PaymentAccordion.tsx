/*
 * Draws the frame that the folding blocks of the payment list share: a header that can be pressed
 * and, while open, the content below it. Whether it is open is decided outside, by `expanded`; a
 * press only calls `toggleExpanded`, so the list can keep at most one block open. The block's
 * title also picks the picture of providers in the header.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { settings } from '@/config/settings';
import { getArrowDownWhiteXml, getArrowUpWhiteXml } from '@/icons/library/controls';
import { getNetBankingImagesSvg, getUpiImagesSvg, getWalletImagesSvg } from '@/icons/library/paymentLogos';
import { Picture } from '@/platform/Picture';
import { GREY, LINE, MIST } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { DeliveryNote } from './PGItem';
import { list, OFFER_GREEN } from './styles';

/**
 * Keyed by the block's title, so a title changed in only one place loses its picture. A title
 * without an entry, such as "Cards", gets none.
 */
const PROVIDERS: Record<string, (() => string) | undefined> = {
  UPI: getUpiImagesSvg,
  Netbanking: getNetBankingImagesSvg,
  Wallet: getWalletImagesSvg,
};
/**
 * How many providers the picture accounts for; only those beyond it are counted in the disc. Five
 * banks give "+2", three give no disc.
 */
const PICTURED = 3;

/** A picture of the method's providers, and how many more there are. */
function TitleIconsList({ type, count }: { type: string; count: number }) {
  const picture = PROVIDERS[type];
  return (
    <View aria-hidden style={styles.providers}>
      {picture && <SvgImage svg={picture()} width={58} height={26} />}
      {type === 'Pay Later' && (
        <View style={styles.disc}>
          <Picture bare source={settings.simplLogoUrl} style={styles.lender} />
        </View>
      )}
      {count > PICTURED && (
        <View style={[styles.disc, styles.more]}>
          <AppText size={10} color={GREY}>
            +{count - PICTURED}
          </AppText>
        </View>
      )}
    </View>
  );
}

/** What the list gives to each of its blocks. */
export type BlockProps = { expanded: boolean; toggleExpanded: () => void; icon: ReactNode; offer?: string };

type PaymentAccordionProps = BlockProps & { title: string; providers?: number; deliverySpeed?: string; children: ReactNode };

/** A block of the payment list: its header, and its content while it is open. */
export function PaymentAccordion({ title, expanded, toggleExpanded, icon, offer, providers = 0, deliverySpeed, children }: PaymentAccordionProps) {
  // `children` exist only while the block is open. Closing unmounts them, so what must outlast
  // that belongs outside, as the card's details do in `choice`. The offer is shown only while the
  // block is closed, the delivery note only while it is open.
  return (
    <View>
      <Pressable
        role="button"
        aria-expanded={expanded}
        onPress={toggleExpanded}
        style={({ pressed }) => [list.row, !expanded && list.ruled, pressed && list.pressed]}>
        {icon}
        <View style={list.texts}>
          <AppText size={16} numberOfLines={1}>
            {title}
          </AppText>
          {!expanded && !!offer && (
            <AppText size={12} color={OFFER_GREEN} numberOfLines={1}>
              {offer}
            </AppText>
          )}
        </View>
        <TitleIconsList type={title} count={providers} />
        <SvgImage svg={expanded ? getArrowUpWhiteXml() : getArrowDownWhiteXml()} width={22} height={22} />
      </Pressable>
      {expanded && <DeliveryNote text={deliverySpeed} />}
      {expanded && <View style={list.panel}>{children}</View>}
    </View>
  );
}

/**
 * Worked out once, when the module loads. The radii below are half of these sizes, which makes the
 * discs round.
 */
const DISC = getDynamicWidth(24);
const LENDER = getDynamicWidth(18);

/**
 * The "+" disc moves left by a quarter of its width, so it overlaps what stands before it.
 */
const styles = StyleSheet.create({
  providers: { flexDirection: 'row', alignItems: 'center' },
  disc: { width: DISC, height: DISC, alignItems: 'center', justifyContent: 'center', borderRadius: DISC / 2, borderWidth: 0.5, borderColor: LINE },
  lender: { width: LENDER, height: LENDER, borderRadius: LENDER / 2 },
  more: { marginLeft: -DISC / 4, backgroundColor: MIST },
});
