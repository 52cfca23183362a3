/*
 * Draws the icons of the app in labelled cells, grouped in sheets, with a search field above.
 * Icons come as SVG texts or as components, and both are first turned into functions from a size
 * to a node, so the display needs to know only one kind. The sheets and the set of white icons are
 * worked out once on import; typing only filters the finished sheets by name.
 */
import { useState, type ComponentType, type ReactNode } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { SvgImage } from '@/components/SvgImage';
import { ClearInputIcon } from '@/icons/ClearInputIcon';
import { CloseIcon } from '@/icons/CloseIcon';
import { featureIcons } from '@/icons/features/all';
import * as offerKinds from '@/icons/offerKinds';
import * as quickFilterChips from '@/icons/quickFilterChips';
import { getAddCartSvgXml, getRemoveCartSvgXml, svgIcons } from '@/icons/registry';
import { FAINT, GREY, INK, LINE } from '@/utils/colors';
import type { Stories } from '../story';

/**
 * The common form of all icons here: the cell decides the size, and the rest is already bound.
 */
type RenderIcon = (size: number) => ReactNode;
type Icons = Record<string, RenderIcon>;

/** The size of icons in rows and buttons, and one that is large enough to see the details. */
const SIZES = [24, 96];

function svg(xml: string): RenderIcon {
  return function renderSvg(size) {
    return <SvgImage svg={xml} width={size} height={size} />;
  };
}
/**
 * Keeps the names as keys and binds each text to its renderer.
 */
const svgs = (texts: Record<string, string>): Icons => Object.fromEntries(Object.entries(texts).map(([name, xml]) => [name, svg(xml)]));

/** Icons that are white only at their edges. Like all white icons they are shown on a darker background, as in the app. */
const WHITE_EDGES = [
  'getCameraSvg',
  'getTimerClockSvg',
  'getWhatsappXml',
  'getWhatsappOriginalXml',
  'getMicStartXml',
  'getMicVoiceChaneXml',
  'getMicVolumeMaxXml',
];
/**
 * True when no fill, stroke or stop colour starts with something other than the listed values. For
 * example fill="#FFFFFF" passes, as only its start is compared, while a single stroke="#222" makes
 * the icon count as coloured. Embedded base64 pictures are left out because their colours cannot
 * be read from the text.
 */
const isWhite = (xml: string) => !/(fill|stroke|stop-color)="(?!none|white|transparent|url|#fff)/i.test(xml) && !xml.includes('base64');
/**
 * Returning an empty array from flatMap drops the name, so only white icons join the hand-written
 * ones.
 */
const whites = new Set([...WHITE_EDGES, ...Object.entries(svgIcons).flatMap(([name, get]) => (isWhite(get()) ? name : []))]);
/**
 * The registry is judged by its colours, but icons from other sources only by White in their
 * label.
 */
const needsBackground = (name: string) => name.includes('White') || whites.has(name);

/** These icons have a fixed size, which is too wide for the small one. */
const WIDE = ['BestsellerRibbonIcon', 'SampleRatingPillIcon'];

type AnyIcon = ComponentType<Record<string, unknown>>;
/**
 * Further variants by component name. Each entry adds a cell beside the plain icon, which is
 * always shown.
 */
const PROPS: Record<string, Record<string, unknown>[]> = {
  CheckedBoxIcon: [{ isNew: true }, { isLoyalty: true }],
  UncheckedBoxIcon: [{ isNew: true }],
  PlusSquareIcon: [{ isReturn: true }],
  MinusSquareIcon: [{ isReturn: true }],
  UpiIcon: [{ provider: 'paytm' }, { provider: 'phonepe' }],
};

/**
 * Makes one entry for each component and variant. A flag that is true is named by its key and
 * another prop by its value, so UpiIcon yields "UpiIcon", "UpiIcon paytm" and "UpiIcon phonepe".
 */
function components(family: object): Icons {
  // Size and colour are passed under several prop names, so that one call suits icons that take
  // them differently. The variant's props come last and win.
  const icons = Object.entries(family as Record<string, AnyIcon>).flatMap(([name, Icon]) =>
    [{}, ...(PROPS[name] ?? [])].map((props): [string, RenderIcon] => [
      [name, ...Object.entries(props).map(([flag, value]) => (value === true ? flag : value))].join(' '),
      (size) => <Icon width={size} height={size} size={size} clr={INK} selectedColor={INK} {...props} />,
    ]),
  );
  // The labels become keys, so two variants with the same label would leave only the later one.
  return Object.fromEntries(icons);
}

/**
 * The order of the keys is the order on the page. The registry's getters are called without
 * arguments; the two grey versions need labels of their own to stand beside the default ones.
 */
const SHEETS: Record<string, Icons> = {
  'svgIcons, the registry': {
    ...svgs(Object.fromEntries(Object.entries(svgIcons).map(([name, get]) => [name, get()]))),
    'getAddCartSvgXml grey': svg(getAddCartSvgXml('grey')),
    'getRemoveCartSvgXml grey': svg(getRemoveCartSvgXml('grey')),
  },
  'Close and clear marks': {
    CloseIcon: (size) => <CloseIcon clr={INK} size={size} />,
    ClearInputIcon: (size) => <ClearInputIcon size={size} />,
  },
  ...Object.fromEntries(Object.entries(featureIcons).map(([family, icons]) => [`features/${family}`, components(icons)])),
  offerKinds: svgs(offerKinds),
  quickFilterChips: svgs(quickFilterChips),
};

/**
 * A wide icon skips the first size and is drawn only in the 96 point place. The label serves as
 * key and testID, so it must be unique within a sheet.
 */
function Sheet({ icons }: { icons: [string, RenderIcon][] }) {
  return (
    <View style={styles.sheet}>
      {icons.map(([name, render]) => (
        <View key={name} style={styles.cell} testID={name}>
          <View style={[styles.pair, needsBackground(name) && styles.background]}>
            {SIZES.slice(WIDE.includes(name) ? 1 : 0).map((size) => (
              <View key={size} style={[styles.place, { width: size }]}>
                {render(size)}
              </View>
            ))}
          </View>
          <Text style={styles.name}>{name}</Text>
        </View>
      ))}
    </View>
  );
}

/** All icons, with a search by name. */
function IconFinder() {
  const [letters, setLetters] = useState('');
  // Both sides are lowercased, so "CART" finds getAddCartSvgXml. An empty search matches every
  // name and shows everything, and sheets without a match disappear along with their title.
  const found = Object.entries(SHEETS)
    .map(([title, icons]) => [title, Object.entries(icons).filter(([name]) => name.toLowerCase().includes(letters.toLowerCase()))] as const)
    .filter(([, icons]) => icons.length > 0);
  return (
    <View>
      <TextInput
        value={letters}
        onChangeText={setLetters}
        placeholder="Find an icon by its name"
        placeholderTextColor={FAINT}
        autoCapitalize="none"
        style={styles.finder}
      />
      {found.map(([title, icons]) => (
        <View key={title}>
          <Text style={styles.title}>
            {title} ({icons.length})
          </Text>
          <Sheet icons={icons} />
        </View>
      ))}
    </View>
  );
}

/**
 * This only creates the element. IconFinder runs later, when styles below is already defined.
 */
export const icons: Stories = {
  Icons: { 'at 24 and 96 points': <IconFinder /> },
};

/**
 * Three cells fill a row. The pair's height of 104 leaves 4 points above and below the large icon,
 * and what is wider than the cell is cut off.
 */
const styles = StyleSheet.create({
  finder: {
    marginHorizontal: 16,
    height: 44,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 6,
    fontFamily: 'reg',
    fontSize: 15,
  },
  title: { marginTop: 24, marginHorizontal: 16, fontFamily: 'demi', fontSize: 14, color: INK },
  sheet: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: 10 },
  cell: { width: '33.33%', padding: 3 },
  pair: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly', height: 104, borderRadius: 6, overflow: 'hidden' },
  background: { backgroundColor: '#6B5B60' },
  place: { alignItems: 'center', justifyContent: 'center' },
  name: { fontFamily: 'reg', fontSize: 10, lineHeight: 12, color: GREY, textAlign: 'center' },
});
