import type { Ground } from './photo';
import { PIECES, type Form, type Look } from './pieces';
import { put, reachOf, type Solid } from './solids';
import { HOME, moved, outside, sized, turned, within, type Frame, type Vec } from './space';

type Pose = {
  /** The piece lies on a table, seen from this many degrees above it. Without this it hangs in front of a wall. */
  from?: number;
  /** Only for pieces on a chain, whose upper end is outside the picture: how much the piece is enlarged. */
  near?: number;
  /** The centre of the close-up. */
  focus: Vec;
};

const POSES: Record<Form, Pose> = {
  ring: { from: 34, focus: [0, -96, 0] },
  band: { from: 32, focus: [0, -100, 0] },
  signet: { from: 34, focus: [0, -96, 0] },
  studs: { focus: [-70, 6, 0] },
  drops: { focus: [-64, -20, 0] },
  hoops: { focus: [-50, -40, 0] },
  jhumkas: { focus: [-68, 10, 0] },
  nosepin: { focus: [-22, 22, 0] },
  pendant: { near: 1.4, focus: [0, -54, 0] },
  station: { near: 1.2, focus: [0, -92, 0] },
  name: { near: 1.15, focus: [0, -34, 0] },
  engraved: { near: 1.15, focus: [0, -40, 0] },
  mangalsutra: { near: 1.36, focus: [0, -38, 0] },
  chain: { near: 1, focus: [0, -60, 0] },
  curb: { near: 1, focus: [0, -76, 0] },
  bracelet: { from: 38, focus: [0, -134, 0] },
  tennis: { from: 38, focus: [0, -132, 0] },
  bangle: { from: 34, focus: [0, -138, 0] },
  kada: { from: 32, focus: [0, -138, 0] },
  links: { from: 38, focus: [0, -134, 0] },
  anklet: { from: 50, focus: [0, -150, 0] },
  box: { focus: [0, -44, 0] },
};

/** How the camera looks at a piece: from the front, from another side, or from close by. */
export type View = 'front' | 'side' | 'detail';

/** The distance from the centre of a picture to the edges of its piece. */
export const REACH = 168;

const SWUNG = turned(-7, 9);

/** Where the pendant of a chain is in its picture. Undefined for a piece that fills the picture. */
export function pendantOf({ form }: Look): Vec | undefined {
  const { near, focus } = POSES[form];
  return near ? outside(sized(near, SWUNG), focus) : undefined;
}

/** For the side view a piece on the table is turned, and one in front of the wall swings, most of all on a chain. */
function poseOf(above: number | undefined, hangs: boolean, isAside: boolean, swing: number): Frame {
  if (above) return within(turned(above - 90), turned(0, 0, isAside ? -38 * swing : 0));
  if (isAside) return turned(-6, (hangs ? -42 : -26) * swing);
  return hangs ? SWUNG : HOME;
}

/** The piece as the camera sees it, and what its shadow falls on. For a film `swing` goes from 1 to -1. */
export function arranged(look: Look, view: View, swing = 1): { solids: Solid[]; ground: Ground } {
  const { from, near, focus } = POSES[look.form];
  const solids = PIECES[look.form](look, { metal: look.metal, stone: look.stone, cut: look.cut, pave: look.pave, letter: look.text?.[0] });
  const isAside = view === 'side';
  const above = from && from + (isAside ? 10 : 0);
  const pose = poseOf(above, near !== undefined, isAside, swing);
  const ground = above ? { slope: Math.cos((above * Math.PI) / 180), gap: 0 } : { slope: 0, gap: near ? 10 : 16 };
  if (view === 'detail') {
    const scale = (near ?? 1.2) * 1.9;
    const [x, y] = outside(pose, focus);
    return { solids: put(sized(scale, moved([-x * scale, -y * scale, 0], pose)), solids), ground };
  }
  if (near) return { solids: put(sized(near, pose), solids), ground };
  const posed = put(pose, solids);
  const extent = (direction: Vec) => Math.max(...posed.map((solid) => reachOf(solid, direction)));
  const [right, left, top, bottom] = [extent([1, 0, 0]), extent([-1, 0, 0]), extent([0, 1, 0]), extent([0, -1, 0])];
  const scale = (REACH * 2) / Math.max(right + left, top + bottom);
  return { solids: put(sized(scale, moved([((left - right) / 2) * scale, ((bottom - top) / 2) * scale, 0])), posed), ground };
}
