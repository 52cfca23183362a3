export { default as GuestLoginScreen } from './GuestLoginScreen';
export { default as Launcher } from './Launcher';
export { LoginScreenNew } from '@/features/signin/LoginScreenNew';
