/*
 * Runs `initZennoData` against mocked downloads and reads the result back through the slide cache,
 * to check what is stored, reused or left alone.
 */
import { KEYS } from '@/config/storageKeys';
import { downloadAnimation } from '@/platform/animationDocument';
import { files } from '@/platform/files';
import { keyValue } from '@/platform/keyValue';
import { getZennoAnimations, getZennoSlidesFromLocal } from '@/screens/membership/slides/slideCache';
import { initZennoData } from './membershipSlides';

jest.mock('@/platform/animationDocument', () => ({ downloadAnimation: jest.fn(async () => ({ fr: 30 })) }));
// `find` and `download` share one map, so a picture downloaded in one start is found in the next.
jest.mock('@/platform/files', () => {
  const kept = new Map<string, string>();
  const download = jest.fn(async (_: string, name: string) => kept.set(name, `file://${name}`).get(name));
  return { files: { find: (name: string) => kept.get(name) ?? null, download } };
});

/**
 * `JSON.stringify` leaves out an undefined `promoContent` but keeps null. The first falls back to
 * an empty list, which replaces the slides; the second isn't an array, so nothing is written.
 */
async function startWith(promoContent: unknown) {
  await keyValue.set(KEYS.RUVO_APP_STATIC_CONTENT, JSON.stringify({ promoContent }));
  await initZennoData();
  return getZennoAnimations((await getZennoSlidesFromLocal()) ?? undefined);
}

const ANIMATED = { id: 1, bg: { url: 'a.png' }, anim_configurations: { url: 'a.json' } };

test('a picture is downloaded once for its id, and never under an id that could be a path', async () => {
  const slides = [ANIMATED, { id: '../2', bg: { url: 'b.png' } }];
  const cached = [
    { imageUrl: 'file://zenno_image_1', animationData: { fr: 30 } },
    { imageUrl: null, animationKey: null },
  ];
  // The second start finds `zenno_image_1`, and "../2" fails the id check, hence one download in
  // total.
  expect(await startWith(slides)).toMatchObject(cached);
  expect(await startWith(slides)).toMatchObject(cached);
  expect(files.download).toHaveBeenCalledTimes(1);
});

// Slides are stored together after the last one is processed, so the rejected animation of slide 1
// also keeps slide 8 out.
test('the earlier slides stay after a failed animation or invalid content, and go if the shop has none', async () => {
  await startWith([{ id: 7 }]);
  jest.mocked(downloadAnimation).mockRejectedValueOnce(new Error('Gone'));
  expect(await startWith([{ id: 8 }, ANIMATED])).toMatchObject([{ id: 7 }]);
  expect(await startWith(null)).toMatchObject([{ id: 7 }]);
  expect(await startWith(undefined)).toEqual([]);
});
