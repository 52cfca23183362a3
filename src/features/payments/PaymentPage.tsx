/*
 * Lays out the header, title, scrolling list and footer of a payment page, and lets `kind` switch
 * between the children and a full list. `kind` is also the key of the scroll view, so a switch
 * mounts a new one that starts at the top. The footer's measured height returns to the scroll view
 * as clearance, which keeps the last row from ending up behind it. A tap in a full list goes into
 * the shared `choice` first and then to `onPay`.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { SectionTitle } from '@/components/display/SectionTitle';
import { NewHeader } from '@/components/headers/NewHeader';
import { FieldScroll, OnKeyboard } from '@/platform/keyboard';
import { useChosenOption } from './choice';
import type { FullList, PaymentGatewaysProps } from './list/PaymentGateways';
import { ShowAllBanks } from './list/providers';
import { GUTTER } from './list/styles';
import { RZP_METHODS, type GatewayOption } from './options';

export type FullListProps = Pick<PaymentGatewaysProps, 'choice' | 'bankConfig' | 'onPay' | 'loading'>;

function AllProviders({ kind, choice, bankConfig, onPay, loading = false }: FullListProps & { kind: FullList }) {
  // Subscribes to the option here, so that a new choice renders these lists again but not the page
  // around them.
  const activeGateway = useChosenOption(choice);
  const onSelect = (option: GatewayOption) => {
    // Must come before `onPay`: the handler in `InAppPaymentModal` ignores its argument and reads
    // `choice.get()`, so it would otherwise hand over the previous option.
    choice.select(option);
    onPay(option);
  };
  const shared = { activeGateway, loading, onSelect };
  if (kind === 'wallet')
    return <ShowAllBanks {...shared} title="All Wallet Options" method={RZP_METHODS.wallets} entries={bankConfig?.wallet ?? []} />;
  return (
    <>
      <ShowAllBanks {...shared} title="Suggested Banks" method={RZP_METHODS.netbanking} entries={bankConfig?.suggestedBanks ?? []} />
      <ShowAllBanks {...shared} title="All Banks" method={RZP_METHODS.netbanking} entries={bankConfig?.netbanking ?? []} />
    </>
  );
}

const TITLES = { netBanking: 'NetBanking', wallet: 'Wallet' };

type PaymentPageProps = FullListProps & { kind: FullList | null; onBack: () => void; footer: ReactNode; children?: ReactNode };

/** The page of both payment modals. `kind` shows the full list of banks or wallets; without it, the children are shown. */
export function PaymentPage({ kind, onBack, footer, children, ...fullList }: PaymentPageProps) {
  const { bottom } = useSafeAreaInsets();
  // Zero until the first layout. A footer 80 high then makes the clearance 80 + `GUTTER`.
  const [footerHeight, setFooterHeight] = useState(0);
  return (
    <SafeAreaView style={styles.page}>
      <NewHeader showBack titleText="Payment" page="Payment" gobackCall={onBack} />
      <SectionTitle title={kind ? TITLES[kind] : 'Payment Options'} />
      <FieldScroll key={kind} clearance={footerHeight + GUTTER} contentContainerStyle={styles.content}>
        {kind ? <AllProviders {...fullList} kind={kind} /> : children}
      </FieldScroll>
      <OnKeyboard restsAt={bottom} onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}>
        {footer}
      </OnKeyboard>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingBottom: GUTTER },
});
