import { wordmark } from './brand';
import { lettering } from './lettering';
import { metalLights } from './metals';
import { drawPiece, layoutOf, pieceDefinitions, ringFromSide, type Look } from './pieces';
import { n } from './shapes';
import { stoneDefinitions } from './stones';

export const svg = (width: number, height: number, definitions: string, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><defs>${definitions}</defs>${content}</svg>`;

export const VIEWS = ['front', 'side', 'detail', 'box', 'size'] as const;
export type View = (typeof VIEWS)[number];

const ROOMS = {
  silver: ['#fdfcfe', '#e4e2eb'],
  oxidised: ['#fafaf9', '#dcdedf'],
  gold: ['#fffdf8', '#f1e4ce'],
  rose: ['#fffbf9', '#f4dfd7'],
};
const room = ([centre, edge]: string[]) =>
  `<radialGradient id="room" cx=".5" cy=".42" r=".75"><stop offset=".2" stop-color="${centre}"/><stop offset="1" stop-color="${edge}"/></radialGradient>`;
export const SHADE =
  '<radialGradient id="shade"><stop offset="0" stop-color="#43343d" stop-opacity=".36"/><stop offset=".5" stop-color="#43343d" stop-opacity=".14"/><stop offset="1" stop-color="#43343d" stop-opacity="0"/></radialGradient>';
export const shadow = (x: number, y: number, rx: number, ry: number) =>
  `<ellipse cx="${n(x)}" cy="${n(y)}" rx="${n(rx)}" ry="${n(ry)}" fill="url(#shade)"/>`;

export const lookDefinitions = (look: Look) => metalLights(look.metal) + stoneDefinitions(look.cut, look.stone) + pieceDefinitions(look);

/** Moves and scales a drawing so that one of its points comes to a given place. */
const bring = (content: string, [x, y]: readonly [number, number], to: readonly [number, number], scale: number, degrees = 0) =>
  `<g transform="translate(${n(to[0])} ${n(to[1])})${degrees ? `rotate(${degrees})` : ''}scale(${Math.round(scale * 1000) / 1000})translate(${n(-x)} ${n(-y)})">${content}</g>`;

/** The piece with its shadow, filling the square around (200, 200). */
export function standing(look: Look, drawing = drawPiece(look), fill = 166): string {
  const { hangs, middle, reach, focus } = layoutOf(look);
  if (hangs) return shadow(focus[0] + 10, focus[1] + 22, reach + 26, 44) + bring(drawing, [200, 0], [200, -4], 1.08);
  const scale = Math.min(fill / reach, 1.42);
  const depth = ['drops', 'hoops', 'jhumkas'].includes(look.form) ? 128 : look.form === 'studs' || look.form === 'nosepin' ? 82 : 96;
  return shadow(200, 200 + depth * scale, reach * scale, 22) + bring(drawing, middle, [200, 196], scale);
}

function fromSide(look: Look): string {
  const { hangs, middle, focus, reach } = layoutOf(look);
  if (look.form === 'ring') return shadow(200, 344, 120, 18) + ringFromSide(look);
  if (hangs) return shadow(focus[0] - 8, focus[1] - 20, reach + 30, 40) + bring(drawPiece(look), focus, [206, 232], 1.02, -24);
  return shadow(206, 316, 150, 24) + bring(drawPiece(look), middle, [200, 196], Math.min(150 / reach, 1.2), -16);
}

const BOX =
  '<linearGradient id="card" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#f3a9b8"/><stop offset="1" stop-color="#dd7389"/></linearGradient>' +
  '<radialGradient id="velvet" cx=".45" cy=".35" r=".8"><stop offset="0" stop-color="#fffdfb"/><stop offset=".7" stop-color="#f6ebe6"/><stop offset="1" stop-color="#e2cfc9"/></radialGradient><clipPath id="tray"><rect x="72" y="136" width="256" height="214" rx="12"/></clipPath>';

function boxed(look: Look): string {
  const { hangs, middle, focus, reach } = layoutOf(look);
  const drawing = drawPiece(look);
  const piece = hangs ? bring(drawing, focus, [200, 270], 0.78) : bring(drawing, middle, [200, 244], Math.min(98 / reach, 0.8));
  return (
    shadow(206, 372, 176, 22) +
    `<path fill="url(#card)" d="M56 60C56 52 62 46 70 46L330 46C338 46 344 52 344 60L344 122L56 122Z"/><path fill="#fff" fill-opacity=".14" d="M56 60C56 52 62 46 70 46L330 46C338 46 344 52 344 60L344 64L56 64Z"/>` +
    wordmark(200, 98, 24, '#fff') +
    '<rect x="56" y="120" width="288" height="246" rx="14" fill="url(#card)"/><rect x="72" y="136" width="256" height="214" rx="12" fill="url(#velvet)" stroke="#c9627a" stroke-width="2"/>' +
    `<g clip-path="url(#tray)">${shadow(204, hangs ? 284 : 292, 92, 22)}${piece}</g>`
  );
}

/** Widths in millimetres, as measured over the piece. */
const sized = (look: Look, millimetres: number) => {
  const { hangs, middle, focus, reach } = layoutOf(look);
  const half = hangs ? 62 : 112;
  const drawing = hangs ? bring(drawPiece(look), focus, [200, 222], 1) : bring(drawPiece(look), middle, [200, 190], half / reach);
  const y = 322;
  return (
    drawing +
    `<path d="M${200 - half} ${y}H${200 + half}M${200 - half} ${y - 7}v14M${200 + half} ${y - 7}v14" stroke="#8c7a80" stroke-width="1.4" fill="none"/>` +
    lettering(`${millimetres} mm`, { x: 200, y: y + 30, size: 19, face: 'sans', fill: '#5d4c52', anchor: 'middle' })
  );
};

export function piecePicture(look: Look, view: View, millimetres = 20): string {
  const definitions =
    SHADE + room(view === 'detail' ? ['#fff7f6', '#ecd3d3'] : ROOMS[look.metal]) + lookDefinitions(look) + (view === 'box' ? BOX : '');
  const { focus } = layoutOf(look);
  const content = {
    front: () => standing(look),
    side: () => fromSide(look),
    detail: () => shadow(210, 236, 190, 120) + bring(drawPiece(look), focus, [200, 204], 2.3, -6),
    box: () => boxed(look),
    size: () => sized(look, millimetres),
  }[view]();
  return svg(400, 400, definitions, `<path fill="url(#room)" d="M0 0H400V400H0Z"/>${content}`);
}
