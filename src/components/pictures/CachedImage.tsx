import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture, type PictureProps } from '@/platform/Picture';
import { SvgText } from '@/platform/SvgText';
import { Recovery, reportLoaded } from './Recovery';

type CachedImageProps = Omit<PictureProps, 'source'> & {
  /** A remote address. */
  uri?: string | null;
  /** Shown instead of the grey tile. */
  fallback?: ReactNode;
};

const RING =
  '<svg viewBox="0 0 40 40" fill="none" xmlns="http://www.w3.org/2000/svg"><g stroke="#D8CFCB" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"><circle cx="20" cy="26" r="11"/><path d="M20 15l-6-7 3-4h6l3 4-6 7ZM14 8h12"/></g></svg>';

/** A remote picture. A grey tile is shown if there is no address, and for as long as the picture can't be loaded. */
export function CachedImage({ uri, fallback, onLoad, onError, ...props }: CachedImageProps) {
  // Holds the failed address rather than a flag, so a new `uri` is tried at once without a reset.
  const [broken, setBroken] = useState<string>();
  if (typeof uri === 'string' && uri && uri !== broken) {
    return (
      <Picture
        {...props}
        source={uri}
        onLoad={(size) => {
          reportLoaded(uri);
          onLoad?.(size);
        }}
        onError={() => {
          setBroken(uri);
          onError?.();
        }}
      />
    );
  }
  // Only `undefined` brings the tile: a `fallback` of null shows nothing. `Recovery` runs just for
  // the current address, so not when `uri` is empty or has changed.
  return (
    <>
      {fallback === undefined ? <Tile testID={props.testID} style={props.style} /> : fallback}
      {!!broken && uri === broken && <Recovery uri={broken} onLoaded={() => setBroken(undefined)} />}
    </>
  );
}

/**
 * Takes the picture's own style, so the layout keeps its size; the tile's styles come last and
 * win.
 */
const Tile = ({ testID, style }: Pick<PictureProps, 'testID' | 'style'>) => (
  <View testID={testID} style={[style as ViewStyle, styles.tile]}>
    <View style={styles.mark}>
      <SvgText xml={RING} style={styles.ring} />
    </View>
  </View>
);

/**
 * The mark shrinks with small tiles and stops growing at 40: a tile 60 wide gives 24, one 200 wide
 * gives 40 instead of 80.
 */
const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: '#F6F4F3' },
  mark: { width: '40%', maxWidth: 40, height: '60%', maxHeight: 40 },
  ring: { width: '100%', height: '100%' },
});
