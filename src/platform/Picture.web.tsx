import { Asset } from 'expo-asset';
import { useLayoutEffect, useRef, useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import type { PictureProps } from './Picture';

const TILE = '#F6F4F3';
const FADE_MS = 250;
const place = { overflow: 'hidden', transitionProperty: 'background-color', transitionDuration: `${FADE_MS}ms` } as ViewStyle;

/** Addresses that have loaded once. The browser has them in its cache, so they appear at once, without a fade or lazy loading. */
const loaded = new Set<string>();

const isReady = (image: HTMLImageElement | null) => !!image?.complete && image.naturalWidth > 0;

/**
 * Lists hold hundreds of pictures, so this is only the browser's own element with its cache. Cached pictures appear at
 * once, others fade in over a grey tile. No `decoding="async"`: with it, Chromium doesn't paint some of the pictures that
 * loaded below the window, even when they are scrolled into it.
 */
export function Picture({
  source,
  style,
  contentFit = 'cover',
  priority = 'normal',
  blurRadius,
  bare = false,
  accessibilityLabel = '',
  testID,
  onLoad,
  onError,
}: PictureProps) {
  const address = typeof source === 'string' ? source : Asset.fromModule(source).uri;
  const image = useRef<HTMLImageElement>(null);
  const [shown, setShown] = useState<string>();
  const isKnown = loaded.has(address);
  const isShown = isKnown || shown === address;

  useLayoutEffect(() => {
    if (!isKnown && isReady(image.current)) setShown(address);
  }, [address, isKnown]);

  return (
    <View testID={testID} style={[place, style as ViewStyle, !isShown && !bare && { backgroundColor: TILE }]}>
      <img
        key={address}
        ref={image}
        src={address}
        alt={accessibilityLabel}
        draggable={false}
        loading={isKnown || priority === 'high' ? 'eager' : 'lazy'}
        fetchPriority={priority === 'normal' ? 'auto' : priority}
        onLoad={({ currentTarget: { naturalWidth, naturalHeight } }) => {
          loaded.add(address);
          setShown(address);
          onLoad?.({ width: naturalWidth, height: naturalHeight });
        }}
        onError={onError}
        style={{
          position: 'absolute',
          width: '100%',
          height: '100%',
          objectFit: contentFit,
          opacity: isShown ? 1 : 0,
          transition: `opacity ${FADE_MS}ms`,
          filter: blurRadius ? `blur(${blurRadius}px)` : undefined,
        }}
      />
    </View>
  );
}

export const preloadPicture = (address: string): Promise<boolean> =>
  new Promise((resolve) => Object.assign(new Image(), { onload: () => resolve(true), onerror: () => resolve(false), src: address }));
