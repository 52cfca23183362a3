import { useEffect, useRef, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { NewHeader } from '@/components/headers';
import { ProductPageSkeleton } from '@/components/spinners';
import { useGo } from '@/navigation/go';
import { returnWith } from '@/navigation/navigate';
import { sitePath, useOwnLink } from '@/navigation/ownLink';
import type { ProductPageParams } from '@/navigation/routeParams';
import { BuildYourBoxPage } from './bundles/box/BuildYourBoxPage';
import { FooterButtonsNew } from './footer/FooterButtonsNew';
import { PageContext, usePage, usePageState, type Page } from './page';
import { PageScroll } from './PageScroll';
import { PageSheets } from './PageSheets';
import { useBestPrice } from './useBestPrice';

type Origin = Omit<ProductPageParams, 'data'>;

type ProductPageUIProps = {
  /** Undefined while it loads. */
  page?: Page;
  origin?: Origin;
  /** Shown in place of a page that couldn't be loaded. */
  notice?: ReactNode;
};

/** If the page was opened from a video, going back returns to that video. */
function useBackToVideo({ fromModal, refId, videoData, navigationPage, fromViewAll = false }: Origin = {}) {
  const go = useGo();
  if (!fromModal || !refId || !videoData) return undefined;
  return () => (navigationPage ? returnWith(navigationPage, { fromModal, videoData, refFromPdp: refId, fromViewAll }) : go.back());
}

const CHOOSER_AFTER_MS = 1000;

/** Opens the "customise" sheet if the page was opened to have the product made to order. The shopper sees the page for a moment first. */
function useChooserOnArrival() {
  const page = usePage();
  const wasOpened = useRef(false);
  // On a slow connection the options arrive after the page.
  const isReady = usePageState(({ isChooseMto, info }) => isChooseMto && !!info.mto_customization);
  useEffect(() => {
    if (!isReady || wasOpened.current) return undefined;
    const timer = setTimeout(() => {
      wasOpened.current = true;
      if (!page.get().sheet) page.open('customise');
    }, CHOOSER_AFTER_MS);
    return () => clearTimeout(timer);
  }, [page, isReady]);
}

function OpenPage() {
  useChooserOnArrival();
  useBestPrice();
  return (
    <>
      <PageScroll footer={<FooterButtonsNew />} />
      <PageSheets />
    </>
  );
}

function PageOrBox() {
  const boxConfig = usePageState(({ isPersonalised, info }) => (isPersonalised ? undefined : info.build_your_box_config));
  return boxConfig ? <BuildYourBoxPage boxConfig={boxConfig} /> : <OpenPage />;
}

/** Renders a product's page. Its callers load the product and decide how it is bought. */
export function ProductPageUI({ page, origin, notice }: ProductPageUIProps) {
  const gobackCall = useBackToVideo(origin);
  const product = page?.get().product;
  useOwnLink(product?.handle && sitePath('products', product.handle));
  return (
    <SafeAreaView style={styles.screen}>
      <NewHeader page="ProductPage" showBack showCart showWish titleText={product?.title ?? ''} gobackCall={gobackCall} />
      {page ? (
        <PageContext value={page}>
          <PageOrBox />
        </PageContext>
      ) : (
        notice || <ProductPageSkeleton />
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, overflow: 'hidden', backgroundColor: 'white' } });
