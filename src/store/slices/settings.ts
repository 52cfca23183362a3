import type { OrderTotals, CurrentReward, UserProfile } from '@/records';
import type { AppAction } from '../actions';

const initial = {
  isZennoMember: false,
  userProfile: null as UserProfile | null,
  useSearchTap: true,
  /** True until the shopper has left the launcher or seen the home screen once. */
  firstTime: true,
  /** The route's data for the members' weekly collection. */
  weeklyDeals: null as Record<string, unknown> | null,
  walletPolicyAccepted: false,
  warrantyPolicyAccepted: false,
  /** The task in progress. */
  currentRewardId: null as CurrentReward | null,
  /** The products of the latest campaign that recommended some. */
  moeRecoIds: [] as string[],
  /** The side-menu entry that is open. */
  currentDrawerId: '',
  loyaltySummary: null as OrderTotals | null,
};

export function settings(state = initial, action: AppAction): typeof initial {
  switch (action.type) {
    case 'SET_IS_ZENNO_MEMBER':
      return { ...state, isZennoMember: action.payload };
    case 'SET_USER_PROFILE':
      return { ...state, userProfile: { ...state.userProfile, ...action.payload } };
    case 'CLEAR_USER_PROFILE':
      return { ...initial, firstTime: state.firstTime };
    case 'SET_USE_SEARCH_TAP':
      return { ...state, useSearchTap: action.payload };
    case 'SET_USER_FIRST_ENTRY':
      return { ...state, firstTime: action.payload };
    case 'SET_WEEKLY_DEALS':
      return { ...state, weeklyDeals: action.payload };
    case 'SET_WALLET_POLICY_ACCEPTED':
      return { ...state, walletPolicyAccepted: action.payload };
    case 'SET_WARRANTY_POLICY_ACCEPTED':
      return { ...state, warrantyPolicyAccepted: action.payload };
    case 'SET_CURRENT_REWARD':
      return { ...state, currentRewardId: action.payload };
    case 'SET_MOE_RECO_IDS':
      return { ...state, moeRecoIds: action.payload };
    case 'SET_CURRENT_DRAWER_ID':
      return { ...state, currentDrawerId: action.payload };
    case 'SET_LOYALTY_SUMMARY':
      return { ...state, loyaltySummary: action.payload };
    default:
      return state;
  }
}
