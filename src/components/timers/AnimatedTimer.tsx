/*
 * Fades in a countdown that rounds to the nearest second, whatever `textOf` the caller passes.
 */
import type { ComponentProps } from 'react';
import { FadeInView } from '@/platform/FadeInView';
import { clockText, type CountdownText } from './countdownTexts';
import { Timer } from './Timer';

/**
 * With 59,600 ms left this gives 01:00, where `clockText` alone gives 00:59.
 */
const toNearestSecond: CountdownText = (remaining) => (remaining >= 0 ? clockText(Math.round(remaining / 1000) * 1000) : null);

/** A `Timer` whose digits fade in. */
export const AnimatedTimer = (props: ComponentProps<typeof Timer>) => (
  <FadeInView duration={1000}>
    <Timer {...props} textOf={toNearestSecond} />
  </FadeInView>
);
