/*
 * Wraps a component so that it fades in, in front of a background picture if its section names
 * one.
 */
import type { ComponentType } from 'react';
import { FadeInView } from '@/platform/FadeInView';
import { BackgroundWrapper } from '../BackgroundWrapper';

type Section = { additional_data?: { backgroundImage?: unknown } | null };
type FadeProps = {
  /** In milliseconds. */
  delay?: number;
  /** A section of a page from the server, which may name a background picture. */
  sectionItem?: Section | null;
};

const FADE_MS = 500;

/**
 * Call this once, outside any render: each call makes a new component type, which React would
 * mount afresh.
 */
export function fadeEffectHOC<Props extends object>(Component: ComponentType<Props>) {
  return function Fading(props: Props & FadeProps) {
    // Unchecked server data, so only a string that isn't empty counts as a picture below.
    const background = props.sectionItem?.additional_data?.backgroundImage;
    const content = <Component {...props} />;
    return (
      <FadeInView delay={props.delay || 0} duration={FADE_MS}>
        {typeof background === 'string' && background ? <BackgroundWrapper imageSource={background}>{content}</BackgroundWrapper> : content}
      </FadeInView>
    );
  };
}
