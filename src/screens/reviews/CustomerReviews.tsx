/*
 * Shows the reviews of one product as a paged list, with the rating, the sort choice and
 * customers' pictures above it and a button for writing a review below. One effect in useReviews
 * starts each fresh load, whether the product, the sort order or the value from useReviewsSent has
 * changed. Further pages come from the list's own loadMore. The overall figures are kept apart
 * from the rows, so the header can stay in place while the rows are loaded again.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { fetchToken } from '@/api/identity';
import { face } from '@/components/AppText';
import { ListEnd, ScreenNotice, usePagedList } from '@/components/async';
import { TransButton } from '@/components/buttons';
import { NewHeader } from '@/components/headers';
import { CustomerImageSection, MOST_RECENT, RatingStrip, ReviewCard, ReviewSort, TOP_REVIEWS, useReviewsSent } from '@/features/reviews';
import { LoginScreenNew } from '@/features/signin/LoginScreenNew';
import { useGo } from '@/navigation/go';
import type { ScreenProps } from '@/navigation/routes';
import { RowList } from '@/platform/RowList';
import type { Id } from '@/records';
import type { ReviewedProduct } from '@/records/reviews';
import { PAPER, PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { fetchReviewPage, type ListedReview, type ReviewPage, type ReviewQuery } from './reviewPages';

function useReviews(id?: Id) {
  /** Each choice makes a new object, so that choosing the same order again reloads the list. */
  const [choice, choose] = useState({ sort: MOST_RECENT });
  // The last answer that held reviews. It outlives a reload, so rating and sort choice don't
  // vanish each time the order changes.
  const [figures, setFigures] = useState<ReviewPage>();
  const pages = usePagedList<ReviewQuery, ListedReview, ReviewPage>(fetchReviewPage);
  const { list, answer } = pages;
  // Sets state during render, which React allows for a component's own state and follows with
  // another render at once. The comparison with figures stops this from looping, and the check on
  // length keeps an empty page from replacing good figures.
  if (answer?.items.length && answer !== figures) setFigures(answer);

  const sent = useReviewsSent(id);
  // Clearing comes first, so that rows in the old order aren't mixed with the new ones. Without an
  // id nothing is loaded.
  useEffect(() => {
    if (id === undefined) return;
    list.clear();
    list.load({ id, order: choice.sort === TOP_REVIEWS ? 'rating' : undefined });
  }, [list, id, choice, sent]);
  return { ...pages, figures, sort: choice.sort, sortBy: (sort: string) => choose({ sort }) };
}

/**
 * The same function serves the button and the end of the login. It closes the sheet, then asks for
 * the token again: with one it opens the form, without one the sheet comes back. The event is sent
 * only when the form really opens.
 */
function WriteBar({ product }: { product: ReviewedProduct }) {
  const go = useGo();
  const [isSigningIn, setSigningIn] = useState(false);
  const write = async () => {
    setSigningIn(false);
    if (!(await fetchToken())) return setSigningIn(true);
    go.push('WriteReviews', { data: product });
    sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], 'ReviewListWriteReview', { product_id: product.id, title: product.title });
  };
  return (
    <View style={styles.bar}>
      <TransButton title="Write a review" backgroundColor={PINK} borderRadius={4} marginVerticalText={14} Styles={face('demi', 14)} onPress={write} />
      {isSigningIn && (
        <LoginScreenNew
          bottomSheetMode
          subtitle="Login/Sign up to add a review"
          customEvent="ReviewLogin"
          onLoggedIn={write}
          onModalClose={() => setSigningIn(false)}
        />
      )}
    </View>
  );
}

const renderRow = ({ review }: { review: ListedReview }) => <ReviewCard item={review} />;

/** All reviews of one product. */
export function CustomerReviews({ route }: ScreenProps<'Reviews'>) {
  const { data: product, filterImagesData, totalImageReviews } = route.params ?? {};
  const { items, status, error, isLast, list, figures, sort, sortBy } = useReviews(product?.id);
  useEffect(() => addPageOpenAnalytics('CustomerReviews'), []);

  // Covers the first load and a failed one. The header parts then show only if figures from an
  // earlier answer exist.
  const isWaiting = status === 'loading' || status === 'failed';
  const header = (
    <View>
      {(!isWaiting || !!figures) && <RatingStrip isAllReview totalReviews={figures?.count} avgReview={figures?.average} />}
      {!!figures && <ReviewSort sort={sort} onChange={sortBy} />}
      {!!product && (!isWaiting || !!figures) && (
        <CustomerImageSection product={product} images={filterImagesData} totalImageReviews={totalImageReviews} />
      )}
    </View>
  );
  // Without a product no load ever starts, so the list is declared finished rather than left
  // waiting for more.
  const footer = isWaiting ? (
    <ScreenNotice status={status} error={error} retry={list.refresh} />
  ) : (
    <ListEnd status={status} isLast={isLast || !product} loadMore={list.loadMore} />
  );
  // The kind has to match the name given in reusable below.
  const rows = items.map((review) => ({ key: String(review.id), kind: 'review', review }));

  return (
    <SafeAreaView style={styles.page}>
      <NewHeader showBack showWish showCart titleText="Reviews" page="Reviews" />
      <RowList rows={rows} renderRow={renderRow} reusable={['review']} rowHeight={130} header={header} footer={footer} onEndNear={list.loadMore} />
      {!!product && <WriteBar product={product} />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  bar: { paddingHorizontal: responsiveWidth(5), paddingTop: 16, backgroundColor: PAPER },
});
