import { getDynamicHeight, getDynamicWidth } from '@/utils/sizing';

export type Box = { width: number; height: number };
export type Square = { size: number };

/** How an icon turns the numbers its caller gives into the box that is drawn; a side left out is the picture's own. */
type Sizing<Given> = (given: Given) => Partial<Box>;

/** `width` and `height` are lengths on the reference screen. */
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

/** `width` and `height` are drawn as they come. */
export const exact: Sizing<Box> = ({ width, height }) => ({ width, height });

export const exactOr =
  (usual: number): Sizing<Partial<Box>> =>
  ({ width, height }) => ({ width: width || usual, height: height || usual });

export const exactSquareOr =
  (usual: number): Sizing<Partial<Square>> =>
  ({ size = usual }) => ({ width: size, height: size });

/** The usual size is a length on the reference screen, a given one is not. */
export const exactSquareOrScaled =
  (usual: number): Sizing<Partial<Square>> =>
  ({ size }) => {
    const side = size || getDynamicWidth(usual);
    return { width: side, height: side };
  };

export const exactWidth: Sizing<Pick<Box, 'width'>> = ({ width }) => ({ width });

/** The same size everywhere, whatever the caller asks for. */
export const always =
  (box: Partial<Box>): Sizing<Partial<Box>> =>
  () =>
    box;

/** The size of the picture itself. */
export const ownSize = always({});
