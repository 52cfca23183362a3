import { storedStatics } from '@/config/storedStatics';
import { files } from '@/platform/files';
import { fonts, type FontSources } from '@/platform/fonts';
import { INTERFACE_FONTS, LETTERING_FONTS, SLANTED_FONTS } from './fontFamilies';

const LATER_FONTS = { ...SLANTED_FONTS, ...LETTERING_FONTS };

/** A short file name for the copy of a font. */
function fileNameOf(address: string): string {
  let hash = 5381;
  for (const letter of address) hash = (Math.imul(hash, 33) ^ letter.codePointAt(0)!) >>> 0;
  return `font-${hash.toString(36)}`;
}

/** The font's copy from an earlier launch. If there is none, the font's address, and the copy is made for the next launch. */
function sourceOf(address: string): string {
  const name = fileNameOf(address);
  try {
    const copy = files.find(name);
    if (copy) return copy;
    files.download(address, name).catch(() => undefined);
  } catch {
    // The folder can't be read, so the address is used.
  }
  return address;
}

/** The server may add families and replace "Feather", but no other built-in family. */
function remoteFonts(offered: unknown): FontSources {
  const found = Object.entries(offered && typeof offered === 'object' ? offered : {}).filter(
    ([family, address]) => !(family in INTERFACE_FONTS || family in LATER_FONTS) && /^https?:/.test(address),
  );
  return Object.fromEntries(found.map(([family, address]) => [family, sourceOf(address)]));
}

/** Resolves when the interface's fonts are ready. The other sixty load afterwards, so that no screen waits for them. */
export async function handleFonts(offered?: unknown): Promise<void> {
  await fonts.load(INTERFACE_FONTS);
  fonts.register({ Feather: INTERFACE_FONTS.reg, ...LATER_FONTS, ...remoteFonts(offered) });
}

export const loadFonts = async (): Promise<void> => handleFonts((await storedStatics())?.fonts);

/** For static content that arrived after `loadFonts`. The built-in fonts are registered by then. */
export const addRemoteFonts = async (): Promise<void> => fonts.register(remoteFonts((await storedStatics())?.fonts));
