import { Pressable } from 'react-native';
import { navigate } from '@/navigation/navigate';
import type { PageTarget } from '@/navigation/routes';
import { responsiveWidth } from '@/utils/sizing';
import { AdaptiveImage } from './AdaptiveImage';

type ProductPageBannerProps = {
  /** As the server sends it. */
  config?: { url?: string | null; navigation?: Partial<PageTarget> | null } | null;
};

/** A picture across the screen that opens a page. */
export function ProductPageBanner({ config }: ProductPageBannerProps) {
  if (!config?.url) return null;
  const { pageToOpen, pageData } = config.navigation ?? {};
  const open = () => {
    if (pageToOpen) navigate(pageToOpen, pageData ? { data: pageData } : undefined);
  };
  return (
    <Pressable role="link" accessibilityLabel="Offer" onPress={open} style={({ pressed }) => pressed && { opacity: 0.85 }}>
      <AdaptiveImage image={config.url} width={responsiveWidth(100)} />
    </Pressable>
  );
}
