/*
 * A header button shows the current choice, and a panel anchored to it lists the options. Opening
 * mounts the panel and measures the header, whose box tells the panel where to go; tapping a row
 * closes it, updates the text and reports the option. The text shown has three sources: the first
 * render, a tap, and a changed `selectedVal`, which also overrides an earlier tap. The flags vary
 * the panel's place, the order of the rows and whether a tap takes effect at once.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getDownBlackSvgXml, getPinkSelectSvgXml, getUpBlackSvgXml } from '@/icons/library/controls';
import { LINE, PAPER } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { measure, type Box } from '../measure';
import { SvgImage } from '../SvgImage';
import { AnchoredPanel } from './AnchoredPanel';

type DropdownProps = {
  /**
   * The texts must be unique, because they serve as React keys and as the identity of a choice.
   * Anything but an array counts as no options.
   */
  options?: readonly string[] | null;
  /** Shown at first; it need not be an option. */
  initialValue?: string;
  /** Whenever this changes to another text, it becomes the choice shown. */
  selectedVal?: string | null;
  /**
   * Also called when the option already shown is tapped again.
   */
  onValueChange?: (option: string) => void;
  /** In percent of the screen's width. */
  width?: number;
  isSortBy?: boolean;
  /**
   * Fills the parent's width, ignoring `width`, and opens the panel above the header unless
   * `isSortBy` is set too.
   */
  isReplating?: boolean;
  /** A choice is shown only after `selectedVal` confirms it. */
  isAnklets?: boolean;
};

const ARROW = getDynamicWidth(14);
const TICK = getDynamicWidth(18);
const arrow = (svg: string) => <SvgImage svg={svg} width={ARROW} height={ARROW} />;

/** Shows the current choice. A tap opens the list of options. */
export function DropdownComponent({
  options,
  initialValue,
  selectedVal,
  onValueChange,
  width = 40,
  isSortBy = false,
  isReplating = false,
  isAnklets = false,
}: DropdownProps) {
  const all = Array.isArray(options) ? (options as readonly string[]) : [];
  const header = useRef<View>(null);
  // Evaluated for the first render only: an `initialValue` or options that arrive later do not
  // change the text shown.
  const [value, setValue] = useState(initialValue || all[0] || '');
  // The last `selectedVal` seen. It starts undefined, so a text passed at mount already counts as
  // a change and wins over `initialValue`.
  const [confirmed, setConfirmed] = useState<string | null>();
  const [moved, setMoved] = useState<string>();
  const [isOpen, setIsOpen] = useState(false);
  const [anchor, setAnchor] = useState<Box | null>(null);

  // Setting state while rendering makes React render again at once, without first painting the old
  // text; storing `selectedVal` ends the loop. If it goes from "Pair" to an empty text, the change
  // is remembered but "Pair" stays on show.
  if (selectedVal !== confirmed) {
    setConfirmed(selectedVal);
    if (selectedVal) setValue(selectedVal);
  }

  // The panel mounts before the measurement arrives and stays transparent while `anchor` is null.
  // Measuring on each opening matters because the header may have scrolled since the last one.
  const open = () => {
    setIsOpen(true);
    measure(header.current, setAnchor);
  };
  // With `isAnklets` the text is left alone here, so the header keeps the old choice until a new
  // `selectedVal` comes in.
  const choose = (option: string) => {
    setIsOpen(false);
    if (!isAnklets) setValue(option);
    if (isSortBy) setMoved(option);
    onValueChange?.(option);
  };

  // The sort list covers the header, so the last choice comes first, where the header showed it.
  const listed = moved === undefined ? all : [moved, ...all.filter((option) => option !== moved)];
  const up = getUpBlackSvgXml();
  // The sort list lies over the header and hides its arrow, so the chosen row carries the up arrow
  // in its place; other lists mark the choice with a tick.
  const mark = isSortBy ? arrow(up) : <SvgImage svg={getPinkSelectSvgXml()} width={TICK} height={ARROW} />;

  return (
    <View style={{ width: isReplating ? '100%' : responsiveWidth(width) }}>
      <Pressable
        ref={header}
        role="combobox"
        aria-expanded={isOpen}
        onPress={open}
        hitSlop={4}
        style={({ pressed }) => [styles.row, styles.header, pressed && styles.pressed]}>
        <Text style={styles.text} numberOfLines={1}>
          {value}
        </Text>
        {arrow(isOpen && !isSortBy ? up : getDownBlackSvgXml())}
      </Pressable>
      {isOpen && (
        <AnchoredPanel
          anchor={anchor}
          placement={isSortBy ? 'over' : isReplating ? 'above' : 'below'}
          onClose={() => setIsOpen(false)}
          style={styles.panel}>
          {listed.map((option) => (
            <Pressable
              key={option}
              role="option"
              aria-selected={option === value}
              onPress={() => choose(option)}
              style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
              <Text style={styles.text}>{option}</Text>
              {option === value && mark}
            </Pressable>
          ))}
        </AnchoredPanel>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    minHeight: 40,
    paddingHorizontal: responsiveWidth(2.5),
    paddingVertical: 8,
    backgroundColor: 'white',
  },
  header: { borderWidth: 1, borderColor: LINE, borderRadius: 6 },
  panel: { borderWidth: 1, borderColor: LINE, borderRadius: 6, boxShadow: '0 6px 20px rgba(30, 31, 32, 0.14)' },
  pressed: { backgroundColor: PAPER },
  text: { flexShrink: 1, fontFamily: 'reg', fontSize: getDynamicWidth(14), color: 'black' },
});
