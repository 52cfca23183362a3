import { box, clipped } from '../shapes';
import { always, scaled, scaledSquareOr } from './boxes';
import { jewel, productPhoto } from './embedded';
import { featureIcon } from './featureIcon';

type Area = readonly [x: number, y: number, width: number, height: number];

/** A bitmap inside an icon: the part `from` of a picture of the given size fills a rectangle. */
function embedded([x, y, width, height]: Area, address: string, size: readonly [number, number], from: Area) {
  const [across, down] = [width / from[2], height / from[3]];
  const place = `x="${x - from[0] * across}" y="${y - from[1] * down}" width="${size[0] * across}" height="${size[1] * down}"`;
  return clipped('frame', box([x, y, width, height]), `<image ${place} preserveAspectRatio="none" href="${address}"/>`);
}

export const EmbeddedPictureIcon = featureIcon({
  box: always({ width: 22, height: 27 }),
  picture: {
    width: 24,
    height: 25,
    // The middle 330 of the picture's 500 pixels fill the square.
    body: embedded([0, 1, 24, 24], jewel, [500, 500], [85, 85, 330, 330]),
  },
});

export const CertificatePictureIcon = featureIcon({
  box: scaledSquareOr(30),
  picture: { width: 31, height: 30, body: embedded([0.5, 0, 30, 30], jewel, [500, 500], [86, 84, 330, 330]) },
});

export const SampleProductPicture = featureIcon({
  box: scaled,
  picture: {
    width: 191,
    height: 150,
    body: embedded([0, 0, 190.5, 150], productPhoto, [1024, 1024], [0, 108.8, 1024, 806.4]),
  },
});
