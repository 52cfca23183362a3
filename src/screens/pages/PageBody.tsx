/*
 * Shows a server page's sections in a scroll view that can be pulled to reload, or a notice with a
 * skeleton until they are ready.
 */
import { StyleSheet, View } from 'react-native';
import { ScreenNotice, type Loaded } from '@/components/async';
import { EmptyBlock, emptyPictures } from '@/components/display';
import { ProductGridSkeleton } from '@/components/spinners';
import { OfferBar } from '@/features/offerBar';
import { DynamicHomeContent, type DynamicHomeContentProps } from '@/features/sections';
import { PageScroll, type ServerPage, type useScrolledPage } from '@/features/serverPage';

type PageBodyProps = Pick<DynamicHomeContentProps, 'pageName' | 'navigationPageName' | 'route' | 'inFocus'> & {
  /**
   * `loaded` decides what is shown, but the sections and offers are read from `scroll`, so both
   * must come from the same page.
   */
  loaded: Loaded<ServerPage>;
  scroll: ReturnType<typeof useScrolledPage>;
  backgroundColor?: string;
};

/** The part of a server page between its header and its tab bar. */
export function PageBody({ loaded, scroll, backgroundColor, ...host }: PageBodyProps) {
  // The remaining props go to the sections unchanged. The offer bar stands outside the scroll
  // view, so it doesn't move with the sections and is also rendered while the page isn't ready.
  return (
    <View style={[styles.body, { backgroundColor }]}>
      {loaded.status !== 'ready' ? (
        <ScreenNotice {...loaded}>
          <ProductGridSkeleton />
        </ScreenNotice>
      ) : (
        <PageScroll scroll={scroll} isRefreshing={loaded.isReloading} onRefresh={loaded.reload}>
          <DynamicHomeContent {...host} data={scroll.sections} />
          {scroll.sections.length === 0 && (
            <View style={styles.empty}>
              <EmptyBlock src={emptyPictures.search} title="Nothing here just now" subtitle="Please look in again soon." hideButton />
            </View>
          )}
        </PageScroll>
      )}
      <OfferBar offers={scroll.offers} />
    </View>
  );
}

const styles = StyleSheet.create({ body: { flex: 1, overflow: 'hidden' }, empty: { paddingTop: 120 } });
