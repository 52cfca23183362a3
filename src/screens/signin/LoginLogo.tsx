import { Image } from 'expo-image';
import { responsiveWidth } from '@/utils/sizing';

type LoginLogoProps = { address?: string; atLeft?: boolean };

/** The server's logo, or the one that ships with the app. */
export const LoginLogo = ({ address, atLeft }: LoginLogoProps) => (
  <Image
    source={address || require('@/assets/logo.png')}
    contentFit="contain"
    contentPosition={atLeft ? 'left center' : 'center'}
    accessibilityLabel="RUVO"
    style={{ width: responsiveWidth(17), height: responsiveWidth(10) }}
  />
);
