/*
 * Draws the search icons and the microphone in its listening stages. The microphone is drawn
 * around 45 45, the middle of the 90 by 90 canvas, so the rings of each stage share that centre.
 */
import { icon } from '../picture';
import { disc, frame, line, moved, ring, sharpLine } from '../shapes';

const PINK = '#E9708A';

const microphone = (colour: string) =>
  frame([41.28, 33.43, 7.44, 14.04, 3.72], 2.06, colour) +
  line('M36.6 42.4V43.3A8.4 8.4 0 0 0 53.4 43.3V42.4M45 51.9V56.55M42.75 56.55H47.25', 2.1, colour);

/** The microphone of the voice search. The rings around it differ with each stage of listening. */
const listening = (rings: string) => icon({ width: 90, height: 90, body: rings + microphone(PINK) });

const middle = [45, 45] as const;
/**
 * The white disc covers the inside of the pink one and leaves a band 5 wide. In the other order
 * only plain pink would show.
 */
const heard = disc(middle, 30, PINK) + disc(middle, 25, 'white');

export const getSearchXml = icon({
  width: 12,
  height: 13,
  body: ring([4.6, 5.1], 4.28, 0.64, '#8A8A8A') + sharpLine('M7.7 8.2L11.75 12.27', 0.64, '#8A8A8A'),
});

export const getSearchBoldXml = icon({
  width: 24,
  height: 24,
  body: ring([9.9, 10], 7.5, 1.7, 'black') + line('M15.3 15.4L22 22.1', 1.7, 'black'),
});

export const getTrendingSearchIcon = icon({
  width: 12,
  height: 12,
  body: line('M.9 9L4.4 5.5 6.9 8 11.1 3M8.1 3H11.1V6', 1, PINK),
});

/**
 * The middle of the microphone is moved to 0 0 before scaling, then to the middle of the small
 * canvas, so a new scale will not push it off centre.
 */
export const getMicXml = icon({ width: 11, height: 15, body: moved('translate(5.5 7.5) scale(.5682) translate(-45 -45)', microphone('black')) });
export const getMicStartXml = listening(disc(middle, 25, 'white'));
export const getMicListeningXml = listening(disc(middle, 25, '#FDF1F3'));
export const getMicVoiceChaneXml = listening(heard);
export const getMicVolumeMaxXml = listening(ring(middle, 34, 1, '#F5BDC9') + heard);
