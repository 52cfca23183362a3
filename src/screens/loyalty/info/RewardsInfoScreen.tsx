/*
 * Shows one reward with its offer, coupon, waiting time and conditions, above a bar that claims
 * it. `RewardsInfoScreen` first checks the route's data and leaves if it holds no card, so
 * `RewardInfo` and its hook can rely on having one. The hook supplies the coupon code, the
 * remaining days and the actions. One claim action drives both the press and the busy state of the
 * bar.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { AppText } from '@/components/AppText';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { CouponCodeComponent } from '@/features/rewards/CouponCodeComponent';
import type { RewardCard } from '@/features/rewards/rewardCard';
import { BackArrowIcon } from '@/icons/features/navigation';
import { useGo } from '@/navigation/go';
import type { ScreenProps } from '@/navigation/routes';
import { DARK_GREEN, PALE_GREEN, PALE_ORANGE, PALE_VIOLET } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { ClaimBar } from './ClaimBar';
import { Conditions } from './Conditions';
import { RewardHead } from './RewardHead';
import { useRewardInfo } from './useRewardInfo';

/**
 * Gold has dark text on a light button. The rest share a violet background with white text, and a
 * card without a type gets the same colours as a light one.
 */
const couponLook = ({ type }: RewardCard) =>
  type === 'gold'
    ? { copyButtonColor: '#ECCF9D', backgroundColor: PALE_ORANGE, copyTextColor: 'black' }
    : { copyButtonColor: type === 'dark' ? '#6769C9' : '#7966A9', backgroundColor: PALE_VIOLET, copyTextColor: 'white' };

function RewardInfo({ card }: { card: RewardCard }) {
  const go = useGo();
  const { remainingDays, code, couponCopied, handleCopy, claim } = useRewardInfo(card);
  // The back button is positioned absolutely outside the ScrollView, so it floats in place while
  // the content moves beneath it. The claim bar is outside as well and stays visible at the
  // bottom. The badge appears from one remaining day upwards: 3 gives "Claim after 3 days" and 0
  // gives no badge.
  return (
    <SafeAreaView style={styles.page}>
      <View style={styles.page}>
        <HeaderButton label="Back" onPress={() => go.back()} hitSlop={8} style={styles.back}>
          <BackArrowIcon clr="white" size={18} />
        </HeaderButton>
        <ScrollView showsVerticalScrollIndicator={false}>
          <RewardHead card={card} />
          <View style={styles.body}>
            {!!code && <CouponCodeComponent couponCode={code} couponCopied={couponCopied} onPress={handleCopy} {...couponLook(card)} />}
            {remainingDays > 0 && (
              <AppText font="demi" size={16} color={DARK_GREEN} style={styles.badge}>{`Claim after ${remainingDays} days`}</AppText>
            )}
            <Conditions sections={card.navigation?.pageData?.rewards_condition_data} />
          </View>
        </ScrollView>
      </View>
      <ClaimBar card={card} isBusy={claim.isBusy} onPress={() => claim.run()} />
    </SafeAreaView>
  );
}

/** All about one reward, with the button that claims it. */
export function RewardsInfoScreen({ route }: ScreenProps<'RewardsInfoScreen'>) {
  const go = useGo();
  // A text in `claim_text` is the sign of a card. Null, missing data or an object without that
  // field all end up as null, while the other fields are taken as typed.
  const data = route.params?.data as Partial<RewardCard> | null | undefined;
  // The server's content can open this screen, but without a card there is nothing to show.
  const card = typeof data?.claim_text === 'string' ? (data as RewardCard) : null;
  // Going back is a side effect, so it waits until after rendering. Meanwhile the component
  // returns null and shows nothing.
  useEffect(() => {
    if (!card) go.back();
  }, [card, go]);
  // The key remounts the content when another reward arrives. Without it the hook would keep the
  // previous card's remaining days and its "copied" mark, as both are state set at mount.
  return card && <RewardInfo key={card.userReward?.id} card={card} />;
}

const MARGIN = responsiveWidth(4);
const BACK = getDynamicWidth(36);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  back: {
    position: 'absolute',
    zIndex: 1,
    top: MARGIN * 0.75,
    left: MARGIN,
    width: BACK,
    height: BACK,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
    backgroundColor: 'black',
  },
  body: { gap: getDynamicWidth(22), padding: MARGIN, paddingVertical: getDynamicWidth(22) },
  badge: { alignSelf: 'flex-start', overflow: 'hidden', paddingHorizontal: 10, paddingVertical: 6, borderRadius: 4, backgroundColor: PALE_GREEN },
});
