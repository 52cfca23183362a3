/*
 * Lists how a price comes down: the struck price, a row for coins, cash and coupon where they
 * apply, then the final price and the extra benefit of a recharge. Nothing is subtracted here, so
 * the rows and the sums agree only as far as the server's figures do. `Deductions` picks the parts
 * from one config and hands them to the small layout components above it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WalletBestPrice } from '@/api/productPage';
import { AppText, Span } from '@/components/AppText';
import { CopyCodeComp } from '@/components/display/CopyCodeComp';
import { SvgImage } from '@/components/SvgImage';
import { getGreenRuvoCoinSvg, getNewRuvoCoinRSvg } from '@/icons/library/coins';
import { getNewWalletGetItForSvg, getWalletGreenSvg } from '@/icons/library/walletsAndGifts';
import { OFFER_TAG } from '@/icons/offerKinds';
import { xmlTemplate } from '@/icons/picture';
import { DARK_GREEN, GREY, LINE, MUTED, PAPER } from '@/utils/colors';
import { formatIndianCurrency, rupees } from '@/utils/format';
import { getDynamicWidth } from '@/utils/sizing';
import { showNativeAlert } from '@/utils/toast';
import { copyCode } from '../copyCode';
import { ROW } from '../looks';
import type { Amount } from '../records';
import { cartNote, isGiven, isPositive } from './walletRules';

/**
 * The alert appears only after `copyCode` reports success, so a failed copy never claims to have
 * worked.
 */
async function handleCopy(code: string) {
  if (await copyCode(code)) showNativeAlert('Coupon copied successfully');
}

/**
 * The children get the width that the icon leaves, so long text wraps. They sit in a view, not a
 * text, because the coupon row puts a copy button under its title.
 */
function Marked({ icon, children }: { icon: string; children: ReactNode }) {
  return (
    <View style={styles.marked}>
      <SvgImage svg={icon} width={22} height={22} />
      <View style={styles.words}>{children}</View>
    </View>
  );
}

/**
 * The minus sign is added here, so `amount` is expected without one. Coins and cash are tested
 * before they get here, but the coupon row depends only on its title and code, so its amount may
 * be missing and then counts as 0.
 */
function Deduction({ icon, amount, children }: { icon: string; amount?: Amount; children: ReactNode }) {
  return (
    <View style={styles.tile}>
      <View style={styles.wide}>
        <Marked icon={icon}>{children}</Marked>
      </View>
      <AppText font="demi" color={DARK_GREEN}>
        -{rupees(amount ?? 0)}
      </AppText>
    </View>
  );
}

/**
 * Takes the amount as finished text because the two sums are formatted differently: the final
 * price with `rupees`, the steal price with `formatIndianCurrency`. Both callers raise a negative
 * amount to 0 first, so -20 is shown as 0.
 */
function Sum({ title, amount, size }: { title: string; amount: string; size?: number }) {
  return (
    <View style={styles.sum}>
      <AppText font="demi" size={size}>
        {title}
      </AppText>
      <AppText font="demi" size={size}>{`= ${amount}`}</AppText>
    </View>
  );
}

const Rule = () => <View style={styles.rule} />;

/** The additional benefits of recharging the wallet. */
function ExtraBenefit({ config }: { config: WalletBestPrice }) {
  // `coins` is the cashback in `discount_amount` here, not the coins used up that carry the same
  // name in `Deductions`. The `!!` tests below matter: a bare 0 or empty string would be rendered
  // as a child of a view, and React Native allows text only inside a text component.
  const { extra_benefit_recharge_amount: recharge, extra_benefit_cashback: cashback, discount_amount: coins, discount_percentage: rate } = config;
  return (
    <>
      <AppText font="demi">Extra benefit</AppText>
      {!!(recharge || cashback) && (
        <View style={styles.benefits}>
          {!!recharge && (
            <Marked icon={getWalletGreenSvg()}>
              <AppText>{recharge}</AppText>
            </Marked>
          )}
          {!!cashback && (
            <Marked icon={getGreenRuvoCoinSvg()}>
              <AppText>{cashback}</AppText>
            </Marked>
          )}
        </View>
      )}
      {!!coins && !!rate && (
        <AppText color={GREY}>
          Receive <Span font="demi">{coins} RUVO Coins</Span> as {rate} Instant Cashback
        </AppText>
      )}
      {isGiven(config.steal_the_deal_price) && (
        <>
          <Rule />
          <Sum title="Steal This Deal" amount={`₹${formatIndianCurrency(Math.max(0, Number(config.steal_the_deal_price)), true, 1)}`} size={16} />
        </>
      )}
    </>
  );
}

/** The price, its deductions, and what is left to pay. All amounts come from the server. */
export function Deductions({ config, price }: { config: WalletBestPrice; price: number }) {
  const { promotional_wallet_used: coins, primary_wallet_used: cash, discount_title: title, discount_code: code } = config;
  // Also moves the line around the final price. Without the extra part it stands above that price,
  // closing the deductions; with it, it stands below and separates the price from the extra
  // benefit.
  const hasExtra = !!config.show_wallet_recharge_extra;
  // Shown only together with a coupon row. For a coupon of 200 and no cash it reads "Discount
  // coupon can be added at cart".
  const note = cartNote(config);
  return (
    <View style={styles.card}>
      <AppText color={GREY} align="right">
        Price <Span style={styles.struck}>{rupees(price)}</Span>
      </AppText>
      {isPositive(coins) && (
        <Deduction icon={getNewRuvoCoinRSvg()} amount={coins}>
          <AppText>RUVO Coins</AppText>
        </Deduction>
      )}
      {isPositive(cash) && (
        <Deduction icon={getNewWalletGetItForSvg()} amount={cash}>
          <AppText>RUVO Cash</AppText>
        </Deduction>
      )}
      {!!title && !!code && (
        <>
          <Deduction icon={xmlTemplate(OFFER_TAG)} amount={config.discount_coupon_amount}>
            <AppText font="demi">{title}</AppText>
            <CopyCodeComp couponCode={code} onPress={() => handleCopy(code)} isGetItFor />
          </Deduction>
          {!!note && (
            <AppText size={12} color={MUTED}>
              {note}
            </AppText>
          )}
        </>
      )}
      {isGiven(config.final_price) && (
        <>
          {!hasExtra && <Rule />}
          <Sum title="Final price" amount={rupees(Math.max(0, Number(config.final_price)))} />
          {hasExtra && <Rule />}
        </>
      )}
      {hasExtra && <ExtraBenefit config={config} />}
    </View>
  );
}

const SPACE = getDynamicWidth(12);

const styles = StyleSheet.create({
  card: { gap: SPACE, padding: SPACE, borderRadius: 12, backgroundColor: PAPER },
  struck: { textDecorationLine: 'line-through' },
  tile: { ...ROW, gap: SPACE, padding: SPACE, borderRadius: 10, backgroundColor: 'white', boxShadow: '0 1px 3px rgba(0, 0, 0, 0.08)' },
  wide: { flex: 1 },
  marked: { ...ROW, gap: getDynamicWidth(10) },
  words: { flex: 1, alignItems: 'flex-start', gap: 6 },
  sum: { ...ROW, justifyContent: 'space-between' },
  rule: { height: 1, backgroundColor: LINE },
  benefits: { gap: SPACE, padding: SPACE, borderWidth: 1, borderColor: '#A6E9C5', borderRadius: 10, backgroundColor: 'white' },
});
