/*
 * Shows the picture that leads into the membership, or a countdown while a payment waits for its
 * confirmation. The profile in the store is reduced to a progress value, which selects both the
 * picture and the screen that a tap opens. When the screen gains focus, a signed-in shopper's
 * profile is requested again after painting.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { isSignedIn } from '@/api/identity';
import { AdaptiveImage } from '@/components/pictures/AdaptiveImage';
import { heightFor } from '@/components/pictures/ratios';
import { useScreenFocus } from '@/components/useScreenFocus';
import { useGo, type Go } from '@/navigation/go';
import { refreshMembership, refreshSecondaryProfile } from '@/shopper/account';
import { endRefusedLogin } from '@/shopper/refusedLogin';
import { store, useAppSelector } from '@/store';
import { afterPaint } from '@/utils/afterPaint';
import { exactWidth, responsiveWidth } from '@/utils/sizing';
import { useBannerPictures, type BannerPictures } from './bannerPictures';
import { membershipProgressOf, type MembershipProgress } from './membershipProgress';
import { useMembershipPending } from './pending';
import { ZennoPaymentTimer } from './ZennoPaymentTimer';

/**
 * The banner style centres the picture, so the 32 leaves 16 on each side of a full-width parent.
 */
const WIDTH = exactWidth(100) - 32;

/**
 * The `Record` type makes a new progress value fail to compile until it has an entry here. The two
 * unfinished states share a banner type in analytics but open different screens.
 */
const TAPS: Record<MembershipProgress, [bannerType: string, open: (go: Go) => void]> = {
  notMember: ['learnMore', (go) => go.to('RuvoZenno')],
  withoutAnswers: ['completeProfile', (go) => go.to('Zenno2', { data: { openQuestions: true } })],
  withoutBirthday: ['completeProfile', (go) => go.to('EditProfile')],
  complete: ['clubBanner', (go) => go.to('Zenno2')],
};

function pictureFor(progress: MembershipProgress, { zennoImage, nonZennoImage, partial_member }: BannerPictures) {
  if (progress === 'notMember') return nonZennoImage;
  // An unfinished member gets the partial picture, or the non-member one if that is missing or
  // empty.
  return progress === 'complete' ? zennoImage : partial_member || nonZennoImage;
}

/** Updates the profile. A late payment may have made the shopper a member meanwhile: the rest of the app is then updated too. */
async function getProfileSetup(): Promise<void> {
  // Read before the request, which may replace the waiting time. Without a waiting time this is
  // `NaN > now`, which is false.
  const wasAwaited = Number(store.getState().settings.userProfile?.paymentPendingFinishesIn) > Date.now();
  const profile = await refreshSecondaryProfile();
  // Ends here if no profile came back, or if the store already counts the shopper as a member.
  if (!profile || store.getState().settings.isZennoMember) return;
  if (wasAwaited || profile.is_tuli_member === true) await refreshMembership();
}

/** The banner at the top of the home page that opens the membership. While a membership payment waits for its confirmation, a countdown replaces it. */
export function ZennoBanner({ testID }: { testID?: string }) {
  const go = useGo();
  const inFocus = useScreenFocus();
  const progress = useAppSelector(({ settings }) => membershipProgressOf(settings.userProfile));
  const isPending = useMembershipPending();
  const pictures = useBannerPictures();

  useEffect(() => {
    // What `afterPaint` returns becomes the effect's cleanup, which runs when the focus changes or
    // the banner unmounts.
    if (inFocus) return afterPaint(() => isSignedIn() && getProfileSetup().catch(endRefusedLogin));
  }, [inFocus]);

  const handlePress = () => {
    const [bannerType, open] = TAPS[progress];
    sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], 'specialBanner', { bannerType });
    open(go);
  };

  // The early returns stand below the last hook, since React needs the same hooks in the same
  // order on each render.
  if (isPending) return <ZennoPaymentTimer onPress={() => go.to('Zenno2')} />;
  // The space is kept free until the picture is known, so that the page doesn't jump.
  if (!pictures)
    return (
      <View style={styles.banner}>
        <View style={styles.placeholder} />
      </View>
    );
  const picture = pictureFor(progress, pictures);
  // After a failed request with nothing stored, `pictures` is `{}`: no picture is found, and the
  // banner gives up its space.
  if (!picture) return null;
  return (
    <Pressable role="link" aria-label="RUVO Ostra" testID={testID} onPress={handlePress} style={styles.banner}>
      <AdaptiveImage image={picture} width={WIDTH} priority="low" styles={styles.picture} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  banner: { alignItems: 'center', paddingTop: responsiveWidth(5), paddingBottom: responsiveWidth(2.5), backgroundColor: 'white' },
  placeholder: { height: heightFor(WIDTH) },
  picture: { borderRadius: 8 },
});
