/*
 * Checks each animation file in this folder for broken references, so a new JSON file is covered
 * without being listed.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { isPlayable, type AnimationDocument } from '@/platform/animationDocument';

type Layer = { ind: number; parent?: number; refId?: string };
type Asset = { id: string; layers?: Layer[] };

const files = readdirSync(__dirname).filter((name) => name.endsWith('.json'));

test.each(files)('%s is whole: its layers find their parents, scenes and pictures', (name) => {
  const text = readFileSync(join(__dirname, name), 'utf8');
  const document: AnimationDocument = JSON.parse(text);
  expect(isPlayable(document)).toBe(true);
  // A number that could not be calculated is written as null.
  expect(text).not.toContain('null');

  const assets = document.assets as Asset[];
  // The main layers and those of each asset that has layers count as separate scenes; assets
  // without layers are skipped here.
  const scenes = [document.layers as Layer[], ...assets.flatMap(({ layers }) => (layers ? [layers] : []))];
  for (const layers of scenes) {
    const numbers = layers.map((layer) => layer.ind);
    expect(new Set(numbers).size).toBe(layers.length);
    // A parent must be in the same scene, while a `refId` below may name any asset in the
    // document.
    expect(numbers).toEqual(expect.arrayContaining(layers.flatMap(({ parent }) => parent ?? [])));
    expect(assets.map((asset) => asset.id)).toEqual(expect.arrayContaining(layers.flatMap(({ refId }) => refId ?? [])));
  }
});
