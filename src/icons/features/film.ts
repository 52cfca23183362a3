/*
 * Draws the controls laid over a film, with sizes used as given and not scaled to the screen.
 */
import { chevron, cross, disc, line, solid } from '../shapes';
import { exactSquareOr } from './boxes';
import { featureIcon } from './featureIcon';

/**
 * Shared by both sound pictures, so the speaker stays in place when `isMuted` swaps the waves for
 * a cross.
 */
const speaker = solid('M3 9h4l5-4.5v15L7 15H3z', 'white');

export const SoundIcon = featureIcon({
  box: exactSquareOr(20),
  picture: { width: 24, height: 24, body: speaker + line('M15.5 8.5a5 5 0 0 1 0 7M18.3 5.7a9 9 0 0 1 0 12.6', 2, 'white') },
  looks: { isMuted: { width: 24, height: 24, body: speaker + line(cross([18.5, 12], 5), 2, 'white') } },
});

/**
 * The triangle reaches from x 25 to 47, which puts its centre of mass at about 32.3, close to the
 * disc's middle.
 */
export const PlayIcon = featureIcon({
  box: exactSquareOr(64),
  picture: { width: 64, height: 64, body: disc([32, 32], 32, 'black', 'fill-opacity="0.55"') + solid('M25 19l22 13-22 13z', 'white') },
});

export const ViewAllIcon = featureIcon({
  box: exactSquareOr(30),
  picture: { width: 30, height: 30, body: disc([15, 15], 15, '#E9718B') + line(chevron('right', [15.5, 15], 11), 2, 'white') },
});
