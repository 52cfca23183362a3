/** An icon as data: its canvas and the shapes on it. */
export type Picture = {
  width: number;
  height: number;
  /** Only where it differs from 0 0 width height. */
  viewBox?: string;
  body: string;
};

/** The text of a picture's `svg` root element. */
export function svgText({ width, height, viewBox, body }: Picture): string {
  const links = body.includes('xlink:') ? ' xmlns:xlink="http://www.w3.org/1999/xlink"' : '';
  return `<svg width="${width}" height="${height}" viewBox="${viewBox ?? `0 0 ${width} ${height}`}" fill="none" xmlns="http://www.w3.org/2000/svg"${links}>${body}</svg>`;
}

const PROLOGUE = `
<?xml version="1.0" standalone="no"?>
<!DOCTYPE svg PUBLIC "-//W3C//DTD SVG 20010904//EN"
 "http://www.w3.org/TR/2001/REC-SVG-20010904/DTD/svg10.dtd">
 `;

/** The whole document around the text of an `svg` element. */
export const xmlTemplate = (svg: string): string => `${PROLOGUE}${svg}\n`;

/** An icon as screens take it: a function that returns the whole document, for `SvgImage`. */
export const icon = (picture: Picture) => () => xmlTemplate(svgText(picture));
