import { useEffect, useState } from 'react';
import type { AnimationDocument } from '@/platform/animationDocument';
import { FadeInView } from '@/platform/FadeInView';
import { GREY } from '@/utils/colors';
import { Spinner } from '../spinners/Spinner';
import { iconBox, LottieTabIcon } from './LottieTabIcon';
import { BUILT_IN_ANIMATIONS, loadAnimation, readyAnimation } from './tabAnimations';
import type { Tab } from './tabs';

/** Most animations load faster than this, so that the spinner is seldom seen. */
const SPINNER_DELAY_MS = 400;
const DURATION_MS = 2000;

/** The animation that the server sets for a tab. If it can't be loaded, the built-in one plays. */
export function AnimatedFooterWrapper({ item, pageName }: { item: Tab; pageName?: string }) {
  const [document, setDocument] = useState<AnimationDocument | null | undefined>(() => readyAnimation(item));
  useEffect(() => {
    let wanted = true;
    loadAnimation(item).then((found) => wanted && setDocument(found));
    return () => {
      wanted = false;
    };
  }, [item]);

  if (document === undefined) {
    return (
      <FadeInView delay={SPINNER_DELAY_MS} duration={200} style={[iconBox, { justifyContent: 'center' }]}>
        <Spinner size="small" color={GREY} />
      </FadeInView>
    );
  }
  return <LottieTabIcon json={document ?? BUILT_IN_ANIMATIONS[item.name]?.source} active={pageName === item.name} duration={DURATION_MS} />;
}
