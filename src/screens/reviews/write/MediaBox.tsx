/*
 * Shows the media of a review being written as tiles, followed by a tile that adds more. The list
 * of uploads belongs to the caller and is changed only through its add and remove. The one state
 * kept here is whether the question "photo or video" is open.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomAlertComponent } from '@/components/alerts';
import { AppText } from '@/components/AppText';
import { Spinner } from '@/components/spinners/Spinner';
import { MediaTile } from '@/features/reviews';
import { getAddPhotosReviewSvgXml } from '@/icons/library/contact';
import { getCancelCircleSvgXml } from '@/icons/library/controls';
import { SvgText } from '@/platform/SvgText';
import { FAINT, MUTED } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import type { Upload, Uploads } from './useUploads';

const CAMERA = responsiveWidth(11);
const CROSS = responsiveWidth(5);

/**
 * The whole tile is the remove button, and it works during an upload too. An entry without a url
 * is still uploading and gets a spinner over its local picture.
 */
const ImageBox = ({ entry: { localUrl, isVideo, url }, index, onPress }: { entry: Upload; index: number; onPress: () => void }) => (
  <View>
    <MediaTile
      src={localUrl}
      kind={isVideo ? 'video' : 'image'}
      label={`Remove ${isVideo ? 'video' : 'picture'}`}
      testID={`image_box_${index}`}
      onPress={onPress}
      style={styles.image}
      cover={
        !url && (
          <View style={styles.running}>
            <Spinner size="small" color="black" />
          </View>
        )
      }
    />
    <View style={styles.cross}>
      <SvgText xml={getCancelCircleSvgXml()} width={CROSS} height={CROSS} />
    </View>
  </View>
);

/** The photos and videos of the review, including those that are still uploading, and the tile that adds more. */
export function MediaBox({ uploads: { entries, add, remove } }: { uploads: Uploads }) {
  const [isChoosing, setChoosing] = useState(false);
  // Returns a handler rather than acting at once, so take('video') can be passed directly as a
  // button's callback. The question is closed before add is called, so it isn't left open behind
  // whatever add brings up.
  const take = (mediaType: 'photo' | 'video') => () => {
    setChoosing(false);
    add(mediaType);
  };
  // Tiles are keyed by the entry's id, not its index, so removing one doesn't hand its state to
  // the next. In the dialog, the positive and negative buttons are both real choices, and only
  // onClose leaves without adding.
  return (
    <View style={styles.box}>
      {entries.map((entry, index) => (
        <ImageBox key={entry.id} entry={entry} index={index} onPress={() => remove(entry)} />
      ))}
      <Pressable role="button" onPress={() => setChoosing(true)} style={[styles.add, entries.length > 0 && styles.narrow]}>
        <SvgText xml={getAddPhotosReviewSvgXml()} width={CAMERA} height={CAMERA} />
        <AppText size={entries.length ? 10 : 13} color={FAINT} align="center">
          Upload Images/Videos of your jewellery
        </AppText>
      </Pressable>
      {isChoosing && (
        <CustomAlertComponent
          displayAlert
          alertTitleText="Media type"
          alertMessageText="Please select Video or Image "
          displayClose
          onClose={() => setChoosing(false)}
          displayPositiveButton
          positiveButtonText="Video"
          onPressPositiveButton={take('video')}
          displayNegativeButton
          negativeButtonText="Image"
          onPressNegativeButton={take('photo')}
        />
      )}
    </View>
  );
}

/**
 * The cross lets touches through to the tile beneath, which does the removing. The adding tile
 * takes the full width while the box is empty; after that narrow, coming later in the style array,
 * overrides the width so it can sit beside the pictures.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: responsiveWidth(3),
    padding: responsiveWidth(3),
    borderWidth: 0.8,
    borderColor: MUTED,
    borderRadius: 5,
  },
  image: { width: responsiveWidth(20), height: responsiveWidth(20), borderRadius: 5 },
  cross: { position: 'absolute', top: 3, right: 3, pointerEvents: 'none' },
  add: { width: '100%', minHeight: responsiveWidth(20), alignItems: 'center', justifyContent: 'center', gap: 4 },
  narrow: { width: responsiveWidth(28) },
  running: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFFFFFA6' },
});
