/*
 * Draws a profile card from its props alone: a portrait in a gradient ring, the name, a badge with
 * the progress, and a link. It reads no store and doesn't navigate; a press is passed to
 * `onProfilePress`. The progress is worked out from `fullProfile` and decides both the badge and
 * the words of the link.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CachedImage } from '@/components/pictures';
import { BrandWordmarkIcon } from '@/icons/features/account';
import { LinearGradient } from '@/platform/LinearGradient';
import { SvgText } from '@/platform/SvgText';
import type { UserProfile } from '@/records';
import { FAINT, MIST, MUTED, SOFT_PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import { FEMALE_AVATAR, MALE_AVATAR } from '../pictures';
import { getProfileProgress } from './profileProgress';

type ZennoProfileProps = {
  /**
   * With null or an empty text the avatar is drawn directly, and no image is requested.
   */
  image?: string | null;
  name?: string;
  /** Decides which avatar is shown if there is no picture. */
  gender?: string;
  /**
   * Without it there is neither a badge nor the membership note, and the link says `View Profile`.
   */
  fullProfile?: UserProfile | null;
  /**
   * The same callback serves both wordings of the link, so the caller isn't told which one was
   * pressed.
   */
  onProfilePress?: () => void;
};

/**
 * The width of the visible ring. It is the padding between the outer gradient and the portrait.
 */
const RING = 3;
const SIDE = responsiveWidth(18);
/**
 * Shared by the avatar, the image and the frame that clips them, so the three always match.
 */
const FACE = { width: SIDE, height: SIDE };

/** A former version of the profile card. Only the gallery shows it. */
export function ZennoProfile({ image, name, gender, fullProfile, onProfilePress }: ZennoProfileProps) {
  const progress = fullProfile ? getProfileProgress(fullProfile) : null;
  // Used in two places: on its own when there is no image, and as the fallback of one that is
  // given.
  const avatar = <SvgText xml={gender === 'male' ? MALE_AVATAR : FEMALE_AVATAR} {...FACE} />;
  // Also the accessibility label, so what is read aloud matches what is shown.
  const link = progress ? 'Complete Profile' : 'View Profile';
  return (
    <LinearGradient colors={[SOFT_PINK, '#FDBBC9']} style={styles.card}>
      <LinearGradient colors={[MUTED, MIST, FAINT, 'white', MUTED]} start={{ x: 0.18, y: 0.88 }} end={{ x: 0.82, y: 0.12 }} style={styles.ring}>
        <View style={styles.face}>{image ? <CachedImage uri={image} fallback={avatar} contentFit="cover" style={FACE} /> : avatar}</View>
      </LinearGradient>
      <View style={styles.words}>
        <View style={styles.name}>
          {!!name && <AppText size={20}>{name}</AppText>}
          {fullProfile?.is_tuli_member === true && <AppText size={12}>(Membership Active)</AppText>}
        </View>
        {progress && (
          <View style={[styles.badge, { backgroundColor: progress.backgroundColor }]}>
            <AppText font="demi" size={10} color={progress.textColor}>{`${progress.percentage}% COMPLETED`}</AppText>
          </View>
        )}
        <Pressable role="link" hitSlop={14} onPress={onProfilePress} {...testProps('profile_zenno_view_profile')} accessibilityLabel={link}>
          <AppText size={12} color="black" style={styles.link}>
            {link}
          </AppText>
        </Pressable>
      </View>
      <View style={styles.mark}>
        <BrandWordmarkIcon width={responsiveWidth(14)} height={responsiveWidth(12)} />
      </View>
    </LinearGradient>
  );
}

/**
 * The ring's radius is half the portrait plus the padding, which keeps the two circles concentric.
 * If `RING` were left out of it, the band would be uneven at the corners.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: responsiveWidth(2.5) },
  ring: { padding: RING, borderRadius: SIDE / 2 + RING },
  face: { ...FACE, borderRadius: SIDE / 2, overflow: 'hidden' },
  words: { flex: 1, alignItems: 'flex-start', gap: 6 },
  name: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 5, maxWidth: '100%' },
  badge: { paddingVertical: 3, paddingHorizontal: 6, borderRadius: 5 },
  link: { textDecorationLine: 'underline' },
  mark: { alignSelf: 'flex-start', marginTop: -12 },
});
