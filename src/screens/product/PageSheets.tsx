/*
 * Shows over a product's page the single sheet that the page's state names. The page store holds
 * the name in `sheet`, so two sheets are never open from here at once, and the small wrappers
 * connect shared modals to the `closeSheet` of that page. The hooks find the page through its
 * context, so this has to be rendered inside `PageContext`.
 */
import type { ReactElement } from 'react';
import { Confirm } from '@/components/alerts';
import { LoginScreenNew } from '@/features/signin/LoginScreenNew';
import { useGo } from '@/navigation/go';
import { CustomizeProdModal } from './made/CustomizeProdModal';
import { usePage, usePageState, type SheetName } from './page';
import { YouMayLike } from './sections/Rails';
import { SimilarProductModal } from './SimilarProductModal';
import { writeReview } from './writeReview';

function SimilarSheet() {
  const { closeSheet } = usePage();
  return (
    <SimilarProductModal visible onClose={closeSheet}>
      <YouMayLike similarModal handleCloseSimilarModal={closeSheet} />
    </SimilarProductModal>
  );
}

function OffersLogin() {
  const { closeSheet } = usePage();
  return (
    <LoginScreenNew bottomSheetMode subtitle="Login/ Sign up" customEvent="SpecialOffersLogin" onLoggedIn={closeSheet} onModalClose={closeSheet} />
  );
}

function ReviewLogin() {
  const page = usePage();
  const go = useGo();
  // Logging in carries on to the review instead of merely closing the sheet, as `OffersLogin`
  // does. Here only dismissing the login calls `closeSheet` directly.
  const goOn = () => writeReview(page, go);
  return (
    <LoginScreenNew
      bottomSheetMode
      subtitle="Login/Sign up to add a review"
      customEvent="ReviewLogin"
      onLoggedIn={goOn}
      onModalClose={page.closeSheet}
    />
  );
}

function Thanks() {
  const { closeSheet } = usePage();
  const message = "Thank you for your interest in the product. We'll notify you when the product is back in stock!";
  return <Confirm title="" message={message} yes={['Ok', closeSheet]} />;
}

/**
 * The elements are created once and reused, which works because they take no props and read the
 * page when they render. The `Record` type makes a sheet name without an entry a type error.
 */
const SHEETS: Record<SheetName, ReactElement> = {
  similar: <SimilarSheet />,
  customise: <CustomizeProdModal />,
  offersLogin: <OffersLogin />,
  reviewLogin: <ReviewLogin />,
  thanks: <Thanks />,
};

/** The sheet that `page.open` has opened over the page. */
export function PageSheets() {
  // The name is null while no sheet is open, and then nothing is rendered.
  const name = usePageState(({ sheet }) => sheet);
  return name && SHEETS[name];
}
