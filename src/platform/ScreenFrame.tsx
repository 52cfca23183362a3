import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { SkipLinks, type SkipLink } from './skipLink';

const elementOf = (view: View | null) => view as unknown as HTMLElement | null;

/** Shows itself only to the keyboard that reaches it. */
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

/** The element itself, or the one of its name where the screen has drawn it anew. */
function findAgain(screen: HTMLElement, element: HTMLElement): HTMLElement | null {
  if (element.isConnected) return element;
  const name = ['data-testid', 'aria-label'].find((attribute) => element.hasAttribute(attribute));
  return name ? screen.querySelector(`[${name}="${CSS.escape(element.getAttribute(name) ?? '')}"]`) : null;
}

/** Gives the focus back to what had it when another screen opened. */
function useKeptFocus(isOnTop: boolean) {
  const frame = useRef<View>(null);
  const focused = useRef<HTMLElement>(null);
  useEffect(() => {
    const screen = elementOf(frame.current);
    if (!isOnTop || !screen) return;
    const note = ({ target }: FocusEvent) => void (focused.current = target as HTMLElement);
    const left = focused.current;
    // A field would bring up a phone's keyboard unasked.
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
 * A list holds the focus only for the arrow keys: from there the tab key begins at the top of the screen. Whatever else
 * scrolls has its own place in the order, though its `tabIndex` reads -1 too.
 */
function tabFromTop({ key, shiftKey, target, currentTarget }: KeyboardEvent) {
  const [holder, screen] = [target as HTMLElement, currentTarget as HTMLElement];
  if (key === 'Tab' && !shiftKey && holder.getAttribute('tabindex') === '-1' && screen.contains(holder)) screen.focus({ preventScroll: true });
}

type ScreenFrameProps = { isOnTop: boolean; style: StyleProp<ViewStyle>; children: ReactNode };

/** What every screen has for keyboards and screen readers: the main landmark, jumps to its bars, and its focus on return. */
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
  jump: { position: 'absolute', zIndex: 1, top: 8, alignSelf: 'center', paddingVertical: 12, paddingHorizontal: 20, borderRadius: 22, backgroundColor: 'black' },
  unreached: { opacity: 0, pointerEvents: 'none' },
  jumpText: { fontFamily: 'demi', fontSize: 14, color: 'white' },
});
