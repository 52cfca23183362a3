/*
 * Runs the request for replating, which may include a payment. On opening and on each press an
 * earlier payment is looked at before a new one can start. A new request passes through the
 * checks, the saving of typed addresses and the pickup request, and reaches payment when the
 * pickup is possible. The outcome is kept in `submit.ending`, which sets the button's title and
 * shows the failed payment.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { dataOf } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { useLoaded } from '@/components/async';
import { AddressItems } from '@/features/claims/AddressItems';
import type { Progress } from '@/features/claims/claim';
import { ClaimAddressForm } from '@/features/claims/ClaimAddressForm';
import { claimRequestService } from '@/features/claims/claimRequestService';
import { finishReplating, payForReplating, resumeReplating } from '@/features/claims/replatingPayment';
import { PaymentFailed } from '@/features/payments';
import type { ClaimFormParams } from '@/navigation/routeParams';
import type { ScreenProps } from '@/navigation/routes';
import type { UserAddress } from '@/records';
import { Block, InformationComp } from './form/blocks';
import { ClaimForm } from './form/ClaimForm';
import { photosOf } from './form/claimItems';
import { UploadImageComp } from './form/itemBlocks';
import { keyOf, useClaimItems } from './form/useClaimItems';
import { useReplatingAddresses, type Place } from './form/useReplatingAddresses';
import { useSections } from './form/useSections';
import { isBlocked, reportButton, useSubmit } from './form/useSubmit';
import { Page } from './Page';
import { PLAIN_REASONS } from './policies';

const RAISED = 'Your request for lifetime plating has been raised. We will let you know once your request is approved';
/** The button's title while an earlier payment is open: a press then continues that one and starts no new one. */
const TITLES: Partial<Record<string, string>> = { owed: 'Retry', awaited: 'Check again' };
/**
 * Places in `parts` of the form below, counted from 0 with 'Information' first. Reordering the
 * parts means changing these too.
 */
const [PHOTOS, PICKUP, DELIVERY] = [1, 2, 3];

/**
 * Keeps the logic of the form apart from its drawing, so that the button and the retry after a
 * failed payment share one `validateAndClaim`.
 */
function useReplating(data: ClaimFormParams) {
  const sections = useSections();
  const claim = useClaimItems(data);
  const addresses = useReplatingAddresses();
  const submit = useSubmit(['Lifetime plating request raised', RAISED]);
  // While the gateways are loading, or if none are returned, this is 'cashfree'.
  const gateway = useLoaded('gateways', () => dataOf(OrderApi.getActiveGateways())).data?.razorpay ? 'razorpay' : 'cashfree';

  // An effect event reads the current values without being a dependency, so the effect below can
  // keep an empty list and run on mount alone. Without `orderMini` there is nothing to finish and
  // the service isn't called.
  const onOpen = useEffectEvent(() => void submit.run(async (progress) => data.orderMini && finishReplating(claim.toClaim(), progress)));
  useEffect(() => onOpen(), []);

  // The checks on the device come first and the calls that save or request something after them,
  // so an incomplete form changes nothing on the server.
  const checkAndPay = async (progress: Progress) => {
    if (isBlocked(claim)) return;
    // Counted for each item on its own: two items with 5 and 3 photos are refused, although they
    // have 8 together.
    if (claim.items.some((item) => photosOf(item).length < 4)) return sections.showFault(PHOTOS, 'Upload atleast 4 images for each item');
    // Stops at the first address that fails, so the shopper is taken to the pickup before the
    // delivery is checked.
    if (!addresses.pickup.checkAddress()) return sections.scrollTabBarTo(PICKUP);
    if (!addresses.delivery.checkAddress()) return sections.scrollTabBarTo(DELIVERY);
    progress('1/4 - Checking Pincode Availability');
    const places = await addresses.saveTyped();
    // Without the places there is no complete request, so the run ends before a pickup is asked
    // for.
    if (!places) return;
    // The places are spread last and so win over fields of the same name in the claim.
    const request = { ...claim.toClaim(PLAIN_REASONS), ...places };
    const pickup = await claimRequestService.initiateReplating(request, progress);
    // Payment starts for the status 'possible' alone; any other answer is itself the outcome of
    // the run.
    return pickup.status === 'possible' ? payForReplating({ claim: request, price: data.price, gateway, progress }) : pickup;
  };
  const validateAndClaim = () =>
    submit.run(async (progress) => {
      reportButton('REPLATING', data.orderMini);
      // `??` moves on to a new request if there is no `orderMini` or nothing to resume. Any other
      // result ends the run here, which keeps a second payment from starting beside an open one.
      return (data.orderMini && (await resumeReplating(claim.toClaim(), progress))) ?? checkAndPay(progress);
    });

  return { sections, claim, addresses, submit, validateAndClaim };
}

type AddressBlockProps = { title: string; place: Place; saved: UserAddress[]; newAddressText?: string; onSwitch: () => void };

/**
 * Shows the saved list while an address is chosen and the form otherwise. The way back from the
 * form is offered only if there are saved addresses to go back to.
 */
function AddressBlock({ title, place, saved, newAddressText, onSwitch }: AddressBlockProps) {
  // Wraps a change in a press handler that first swaps list and form and then lets the parent
  // scroll to this block.
  const switchBy = (change: () => void) => () => {
    change();
    onSwitch();
  };
  return (
    <Block title={title}>
      {place.chosen ? (
        <AddressItems
          list={saved}
          shippingAddress={place.chosen}
          onPress={place.choose}
          newAddressText={newAddressText}
          switchNewAddress={switchBy(place.typeNew)}
          showTitle={false}
          hideEdit
          customStyles={styles.list}
        />
      ) : (
        <ClaimAddressForm form={place.draft} showsErrors showBack={saved.length > 0} onClose={switchBy(place.backToList)} />
      )}
    </Block>
  );
}

function ReplatingForm({ data }: { data: ClaimFormParams }) {
  const { sections, claim, addresses, submit, validateAndClaim } = useReplating(data);
  const { saved, pickup, delivery } = addresses;
  // The title uses `||`, so an empty one from the route also gives way to the default.
  const parts = {
    Information: <InformationComp returnType={{ title: data.info?.title || 'RUVO Replating Policy', points: data.info?.points }} />,
    'Upload Image': <UploadImageComp claim={claim} subTitle="Upload atleast 4 images from different angles" maxImages={6} />,
    'Pick Up Address': (
      <AddressBlock
        title="Pickup Address"
        place={pickup}
        saved={saved}
        newAddressText="Pickup from another address"
        onSwitch={() => sections.scrollTabBarTo(PICKUP)}
      />
    ),
    'Delivery Address': <AddressBlock title="Delivery Address" place={delivery} saved={saved} onSwitch={() => sections.scrollTabBarTo(DELIVERY)} />,
  };
  // An ending of 'owed' or 'awaited' renames the button, and any other status, or none yet, leaves
  // 'Proceed'. After 'unpaid' the retry goes through the whole of `validateAndClaim` again,
  // including the look for an earlier payment.
  return (
    <>
      <ClaimForm
        {...{ sections, parts, submit, title: TITLES[submit.ending?.status ?? ''] ?? 'Proceed' }}
        onPress={validateAndClaim}
        buttonId="replating_action_button"
        alertTitle="Replating Request"
      />
      {submit.ending?.status === 'unpaid' && <PaymentFailed onCancel={submit.dismiss} onRetry={validateAndClaim} />}
    </>
  );
}

export function ReplateFormScreen({ route }: ScreenProps<'ReplateForm'>) {
  // An empty object stands in for missing params, so the form and its key can be built without
  // further checks.
  const data = route.params?.data ?? {};
  useEffect(() => addPageOpenAnalytics('ReplateFormScreen'), []);
  return (
    <Page title="Replating">
      <ReplatingForm key={keyOf(data)} data={data} />
    </Page>
  );
}

const styles = StyleSheet.create({ list: { marginHorizontal: 0 } });
