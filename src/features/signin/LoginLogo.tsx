import { Picture } from '@/platform/Picture';
import { responsiveWidth } from '@/utils/sizing';

/** The server's logo, or the one that ships with the app. */
export const LoginLogo = ({ address }: { address?: string }) => (
  <Picture
    bare
    source={address || require('@/assets/logo.png')}
    contentFit="contain"
    priority="high"
    accessibilityLabel="RUVO"
    style={{ width: responsiveWidth(17), height: responsiveWidth(10) }}
  />
);
