/*
 * Plays one film across the page inside a section's frame. `Film` reports its aspect ratio through
 * `onRatio`, which sets the final height and brings up the sound button. The muted state lives
 * here, shared by the film and the button, and returns to muted when the screen is covered.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Film } from '@/components/pictures/Film';
import { useScreenFocus } from '@/components/useScreenFocus';
import { MIST } from '@/utils/colors';
import { exactWidth, responsiveWidth } from '@/utils/sizing';
import type { TileInputs } from './kindInputs';
import { SectionFrame } from './SectionFrame';
import { computeTotalPadding } from './sectionStyles';
import { SoundButton } from './SoundButton';

/** Used until the film's aspect ratio is known. */
const FIRST_HEIGHT = 10;

/** The film of the first item, as wide as the page. It plays while it is visible, muted at first. */
export function VideoComponent({ data: [item], title, titleColor = 'black', backgroundColor, sectionIndex, sectionItem }: TileInputs) {
  const [measured, setRatio] = useState<number>();
  const [isMuted, setMuted] = useState(true);
  const isSeen = useScreenFocus();
  // Done during rendering, so the film isn't drawn with sound once more; the check on `isMuted`
  // keeps this from repeating.
  if (!isSeen && !isMuted) setMuted(true);
  if (!item?.url) return null;

  // The server's ratio holds the place until the film's own is known. At a width of 380, a ratio
  // of 2 gives a height of 190.
  const ratio = measured || item.aspect_ratio;
  const width = exactWidth(100) - computeTotalPadding(sectionItem).horizontal;
  return (
    <SectionFrame section={sectionItem} backgroundColor={backgroundColor} title={title} titleColor={titleColor}>
      <View>
        <Film
          uri={item.url}
          isMuted={isMuted}
          onRatio={setRatio}
          testID={`dynamic_video_comp_${sectionIndex}`}
          style={[styles.film, { height: ratio ? width / ratio : FIRST_HEIGHT }]}
        />
        {!!measured && <SoundButton isMuted={isMuted} side={responsiveWidth(6)} onPress={() => setMuted(!isMuted)} style={styles.sound} />}
      </View>
    </SectionFrame>
  );
}

const styles = StyleSheet.create({
  film: { backgroundColor: MIST },
  sound: { right: responsiveWidth(2.5), bottom: responsiveWidth(2.5) },
});
