/*
 * Checks that the archive folder holds exactly the files that ALBUM names, no more.
 */
import { readdirSync } from 'node:fs';
import { ALBUM } from './album';
import { ARCHIVE } from './studio/archive';

test('every piece has its photos; scripts/photographs.ts renders those that are missing', () => {
  expect(readdirSync(ARCHIVE).sort()).toEqual([...ALBUM.keys()].sort());
});
