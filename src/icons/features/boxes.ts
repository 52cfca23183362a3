import { getDynamicHeight, getDynamicWidth } from '@/utils/sizing';

export type Box = { width: number; height: number };
export type Square = { size: number };

/** Calculates an icon's size from the numbers that its caller gives. A side that is left out is that of the picture. */
type Sizing<Given> = (given: Given) => Partial<Box>;

/** `width` and `height` are sizes from the design, scaled to the screen. */
export const scaled: Sizing<Box> = ({ width, height }) => ({ width: getDynamicWidth(width), height: getDynamicHeight(height) });

export const scaledOr =
  (usual: Box): Sizing<Partial<Box>> =>
  ({ width, height }) =>
    scaled({ width: width || usual.width, height: height || usual.height });

export const scaledPlusTwo: Sizing<Box> = ({ width, height }) => scaled({ width: width + 2, height: height + 2 });

export const scaledSquareOr =
  (usual: number): Sizing<Partial<Square>> =>
  ({ size = usual }) =>
    scaled({ width: size, height: size });

export const scaledWidthOr =
  (usual: number): Sizing<Partial<Square>> =>
  ({ size }) => ({ width: getDynamicWidth(size || usual) });

/** `width` and `height` are used as they are. */
export const exact: Sizing<Box> = ({ width, height }) => ({ width, height });

export const exactOr =
  (usual: number): Sizing<Partial<Box>> =>
  ({ width, height }) => ({ width: width || usual, height: height || usual });

export const exactSquareOr =
  (usual: number): Sizing<Partial<Square>> =>
  ({ size = usual }) => ({ width: size, height: size });

/** The usual size is from the design and is scaled to the screen. A size that the caller gives is used as it is. */
export const exactSquareOrScaled =
  (usual: number): Sizing<Partial<Square>> =>
  ({ size }) => {
    const side = size || getDynamicWidth(usual);
    return { width: side, height: side };
  };

export const exactWidth: Sizing<Pick<Box, 'width'>> = ({ width }) => ({ width });

/** One size everywhere, whatever the caller asks for. */
export const always =
  (box: Partial<Box>): Sizing<Partial<Box>> =>
  () =>
    box;

/** The size of the picture itself. */
export const ownSize = always({});
