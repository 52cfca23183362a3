import { files } from '@/platform/files';
import { fonts, type FontSources } from '@/platform/fonts';
import { storedStatics } from '@/config/storedStatics';
import { INTERFACE_FONTS, LETTERING_FONTS, SLANTED_FONTS } from './fontFamilies';

const LATER_FONTS = { ...SLANTED_FONTS, ...LETTERING_FONTS };

/** A short name for the address's copy in the documents folder. */
function fileNameOf(address: string): string {
  let hash = 5381;
  for (const letter of address) hash = (Math.imul(hash, 33) ^ letter.codePointAt(0)!) >>> 0;
  return `font-${hash.toString(36)}`;
}

/** The copy of an earlier launch, else the address itself, which is then copied for the next one. */
function sourceOf(address: string): string {
  const name = fileNameOf(address);
  try {
    const copy = files.find(name);
    if (copy) return copy;
    files.download(address, name).catch(() => undefined);
  } catch {
    // No folder to look in: the address serves.
  }
  return address;
}

/** The server may add families and give "Feather" a face of its own; every other built-in name stays ours. */
function remoteFonts(offered: unknown): FontSources {
  const found = Object.entries(offered && typeof offered === 'object' ? offered : {}).filter(
    ([family, address]) => !(family in INTERFACE_FONTS || family in LATER_FONTS) && /^https?:/.test(address),
  );
  return Object.fromEntries(found.map(([family, address]) => [family, sourceOf(address)]));
}

/** Settles when the interface can be drawn. The other families follow: no screen waits for sixty fonts. */
export async function handleFonts(offered?: unknown): Promise<void> {
  await fonts.load(INTERFACE_FONTS);
  fonts.register({ Feather: INTERFACE_FONTS.reg, ...LATER_FONTS, ...remoteFonts(offered) });
}

export const loadFonts = async (): Promise<void> => handleFonts((await storedStatics())?.fonts);

/** For content that came after `loadFonts`: ours are there already. */
export const addRemoteFonts = async (): Promise<void> => fonts.register(remoteFonts((await storedStatics())?.fonts));
