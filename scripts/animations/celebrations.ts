/*
 * Describes two Lottie animations as data: a burst of confetti, and a tick on a green disc with a
 * smaller burst. Both take their paper from `confetti`, which derives each piece's path, timing,
 * colour and spin from its index, so that each build gives the same picture.
 */
import { heart, sparkle } from '../../src/icons/shapes';
import { box, document, ellipse, fill, group, keys, out, path, shapes, spring, stroke, trim, type Ease } from './lottie';

const middle = [200, 200] as const;
const colours = ['#FF3F6C', '#F6B93B', '#E9718B', '#FFB8C8', '#8FD0FA'];
const falling: Ease = [0.45, 0, 0.85, 0.7];

const forms = [
  () => box([0, 0], [9, 16], 2),
  () => path(heart(-9, -8, 18)),
  () => ellipse([0, 0], [9, 9]),
  () => path(sparkle([0, 0], 11)),
  () => box([0, 0], [6, 18], 3),
];

/** Bits of paper fly out of the middle, turn over in the air and sink away. */
const confetti = (count: number, reach: number, from: number, fall: number) =>
  Array.from({ length: count }, (_, index) => {
    // The golden angle spreads any number of pieces evenly.
    const angle = index * 2.399963;
    // The square root spreads the pieces evenly over the area, not just along the radius. With 36
    // pieces and a reach of 190, the first flies about 53 and the last the full 190.
    const far = reach * Math.sqrt((index + 3) / (count + 2));
    const high = [Math.round(far * Math.cos(angle)), Math.round(far * Math.sin(angle) - 14)];
    const start = from + (index % 4);
    const top = start + 32 + (index % 5) * 3;
    // A piece ends at most 103 frames after `from`. That is within the 110 frames of the
    // celebration and, from frame 14, the 120 of the success.
    const end = top + 44 + (index % 3) * 6;
    const spin = (index % 2 ? 1 : -1) * (160 + (index % 6) * 50);
    // The colour moves on by one with each round of forms, so pieces 0 and 5 share a form but not
    // a colour.
    return group([forms[index % forms.length](), fill(colours[(index + Math.floor(index / forms.length)) % colours.length])], {
      position: keys([start, [0, 0], out], [top, high, falling], [end, [high[0] + (index % 2 ? 12 : -12), high[1] + fall]]),
      scale: keys([start, [20, 20], out], [start + 14, [100, 100]], [top, [100, 55]], [top + 20, [100, 100]], [end, [85, 60]]),
      rotation: keys([start, 0, out], [end, spin]),
      opacity: keys([end - 22, 100], [end, 0]),
    });
  });

export const celebration = document({ name: 'celebration', size: [400, 400], to: 110 }, [shapes(confetti(36, 190, 0, 90), { position: middle })]);

/**
 * The disc has grown by frame 26, while the tick is drawn from 20 to 42. The disc then swells
 * briefly to 106 %, and from frame 14 the ring widens as its line thins to nothing.
 */
export const success = document({ name: 'success', size: [400, 400], to: 120 }, [
  shapes(
    [
      group([path('M-25 2L-8 19 27-17'), trim(0, keys([20, 0, out], [42, 100])), stroke('#FFFFFF', 11)], {
        opacity: keys([19, 0, 'hold'], [20, 100]),
      }),
    ],
    { position: middle },
  ),
  shapes([group([ellipse([0, 0], [116, 116]), fill('#0EAD69')])], {
    position: middle,
    scale: keys([2, [0, 0], spring], [26, [100, 100]], [42, [100, 100]], [50, [106, 106]], [62, [100, 100]]),
  }),
  shapes(
    [group([ellipse([0, 0], keys([14, [100, 100], out], [50, [196, 196]])), stroke('#0EAD69', keys([14, 14, out], [50, 0]), { opacity: 40 })])],
    { position: middle, from: 14 },
  ),
  shapes(confetti(18, 130, 14, 40), { position: middle, from: 14 }),
]);
