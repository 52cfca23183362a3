/*
 * Small sections that pick one part of the page's `info`, or the product's id with it, and pass it
 * to a shared component. `Promises` alone keeps state of its own, namely the badge whose modal is
 * open.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { PromiseBadge } from '@/api/productPage';
import { Footer, ProductPageBanner, PromiseModal } from '@/components/pictures';
import { useRemoteConfig } from '@/config/remoteConfig';
import { TextFlashStrip, type DynamicSection } from '@/features/sections';
import { responsiveWidth } from '@/utils/sizing';
import { ColorVariantsComp } from '../choosers/ColorVariantsComp';
import { isGold, usePageState } from '../page';

export function Announcements() {
  // The strip is read before the switch is tested, so the hooks run in the same order whether the
  // bar is shown or not.
  const strip = usePageState(({ info }) => info.text_strip);
  return useRemoteConfig().pdp_anouncement_bar === 'yes' ? <TextFlashStrip item={strip as DynamicSection} minHeight={responsiveWidth(7.5)} /> : null;
}

export function Finishes() {
  const variants = usePageState(({ info }) => info.swatch);
  const id = usePageState(({ product }) => product.id);
  return <ColorVariantsComp variants={variants} id={id} />;
}

export function Promises() {
  const badges = usePageState(({ info }) => info.new_images);
  const gold = usePageState(isGold);
  // Holds the config of the pressed badge. The modal is visible only if that config has a `url`,
  // and closing it sets this back to undefined.
  const [promise, setPromise] = useState<PromiseBadge['modal_config']>();
  return (
    <View style={!gold && { paddingTop: responsiveWidth(3.75) }}>
      <Footer showCustomImages productPageMode customImages={badges} isGold={gold} onPromiseModalOpen={setPromise} />
      <PromiseModal visible={!!promise?.url} selectedPromise={promise} onClose={() => setPromise(undefined)} />
    </View>
  );
}

export function Banner() {
  const config = usePageState(({ info }) => info.banner_config);
  return <ProductPageBanner config={config} />;
}
