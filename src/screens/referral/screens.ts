export { ReferralPage } from './ReferralPage';
export { ReferralScreen } from './ReferralScreen';
