/*
 * Shows the shopper's profile in one of two forms: a summary card with name, progress and buttons,
 * or, inside the profile form, just the picture as a button for changing it. The profile and the
 * saved picture come from the store, while a photo just picked comes in as a prop.
 * `UserProfileNew` chooses the picture's address once and hands it down, so both forms show the
 * same face. The result of `getProfileProgress` steers the texts, the size of the picture and the
 * coupons banner.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { PressableFace } from '@/components/buttons';
import { CachedImage } from '@/components/pictures/CachedImage';
import { Spinner } from '@/components/spinners/Spinner';
import { SvgImage } from '@/components/SvgImage';
import { addressIn, fullName, getProfileProgress, uriOf } from '@/features/profile/profileCard';
import { CouponsBanner } from '@/features/sections/CouponsBanner';
import { getCameraSvg } from '@/icons/library/contact';
import { useGo } from '@/navigation/go';
import { LinearGradient } from '@/platform/LinearGradient';
import { SvgText } from '@/platform/SvgText';
import type { Picture, UserProfile } from '@/records';
import { useAppSelector } from '@/store';
import { GREY, PINK, SOFT_PINK } from '@/utils/colors';
import { capitalizeWords } from '@/utils/format';
import { responsiveWidth } from '@/utils/sizing';
import { FEMALE_AVATAR, BACKGROUND, MALE_AVATAR } from '../pictures';

/**
 * Used in the profile form, and on the card when there is no progress to show.
 */
const SMALL = responsiveWidth(14);
/**
 * Used on the card beside the progress and its extra button. The corner radius is also taken from
 * it.
 */
const LARGE = responsiveWidth(22);

/**
 * What `Portrait` needs apart from its size. It is passed on as a whole, so the picture and its
 * avatar stay together.
 */
type Face = { uri: string; gender?: string };

/**
 * Any gender other than `male`, a missing one included, gets the female avatar. The avatar is
 * handed to the image as its fallback, at the same size, so the layout doesn't shift when it steps
 * in.
 */
function Portrait({ uri, gender, size }: Face & { size: number }) {
  const side = { width: size, height: size };
  const avatar = <SvgText xml={gender === 'male' ? MALE_AVATAR : FEMALE_AVATAR} {...side} />;
  return (
    <View testID="profile_picture" style={[side, styles.round]}>
      <CachedImage uri={uri} fallback={avatar} contentFit="cover" style={side} />
    </View>
  );
}

/**
 * `face` collects whatever isn't `profile`, which is the picture's address and the gender.
 */
function Summary({ profile, ...face }: Face & { profile: UserProfile }) {
  const go = useGo();
  // When this gives nothing, the phone takes the place of the percentage, the button for
  // completing the profile is left out and the portrait is small.
  const progress = getProfileProgress(profile);
  // May be empty; the line is then left out, so that it takes up no gap.
  const name = capitalizeWords(fullName(profile));
  return (
    <LinearGradient colors={[SOFT_PINK, '#FFF6E6']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.summary}>
      <View style={styles.lines}>
        {!!name && (
          <AppText font="demi" size={20} numberOfLines={2}>
            {name}
          </AppText>
        )}
        {progress ? (
          <AppText font="demi" color={progress.textColor}>
            {progress.percentage}% profile completed
          </AppText>
        ) : (
          <AppText color={GREY}>{profile.phone}</AppText>
        )}
        <View style={styles.actions}>
          {progress && (
            <PressableFace onPress={() => go.to('EditProfile', { data: { displayTitle: 'Edit Details' } })} style={styles.complete}>
              <AppText font="demi" size={13} color="white">
                Complete Profile
              </AppText>
            </PressableFace>
          )}
          <PressableFace pressedLook="dim" hitSlop={12} onPress={() => go.to('EditProfile')}>
            <AppText size={13} style={styles.link}>
              View Details
            </AppText>
          </PressableFace>
        </View>
      </View>
      <Portrait {...face} size={progress ? LARGE : SMALL} />
    </LinearGradient>
  );
}

type UserProfileNewProps = {
  /** Decides which avatar is shown if there is no picture. */
  gender?: string;
  /** For the profile form: only the picture, with a camera button on it. */
  isEdit?: boolean;
  /**
   * Called when the picture is pressed, which is possible only with `isEdit` and while `isBusy` is
   * false.
   */
  onEdit?: () => void;
  /** The photo just picked, shown during its upload and afterwards. */
  userProfileImage?: Picture | null;
  /**
   * Replaces the camera with a spinner and blocks further presses, so that a second change can't
   * begin during the first.
   */
  isBusy?: boolean;
};

/** The shopper's name and picture, and how complete her profile is. Renders nothing for a guest. */
export function UserProfileNew({ gender, isEdit = false, onEdit, userProfileImage, isBusy = false }: UserProfileNewProps) {
  const profile = useAppSelector(({ settings }) => settings.userProfile);
  // Read before the return below, since hooks must run in the same number and order on each
  // render, also when the profile appears or goes away.
  const savedProfilePic = useAppSelector(({ userReducer }) => userReducer.profilePic);
  if (!profile) return null;
  // The first address found wins: the photo just picked, then the one in the profile, then the one
  // in the store. The picked photo has to be first, or the old picture would still be seen during
  // the upload.
  const face = { gender, uri: uriOf(userProfileImage) || addressIn(profile.dp) || uriOf(savedProfilePic) };
  return (
    <View style={[styles.card, isEdit && styles.inForm]}>
      {isEdit ? (
        <View style={styles.pictureBlock}>
          <Pressable role="button" aria-label="Change profile photo" aria-busy={isBusy} disabled={isBusy} onPress={onEdit} hitSlop={12}>
            <Portrait {...face} size={SMALL} />
            <View style={[styles.cover, styles.round]}>
              {isBusy ? <Spinner size="small" color="white" /> : <SvgImage svg={getCameraSvg()} width={24} height={22} />}
            </View>
          </Pressable>
        </View>
      ) : (
        <Summary profile={profile} {...face} />
      )}
      {getProfileProgress(profile) && <CouponsBanner isHome={false} subTitle="on completing your profile" isProfile={isEdit} />}
    </View>
  );
}

/**
 * `round` uses the larger side as its radius, which is more than half of either size, so both
 * portraits and the cover become circles. `cover` is laid over the picture by its absolute
 * position; `pictureBlock` centres the button, which keeps it as narrow as the portrait and the
 * cover with it.
 */
const styles = StyleSheet.create({
  card: { gap: responsiveWidth(3) },
  inForm: { marginBottom: responsiveWidth(2.5) },
  summary: { flexDirection: 'row', alignItems: 'center', gap: responsiveWidth(3), padding: responsiveWidth(4.5), borderRadius: 12 },
  lines: { flex: 1, gap: 4 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: responsiveWidth(3.5), rowGap: 8, marginTop: 6 },
  complete: { paddingHorizontal: responsiveWidth(3), paddingVertical: responsiveWidth(2.2), borderRadius: 6, backgroundColor: PINK },
  link: { textDecorationLine: 'underline' },
  round: { overflow: 'hidden', borderRadius: LARGE },
  pictureBlock: { alignItems: 'center', padding: responsiveWidth(4), borderRadius: 12, backgroundColor: BACKGROUND },
  cover: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000080' },
});
