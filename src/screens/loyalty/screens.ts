export { RewardsInfoScreen } from './info/RewardsInfoScreen';
export { LoyaltyScreen } from './LoyaltyScreen';
