import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useAppActive } from '@/platform/useAppActive';
import { Video, type VideoProps } from '@/platform/Video';
import { watchVisibility } from '@/platform/watchVisibility';
import { useScreenFocus, useScreenNear } from '../useScreenFocus';
import { CachedImage } from './CachedImage';

type FilmProps = {
  uri?: string | null;
  /** Shown until the film appears, and whenever the film isn't loaded. */
  poster?: string | null;
  /** If false, only the poster is shown. */
  isOn?: boolean;
  isMuted?: boolean;
  contentFit?: VideoProps['contentFit'];
  onRatio?: VideoProps['onRatio'];
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A film that plays in a loop. It is loaded only while it is in the window, and pauses while another screen covers it. */
export function Film({ uri, poster, isOn = true, isMuted = true, contentFit = 'cover', onRatio, style, testID }: FilmProps) {
  const place = useRef<View>(null);
  const [isSeen, setSeen] = useState(false);
  const isAppActive = useAppActive();
  const isInFront = useScreenFocus() && isAppActive;
  const isWanted = useScreenNear() && isOn;

  useEffect(() => {
    if (isWanted && isInFront && place.current) return watchVisibility(place.current, setSeen);
  }, [isWanted, isInFront]);

  return (
    <View ref={place} collapsable={false} testID={testID} style={[styles.place, style]}>
      {!!poster && <CachedImage uri={poster} contentFit={contentFit} style={StyleSheet.absoluteFill} />}
      {!!uri && isWanted && isSeen && <Video uri={uri} isPlaying={isInFront} isMuted={isMuted} contentFit={contentFit} onRatio={onRatio} />}
    </View>
  );
}

const styles = StyleSheet.create({ place: { overflow: 'hidden' } });
