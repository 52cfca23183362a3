/*
 * Runs the warranty claim form, from the route's data to the request. The hooks hold the sections,
 * the claimed items and the sending, and `ClaimForm` ties them to the four parts. A press checks
 * the items first and then sends the claim.
 */
import { useEffect } from 'react';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { claimRequestService } from '@/features/claims/claimRequestService';
import type { ClaimFormParams } from '@/navigation/routeParams';
import type { ScreenProps } from '@/navigation/routes';
import { InformationComp, PickupAddressComp } from './form/blocks';
import { ClaimForm } from './form/ClaimForm';
import { photosOf } from './form/claimItems';
import { DescribeIssueComp, UploadImageComp } from './form/itemBlocks';
import { keyOf, useClaimItems } from './form/useClaimItems';
import { useSections } from './form/useSections';
import { isBlocked, useSubmit } from './form/useSubmit';
import { Page } from './Page';
import { WARRANTY_POLICY } from './policies';
import { PICKUP_PLACED } from './showSuccess';

/**
 * The empty default lets the form render and build its claim even if the policy lists no reasons.
 */
const { reasons = {} } = WARRANTY_POLICY;

function WarrantyForm({ data }: { data: ClaimFormParams }) {
  const sections = useSections();
  const claim = useClaimItems(data);
  const submit = useSubmit(['Warranty Initiated', PICKUP_PLACED]);

  const validateAndClaim = (isAccepted: boolean) =>
    submit.run(async (progress) => {
      // Each check that fails ends the run here, before the pincode is looked up or a claim is
      // sent.
      if (isBlocked(claim, isAccepted)) return;
      // One item without a photo is enough to stop the claim. The 2 is the place of 'Upload
      // Product Image' in `parts`, counted from 0; the 3 below is 'Describe Issue'.
      if (claim.items.some((item) => !photosOf(item).length)) return sections.showFault(2, 'Upload atleast 1 image');
      if (claim.items.some((item) => !item.issueText)) return sections.showFault(3, 'Please select reason');
      progress('1/3 - Checking Pincode Availability');
      return claimRequestService.initiateWarranty(claim.toClaim(reasons), progress);
    });

  // The order matters: moving or inserting a part shifts the places that `showFault` is given
  // above.
  const parts = {
    Information: <InformationComp returnType={WARRANTY_POLICY} />,
    'Pick Up Address': <PickupAddressComp shippingAddress={data.custom_address ?? data.orderDetails?.shipping_address} />,
    'Upload Product Image': <UploadImageComp claim={claim} />,
    'Describe Issue': <DescribeIssueComp claim={claim} reasons={reasons} />,
  };
  return (
    <ClaimForm
      {...{ sections, parts, submit }}
      onPress={validateAndClaim}
      title="Initiate Warranty Claim"
      policy="warranty policy"
      alertTitle="Warranty Claim"
    />
  );
}

export function RefreshFormScreen({ route }: ScreenProps<'RefreshForm'>) {
  // Also feeds the form's key, so data with another key mounts a new form and leaves the former
  // form's state behind.
  const data = route.params?.data ?? {};
  useEffect(() => addPageOpenAnalytics('WarrantyFormScreen'), []);
  return (
    <Page title="Warranty">
      <WarrantyForm key={keyOf(data)} data={data} />
    </Page>
  );
}
