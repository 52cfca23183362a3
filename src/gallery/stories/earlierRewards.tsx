/*
 * Shows the earlier loyalty and membership screens, with their smaller pieces, in fixed states.
 * Whole screens go through ScreenStory under a borrowed route name, with a loader that either
 * supplies the parameters or refuses; the pieces are rendered directly with sample props. Presses
 * on the pieces end in a toast.
 */
import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { Refusal } from '@/api/answers';
import { fetchToken } from '@/api/identity';
import { setZennoPercentage } from '@/config/membership';
import { ZennoProfile } from '@/screens/account/earlier/ZennoProfile';
import { RewardCompleteScreen } from '@/screens/loyalty/earlier/RewardCompleteScreen';
import { RewardItem } from '@/screens/loyalty/earlier/RewardItem';
import { RewardsScreen } from '@/screens/loyalty/earlier/RewardsScreen';
import { TuliClub } from '@/screens/membership/earlier/TuliClub';
import { ZennoPriceCard } from '@/screens/membership/earlier/ZennoPriceCard';
import { showAlert } from '@/utils/toast';
import { ScreenStory } from '../ScreenStory';
import { Shopper, type Stories } from '../story';

// Runs once, when the module is first imported, and so before a story below can render with the
// percentage.
setZennoPercentage(0.05);

/** Without a login the screen would close at once, without a message. */
async function signedIn() {
  // Throwing rejects the loader's promise, so the message takes the place of the parameters. With
  // a token the parameters are simply empty.
  if (!(await fetchToken())) throw new Refusal('Sign in to the shop first');
  return {};
}

// These screens have no routes of their own, so they use those of their successors.
const completed = (title: string, coins: number, ...titles: string[]) => (
  <ScreenStory
    title={title}
    route="RewardsInfoScreen"
    screens={{ RewardsInfoScreen: RewardCompleteScreen }}
    loadParams={async () => ({ data: { coins, titles } })}
  />
);

/**
 * Adds the side margin that these pieces are given here from outside.
 */
const inset = (piece: ReactNode) => <View style={{ marginHorizontal: 16 }}>{piece}</View>;
const pressed = () => showAlert('Pressed', true);
/**
 * onProfilePress comes after the spread, so the toast wins over a handler given in props.
 */
const card = (props: ComponentProps<typeof ZennoProfile>) => inset(<ZennoProfile {...props} onProfilePress={pressed} />);

/**
 * The profiles build on each other: HALF_FILLED repeats these two fields and adds three more, so a
 * change here shows in both cards.
 */
const BEGUN = { first_name: 'Asha', phone: '9876543210' };
/**
 * The birthday is written day first: 14-02-1994 is 14 February.
 */
const HALF_FILLED = { ...BEGUN, email: 'asha@example.com', gender: 'female', dob: '14-02-1994' };

/**
 * The coins are passed as a finished sum and are not counted from the titles, so a story with two
 * titles states 50 itself. The fixed height gives TuliClub a bounded area, as a screen would.
 */
export const earlierRewards: Stories = {
  RewardsScreen: {
    'for whoever is signed in to the shop': (
      <ScreenStory title="This week’s tasks" route="LoyaltyScreen" screens={{ LoyaltyScreen: RewardsScreen }} loadParams={signedIn} />
    ),
  },
  RewardCompleteScreen: {
    one: completed('One task done', 25, 'Add your birthday'),
    several: completed('Two tasks done', 50, 'Add your birthday', 'Add your anniversary'),
  },
  RewardItem: {
    pending: inset(<RewardItem title="Add your birthday" description="We would love to celebrate with you." coins={25} onPress={pressed} />),
    earned: inset(<RewardItem earned title="Add your birthday" coins={25} />),
  },
  ZennoProfile: {
    'just begun': card({ name: 'Arjun', gender: 'male', fullProfile: BEGUN }),
    'a member, half way': card({ name: 'Asha Rao', fullProfile: { ...HALF_FILLED, is_tuli_member: true } }),
    'without a profile': card({}),
  },
  ZennoPriceCard: {
    'a deal': <ZennoPriceCard dealPrice={999} />,
    'for a member': <ZennoPriceCard price={1169} dealItem={false} isZennoMember />,
  },
  TuliClub: {
    'none of its controls does anything': (
      <Shopper>
        <View style={{ height: 760 }}>
          <TuliClub />
        </View>
      </Shopper>
    ),
  },
};
