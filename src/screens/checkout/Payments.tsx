/*
 * Shows the payment part of the checkout: first the options recommended from earlier use, then the
 * full set of gateways. Both lists share the same `choice`, so selecting an entry in one is seen
 * by the other. Eligibility for Simpl is asked once in `Payments` and handed to both.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { useLoaded } from '@/components/async/useLoaded';
import { SectionTitle } from '@/components/display/SectionTitle';
import { CachedImage } from '@/components/pictures/CachedImage';
import { switchesOf } from '@/features/checkout/frozenOrder';
import { lastUsedOptions, recommendedOf } from '@/features/checkout/lastUsed';
import { PaymentGateways, PGItem, SIMPL_ENTRY, useChosenOption, useInstalledUpiApps, useSimplEligibility } from '@/features/payments';
import { UpiIcon } from '@/icons/features/payment';
import { DARK_GREEN, PALE_GREEN } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import type { CheckoutState } from './useCheckout';

/**
 * Goes to the first recommended entry alone, so the order that `recommendedOf` returns decides
 * which option is marked.
 */
const LastUsedTag = () => (
  <AppText font="demi" size={11} color={DARK_GREEN} style={styles.tag}>
    Last Used
  </AppText>
);

/**
 * Combines the remembered options with what this order allows: the gateway switches, the bank
 * config, the UPI apps and Simpl, which is left undefined when the shopper isn't eligible.
 */
function RecommendedOptions({ data, choice, isSimplEligible }: Pick<CheckoutState, 'data' | 'choice'> & { isSimplEligible: boolean }) {
  const used = useLoaded('last used', lastUsedOptions).data ?? [];
  // The flag is false while the last used options are loading or when there are none, as the apps
  // matter here just for those entries.
  const upiApps = useInstalledUpiApps(used.length > 0);
  const chosen = useChosenOption(choice);
  const entries = recommendedOf(used, {
    switches: switchesOf(data),
    bankConfig: data?.bankConfig,
    upiApps,
    simpl: isSimplEligible ? SIMPL_ENTRY : undefined,
  });
  // Returns before the title, so that no heading stands over an empty list. The hooks above have
  // all run by then, which keeps their order the same on each render.
  if (!entries.length) return null;
  return (
    <>
      <SectionTitle title="Recommended payment option" />
      {entries.map(({ option, title, logo, upiApp }, at) => (
        <PGItem
          key={option}
          icon={upiApp ? <UpiIcon provider={upiApp} width={20} height={20} /> : <CachedImage uri={logo} style={styles.logo} />}
          title={title}
          tag={at === 0 && <LastUsedTag />}
          active={option === chosen}
          setActive={() => choice.select(option)}
        />
      ))}
    </>
  );
}

/** The last used payment options, then all of them. */
export function Payments({ data, bill, choice, cod, isPlacing, setFullList, onCheckout }: CheckoutState) {
  // Asks with the total handed over in `data`, whereas the recommended block below depends on the
  // computed `bill` and disappears when that total is 0 or missing.
  const { isSimplEligible, simplAnswer } = useSimplEligibility(data?.billData.totalAmount);
  return (
    <>
      {!!bill?.totalAmount && <RecommendedOptions data={data} choice={choice} isSimplEligible={isSimplEligible} />}
      <SectionTitle title="Payments" />
      <PaymentGateways
        choice={choice}
        activeGateways={switchesOf(data)}
        bankConfig={data?.bankConfig}
        loading={isPlacing}
        codDisabled={cod.disabled}
        codDisabledReason={cod.reason}
        isSimplEligible={isSimplEligible}
        simplAnswer={simplAnswer}
        onPay={onCheckout}
        onShowAll={setFullList}
      />
    </>
  );
}

const styles = StyleSheet.create({
  logo: { width: getDynamicWidth(20), height: getDynamicWidth(20) },
  tag: { paddingHorizontal: 8, paddingVertical: 3, borderRadius: 4, overflow: 'hidden', backgroundColor: PALE_GREEN },
});
