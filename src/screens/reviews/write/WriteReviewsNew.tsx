/*
 * Lays out the review form and connects its fields to `useWriteReview`, which holds the rating,
 * text, tags, uploads and the state of sending. Input goes to the hook through its setters, and
 * the screen is drawn again from what the hook returns. Submit runs the hook's action. After that
 * the thanks and the reward card appear one after the other, each through a value of the hook and
 * each reporting its end back to it.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { AppText } from '@/components/AppText';
import { TransButton } from '@/components/buttons';
import { FormPage } from '@/components/forms';
import { NewHeader } from '@/components/headers';
import { MultiLine } from '@/components/inputs';
import { MOST_KEPT } from '@/components/inputs/multiLineRules';
import { CachedImage, Footer } from '@/components/pictures';
import { EdtiableRatings } from '@/components/ratings';
import { EarnedReward } from '@/features/rewards/EarnedReward';
import { CouponsBanner } from '@/features/sections/CouponsBanner';
import type { ScreenProps } from '@/navigation/routes';
import { MUTED, PALE_PINK, PINK, RED } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { MediaBox } from './MediaBox';
import { ReviewAnimationModal } from './ReviewAnimationModal';
import { hintFor } from './reviewRules';
import { SelectableTags } from './SelectableTags';
import { useWriteReview } from './useWriteReview';

const Label = ({ children }: { children: string }) => (
  <AppText font="demi" size={15}>
    {children}
  </AppText>
);

/** The form for a review of one product: stars, tags, text, photos and videos. */
export function WriteReviewsNew({ route }: ScreenProps<'WriteReviews'>) {
  // The route may come without params. The form is still drawn then, but no facts are loaded, and
  // Submit is refused because there is no product id.
  const form = useWriteReview(route.params ?? {});
  const { product, grantReward, review, allReviewTags, submit } = form;
  // Worked out at each render, so it follows the typing. For "Lovely ring" without a reward it is
  // an error, which turns both the border and the hint red; with a reward it is null, as such a
  // review needs no minimum of words.
  const hint = hintFor(review, grantReward);
  // The empty list ties the report to the mounting of the screen, so coming back to it from
  // another screen doesn't count as a new opening.
  useEffect(() => addPageOpenAnalytics('WriteReviewsNew'), []);

  // `!!` matters before `length`: a bare 0 would be drawn as text outside a text element, which
  // React Native doesn't allow. The stars show `form.rating`, the higher of the earlier and the
  // new rating, so after an earlier 4 a press on 2 changes nothing. Closing the thanks early just
  // hides them: the hook still waits out its full time before it asks for the reward or moves on.
  return (
    <FormPage header={<NewHeader showBack showWish showCart titleText="Reviews" page="WriteReview" />} contentStyle={styles.page}>
      {grantReward && <CouponsBanner isHome={false} subTitle="on adding a review" />}
      <View style={styles.product}>
        <CachedImage uri={product?.src || product?.image_url} style={styles.picture} />
        <View style={styles.about}>
          <AppText font="demi" size={16} numberOfLines={2}>
            {product?.title}
          </AppText>
          <Footer showCustomImages productPageMode reviewMode customImages={form.promises} />
        </View>
      </View>

      <View style={styles.rating}>
        <Label>Rate what you Bought</Label>
        <View style={styles.stars}>
          <EdtiableRatings currentRating={form.rating} width={responsiveWidth(6)} innerMargin={responsiveWidth(3)} onPress={form.rate} />
        </View>
      </View>

      {!!allReviewTags?.length && (
        <View style={styles.block}>
          <Label>You can select multiple options</Label>
          <SelectableTags tags={allReviewTags} onChange={form.setTagIds} />
        </View>
      )}

      <View style={styles.block}>
        <Label>Share what you felt about your jewellery!</Label>
        <MultiLine
          testID="write_review_description_input"
          maxLines={10}
          maxLength={MOST_KEPT}
          placeholder="Ex. Great quality and fast delivery!"
          customStyle={[styles.words, hint?.isError && styles.refused]}
          onChangeText={form.setReview}
        />
        {hint && (
          <AppText size={12} color={hint.isError ? RED : MUTED} style={styles.hint}>
            {hint.text}
          </AppText>
        )}
      </View>

      <View style={styles.block}>
        <Label>Upload Image / Video</Label>
        {grantReward && (
          <AppText size={13} style={styles.note}>
            Add image/video review for better rewards
          </AppText>
        )}
        <MediaBox uploads={form.uploads} />
      </View>

      <TransButton
        title="Submit Review"
        testID="write_review_action_button"
        backgroundColor={PINK}
        borderRadius={10}
        marginVerticalText={15}
        loading={submit.isBusy}
        onPress={() => submit.run()}
      />
      <ReviewAnimationModal visible={form.isThanking} rating={form.rating} onClose={form.endThanks} />
      <EarnedReward card={form.card} pageName="WriteReview" walletData={{ isWriteReview: true }} onDone={form.endCard} />
    </FormPage>
  );
}

/**
 * The negative right margin of `stars` equals the `innerMargin` given to the rating above, so
 * change the two together. `hint` is placed absolutely over the lower right corner of the text
 * field, so the form doesn't jump when it appears, and its white background keeps it legible over
 * the text. `refused` must follow `words` in the style list for its red border to win.
 */
const styles = StyleSheet.create({
  page: { gap: responsiveWidth(5), paddingBottom: 0 },
  product: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsiveWidth(4),
    padding: responsiveWidth(3),
    borderRadius: 12,
    backgroundColor: PALE_PINK,
  },
  picture: { width: responsiveWidth(24), height: responsiveWidth(24), borderWidth: 2, borderColor: 'white', borderRadius: 10 },
  about: { flex: 1 },
  rating: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  // The stars have a margin of their own, above them and after the last one.
  stars: { marginTop: -10, marginRight: -responsiveWidth(3) },
  block: { gap: responsiveWidth(2.5) },
  words: { borderWidth: 0.4, borderColor: MUTED },
  refused: { borderColor: RED },
  hint: { position: 'absolute', right: 8, bottom: 6, backgroundColor: 'white' },
  note: { padding: responsiveWidth(2), overflow: 'hidden', borderRadius: 5, backgroundColor: PALE_PINK },
});
