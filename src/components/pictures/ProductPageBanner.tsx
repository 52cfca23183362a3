/*
 * Turns a banner's server data into a pressable picture: the address goes to `AdaptiveImage`, and
 * a press hands the page target to `openTarget`.
 */
import { Pressable } from 'react-native';
import { openTarget } from '@/navigation/openTarget';
import type { PageTarget } from '@/navigation/routes';
import { exactWidth } from '@/utils/sizing';
import { AdaptiveImage } from './AdaptiveImage';

type ProductPageBannerProps = {
  /** As the server sends it. */
  config?: { url?: string | null; navigation?: Partial<PageTarget> | null } | null;
};

/** A picture across the screen that opens a page. */
export function ProductPageBanner({ config }: ProductPageBannerProps) {
  // Without an address there is nothing to draw, so no empty link is left for screen readers.
  if (!config?.url) return null;
  const open = () => openTarget(config.navigation);
  return (
    <Pressable role="link" accessibilityLabel="Offer" onPress={open} style={({ pressed }) => pressed && { opacity: 0.85 }}>
      <AdaptiveImage image={config.url} width={exactWidth(100)} />
    </Pressable>
  );
}
