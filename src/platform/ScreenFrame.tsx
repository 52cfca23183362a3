import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { SkipLinks, type SkipLink } from './skipLink';

const elementOf = (view: View | null) => view as unknown as HTMLElement | null;

/** A link that is visible only while it has the focus. */
function Jump({ label, bar }: SkipLink) {
  const [isReached, setReached] = useState(false);
  return (
    <Pressable
      role="link"
      aria-label={label}
      onPress={() => elementOf(bar.current)?.querySelector<HTMLElement>('[tabindex="0"]')?.focus()}
      onFocus={() => setReached(true)}
      onBlur={() => setReached(false)}
      style={[styles.jump, !isReached && styles.unreached]}>
      {isReached && <Text style={styles.jumpText}>{label}</Text>}
    </Pressable>
  );
}

/** The element itself, or if the screen has replaced it, the one with the same test id or label. */
function findAgain(screen: HTMLElement, element: HTMLElement): HTMLElement | null {
  if (element.isConnected) return element;
  const name = ['data-testid', 'aria-label'].find((attribute) => element.hasAttribute(attribute));
  return name ? screen.querySelector(`[${name}="${CSS.escape(element.getAttribute(name) ?? '')}"]`) : null;
}

/** When the shopper returns to a screen, the focus goes back to the element that had it. */
function useKeptFocus(isOnTop: boolean) {
  const frame = useRef<View>(null);
  const focused = useRef<HTMLElement>(null);
  useEffect(() => {
    const screen = elementOf(frame.current);
    if (!isOnTop || !screen) return;
    const note = ({ target }: FocusEvent) => void (focused.current = target as HTMLElement);
    const left = focused.current;
    // Not to text fields, as a phone would open its keyboard.
    const restoring = requestAnimationFrame(() => {
      if (left && !left.matches('input, textarea') && focused.current === left) findAgain(screen, left)?.focus({ preventScroll: true });
    });
    screen.addEventListener('focusin', note);
    return () => {
      cancelAnimationFrame(restoring);
      screen.removeEventListener('focusin', note);
    };
  }, [isOnTop]);
  return frame;
}

/**
 * A list has the focus only so that the arrow keys scroll it. From there, the Tab key starts at the top of the screen.
 * The attribute is checked, as the property `tabIndex` is -1 for other scrolling elements too, which Tab can reach.
 */
function tabFromTop({ key, shiftKey, target, currentTarget }: KeyboardEvent) {
  const [holder, screen] = [target as HTMLElement, currentTarget as HTMLElement];
  if (key === 'Tab' && !shiftKey && holder.getAttribute('tabindex') === '-1' && screen.contains(holder)) screen.focus({ preventScroll: true });
}

type ScreenFrameProps = { isOnTop: boolean; style: StyleProp<ViewStyle>; children: ReactNode };

/** What each screen needs for keyboards and screen readers: the main landmark, links that skip to its bars, and its focus back on return. */
export function ScreenFrame({ isOnTop, style, children }: ScreenFrameProps) {
  const frame = useKeptFocus(isOnTop);
  const [links, setLinks] = useState<SkipLink[]>([]);
  const [add] = useState(() => (link: SkipLink) => {
    setLinks((all) => [...all, link]);
    return () => setLinks((all) => all.filter((other) => other !== link));
  });
  return (
    <View ref={frame} role="main" tabIndex={-1} aria-hidden={!isOnTop} style={[style, styles.frame]} {...{ onKeyDown: tabFromTop }}>
      {links.map((link) => (
        <Jump key={link.label} {...link} />
      ))}
      <SkipLinks value={add}>{children}</SkipLinks>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { outlineWidth: 0, outlineStyle: 'solid' },
  jump: {
    position: 'absolute',
    zIndex: 1,
    top: 8,
    alignSelf: 'center',
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderRadius: 22,
    backgroundColor: 'black',
  },
  unreached: { opacity: 0, pointerEvents: 'none' },
  jumpText: { fontFamily: 'demi', fontSize: 14, color: 'white' },
});
