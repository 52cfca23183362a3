import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View, type GestureResponderEvent, type RefreshControlProps } from 'react-native';

/** How far the disc can be pulled down, and how far is enough to load the page again. */
const MOST = 72;
const ENOUGH = 56;
/** The disc follows the finger at half its pace. */
const PACE = 0.5;

const touchedAt = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.touches[0]?.pageY ?? 0;
const isAtTop = ({ currentTarget }: GestureResponderEvent) => ((currentTarget as unknown as HTMLElement).firstElementChild?.scrollTop ?? 0) <= 0;

/**
 * Browsers have no such control, so this one follows the touches itself. For keyboards there is a button, which is visible
 * only while it has the focus.
 */
export function PullToRefresh({ refreshing, onRefresh, style, children }: RefreshControlProps) {
  const [start, setStart] = useState<number | null>(null);
  const [pulled, setPulled] = useState(0);
  const [isReached, setReached] = useState(false);
  const position = refreshing ? ENOUGH : pulled;

  const follow = (event: GestureResponderEvent) => {
    if (start === null) return;
    setPulled(Math.min(Math.max((touchedAt(event) - start) * PACE, 0), MOST));
  };
  const letGo = () => {
    if (pulled >= ENOUGH && !refreshing) onRefresh?.();
    setStart(null);
    setPulled(0);
  };

  return (
    <View
      style={[style, styles.page]}
      onTouchStart={(event) => setStart(isAtTop(event) ? touchedAt(event) : null)}
      onTouchMove={follow}
      onTouchEnd={letGo}
      onTouchCancel={letGo}>
      {children}
      <View
        style={[styles.disc, { opacity: position / ENOUGH, transform: [{ translateY: position - MOST }] }, pulled === 0 && styles.gliding]}
        aria-hidden={!refreshing}>
        <ActivityIndicator aria-label="Refreshing" aria-hidden={!refreshing} color="#E9718B" animating={refreshing} hidesWhenStopped={false} />
      </View>
      <Pressable
        role="button"
        onPress={onRefresh}
        onFocus={() => setReached(true)}
        onBlur={() => setReached(false)}
        style={[styles.button, !isReached && styles.unreached]}>
        <Text style={styles.buttonText}>Refresh</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { overflow: 'hidden' },
  disc: {
    position: 'absolute',
    top: 16,
    alignSelf: 'center',
    padding: 8,
    borderRadius: 20,
    backgroundColor: 'white',
    boxShadow: '0 2px 8px rgba(30, 31, 32, 0.16)',
    pointerEvents: 'none',
  },
  gliding: { transitionProperty: 'transform, opacity', transitionDuration: '200ms' } as object,
  button: {
    position: 'absolute',
    top: 8,
    alignSelf: 'center',
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderRadius: 22,
    backgroundColor: '#1E1F20',
  },
  unreached: { opacity: 0, pointerEvents: 'none' },
  buttonText: { fontFamily: 'demi', fontSize: 14, color: 'white' },
});
