/*
 * Handles sending items back, as a return, an exchange or a replacement, with one form. The screen
 * finds the mode in the route's data and the matching policy, and shows the form once the policies
 * have loaded. The form checks the items and then calls the service that fits the mode.
 */
import { useEffect } from 'react';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { useLoaded } from '@/components/async';
import { EmptyBlock } from '@/components/display/EmptyBlock';
import { OrderDetailsSkeleton } from '@/components/spinners';
import { claimRequestService } from '@/features/claims/claimRequestService';
import { fetchReturnTypes, type ReturnTypes } from '@/features/claims/returnTypes';
import { useGo } from '@/navigation/go';
import type { ClaimFormParams } from '@/navigation/routeParams';
import type { ScreenProps } from '@/navigation/routes';
import { InformationComp, PickupAddressComp } from './form/blocks';
import { ClaimForm } from './form/ClaimForm';
import { faultOfItems } from './form/claimItems';
import { ImageAndReasonsComp } from './form/itemBlocks';
import { keyOf, useClaimItems } from './form/useClaimItems';
import { useSections } from './form/useSections';
import { isBlocked, reportButton, useSubmit } from './form/useSubmit';
import { Page } from './Page';
import { FORM_TYPES } from './policies';
import { PICKUP_PLACED } from './showSuccess';

/**
 * The words are used as they stand: they are compared with the route's mode, look up the policy
 * and appear in titles, so changing one affects all three.
 */
const MODES = ['Return', 'Exchange', 'Replacement'] as const;
/**
 * Used both for the upload block and for the check before sending, which keeps the two limits
 * equal.
 */
const MOST_PHOTOS = 6;
const RETURN_PLACED = 'Your return has been initiated, you can check for the status updates in the order history section.';

type SendBackProps = { data: ClaimFormParams; mode: (typeof MODES)[number]; returnType: NonNullable<ReturnTypes[string]> };

function SendBackForm({ data, mode, returnType }: SendBackProps) {
  const { reasons = {} } = returnType;
  const sections = useSections();
  const claim = useClaimItems(data);
  // A return gets its own text, and the other two modes share the pickup one.
  const submit = useSubmit([`${mode} Initiated`, mode === 'Return' ? RETURN_PLACED : PICKUP_PLACED]);

  const validateAndClaim = (isAccepted: boolean) =>
    submit.run(async (progress) => {
      // Comes before the checks, so a press is reported even if the claim is then stopped.
      reportButton(mode, data.orderMini);
      if (isBlocked(claim, isAccepted)) return;
      // The first step that looks at the items. Its fault is shown at place 2 of `parts`, counted
      // from 0, which is the block with images and reasons.
      const fault = faultOfItems(claim.items, MOST_PHOTOS);
      if (fault) return sections.showFault(2, fault);
      progress('1/3 - Checking Pincode Availability');
      // A return is sent without the reasons and without `progress`; an exchange or a replacement
      // gets both, and its mode as well.
      if (mode === 'Return') return claimRequestService.returnOrder(claim.toClaim());
      return claimRequestService.exchangeOrReplaceOrder(claim.toClaim(reasons), progress, mode);
    });

  const parts = {
    Information: <InformationComp returnType={returnType} />,
    'Pick Up Address': <PickupAddressComp shippingAddress={data.custom_address ?? data.orderDetails?.shipping_address} />,
    'Upload Product Image': <ImageAndReasonsComp claim={claim} reasons={reasons} maxImages={MOST_PHOTOS} offersGallery />,
  };
  return (
    <ClaimForm
      {...{ sections, parts, submit }}
      onPress={validateAndClaim}
      title={`Initiate ${mode}`}
      policy={`${mode} policy`}
      alertTitle={`${mode} Claim`}
    />
  );
}

export function ReplaceAndExchangeScreen({ route }: ScreenProps<'ReplaceAndExchange'>) {
  const go = useGo();
  const data = route.params?.data ?? {};
  const config = useLoaded('returnTypes', fetchReturnTypes);
  // A missing or unknown mode gives undefined, which leads to the empty page with its way to the
  // orders.
  const mode = MODES.find((known) => known === data.mode);
  // The loaded policy wins, and the built-in one fills in when there is none for this mode. While
  // loading is under way the skeleton hides the built-in policy, so the form doesn't start with
  // one and switch to the other.
  const returnType = mode && (config.data?.[mode] ?? FORM_TYPES[mode]);
  useEffect(() => addPageOpenAnalytics('WarrantyFormScreen'), []);
  return (
    <Page title={mode ?? 'Return or Exchange'}>
      {!mode || !returnType ? (
        <EmptyBlock
          title="Nothing to send back"
          subtitle="Please choose the items in your order history first"
          buttonText="My Orders"
          onPress={() => go.replace('MyOrders')}
        />
      ) : config.status === 'loading' ? (
        <OrderDetailsSkeleton />
      ) : (
        <SendBackForm key={keyOf(data)} data={data} mode={mode} returnType={returnType} />
      )}
    </Page>
  );
}
