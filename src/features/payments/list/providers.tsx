/*
 * Renders the banks, wallets or lenders of a payment method as pressable entries, in the form of
 * tiles, cards or ruled rows. The three exported components hand their `Providers` to `Entries`,
 * which derives an option string per entry, compares it with `activeGateway` to find the chosen
 * one and passes the same string to `onSelect` on a press. No choice is kept here: an entry looks
 * chosen once the caller passes the new `activeGateway`.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppText } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { ThreeDotsIcon } from '@/icons/features/payment';
import { getArrowDownWhiteXml } from '@/icons/library/controls';
import { Picture } from '@/platform/Picture';
import type { BankEntry } from '@/records/purchase';
import { MIST, PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { SIMPL, type GatewayOption } from '../options';
import { PaymentAccordion, type BlockProps } from './PaymentAccordion';
import { GAP, GUTTER, list, OFFER_GREEN } from './styles';

/** Banks, wallets or lenders of one method. */
type Providers = {
  method: string;
  entries: BankEntry[];
  activeGateway: GatewayOption | null;
  loading: boolean;
  onSelect: (option: GatewayOption) => void;
};

/**
 * Method "razorpay_netbanking" with code "HDFC" gives "razorpay_netbanking:HDFC", from which
 * `codeOf` later takes "HDFC". Simpl's option has no code, because `gatewayOf` compares the whole
 * string with `SIMPL`.
 */
const optionOf = (method: string, { code }: BankEntry) => (method === SIMPL ? SIMPL : `${method}:${code}`);

type EntryProps = {
  entry: BankEntry;
  picture?: ReactNode;
  hasArrow?: boolean;
  disabled: boolean;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
};

/**
 * `picture` takes the place of the logo. With neither, an empty view of the logo's size keeps the
 * titles aligned. The `!!` before `offer` matters, as React Native fails on an empty string that
 * is rendered outside a text.
 */
function Entry({ entry: { title, logo, offer }, picture, hasArrow, disabled, onPress, style }: EntryProps) {
  return (
    <Pressable role="button" disabled={disabled} onPress={onPress} style={({ pressed }) => [styles.entry, style, pressed && list.pressed]}>
      {picture ?? (logo ? <Picture bare source={logo} contentFit="contain" style={styles.logo} /> : <View style={styles.logo} />)}
      <View style={list.texts}>
        <AppText size={hasArrow ? 15 : 13} numberOfLines={1}>
          {title}
        </AppText>
        {!!offer && (
          <AppText size={11} color={OFFER_GREEN} numberOfLines={1}>
            {offer}
          </AppText>
        )}
      </View>
      {hasArrow && (
        <View style={styles.arrow}>
          <SvgImage svg={getArrowDownWhiteXml()} width={25} height={25} />
        </View>
      )}
    </Pressable>
  );
}

type EntriesProps = Providers & { hasArrow?: boolean; look: (isChosen: boolean, isLast: boolean) => StyleProp<ViewStyle> };

function Entries({ method, entries, activeGateway, loading, onSelect, hasArrow, look }: EntriesProps) {
  return entries.map((entry) => {
    const option = optionOf(method, entry);
    // The last entry is sought in the list that this component was given, so of eight banks cut to
    // five tiles the fifth counts as last. Tiles and cards ignore that flag; rows use it.
    const style = look(option === activeGateway, entry === entries.at(-1));
    return <Entry key={entry.code} entry={entry} hasArrow={hasArrow} disabled={loading} onPress={() => onSelect(option)} style={style} />;
  });
}

const asCard = (isChosen: boolean) => [list.card, isChosen && styles.outlined];
const asTile = (isChosen: boolean) => [asCard(isChosen), styles.tile];
/**
 * The rule separates a row from the next one, so the last row goes without it inside the bordered
 * box. A chosen last row still gets it, because `underlined` sets only a color and needs a border
 * to show it on.
 */
const asRow = (isChosen: boolean, isLast: boolean) => [(isChosen || !isLast) && list.ruled, isChosen && styles.underlined];

/**
 * Two tiles of 48.4% fit on a line, so five entries and the tile for the rest fill three lines.
 * With exactly five entries there is no sixth tile.
 */
const TILES = 5;

type NetBankingCompProps = { block: BlockProps; providers: Providers; title: string; moreText: string; onMore: () => void };

/** The first banks or wallets as tiles, and one that leads to all of them. */
export function NetBankingComp({ block, providers, title, moreText, onMore }: NetBankingCompProps) {
  const { entries, loading } = providers;
  return (
    <PaymentAccordion {...block} title={title} providers={entries.length}>
      <View style={styles.grid}>
        <Entries {...providers} entries={entries.slice(0, TILES)} look={asTile} />
        {entries.length > TILES && (
          <Entry
            entry={{ code: 'more', title: moreText }}
            picture={<ThreeDotsIcon width={21} height={21} fill="#96233E" />}
            disabled={loading}
            onPress={onMore}
            style={asTile(false)}
          />
        )}
      </View>
    </PaymentAccordion>
  );
}

export const PayLaterComp = ({ block, providers }: { block: BlockProps; providers: Providers }) => (
  <PaymentAccordion {...block} title="Pay Later" providers={providers.entries.length}>
    <Entries {...providers} hasArrow look={asCard} />
  </PaymentAccordion>
);

/** All banks or wallets under a title; nothing without any. */
export function ShowAllBanks({ title, ...providers }: Providers & { title: string }) {
  if (!providers.entries.length) return null;
  return (
    <View style={styles.all}>
      <AppText role="heading" font="demi" size={15}>
        {title}
      </AppText>
      <View style={styles.box}>
        <Entries {...providers} hasArrow look={asRow} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsiveWidth(2.2),
    minHeight: responsiveWidth(12.5),
    paddingHorizontal: responsiveWidth(2.5),
  },
  logo: { width: responsiveWidth(5), height: responsiveWidth(5) },
  arrow: { transform: [{ rotate: '270deg' }] },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: GAP },
  tile: { width: '48.4%' },
  outlined: { borderColor: PINK },
  underlined: { borderBottomColor: PINK },
  all: { gap: GAP, paddingHorizontal: GUTTER, paddingTop: GUTTER },
  box: { borderWidth: 1, borderColor: MIST, borderRadius: 8, overflow: 'hidden' },
});
