/*
 * Draws the photos of one claim line as a row of square tiles, each with a cross that removes it.
 * A dashed tile for one more photo follows as long as fewer than `MOST_PHOTOS` are there. Nothing
 * is stored here: the list and the busy flag come from the parent, and presses go back to it
 * through the callbacks.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { CornerCross } from '@/components/photos/CornerCross';
import { CachedImage } from '@/components/pictures/CachedImage';
import { Spinner } from '@/components/spinners/Spinner';
import { SvgImage } from '@/components/SvgImage';
import { getAddPhotosSvgXml } from '@/icons/library/contact';
import { PALE_PINK, PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { MOST_PHOTOS, type ClaimPhoto } from '../photos';

/**
 * The urls in `images` must differ from each other, since they serve as React keys. `onRemove`
 * gets the same object that stands in `images`, so the parent may compare by identity.
 */
type ImageCompProps = { images: ClaimPhoto[]; isBusy: boolean; onAdd: () => void; onGiveUp: () => void; onRemove: (photo: ClaimPhoto) => void };

/** The photos of one line, and the tile that adds another. While a photo is uploaded, that tile can't be pressed, and its cross gives the photo up. */
export const ImageComp = ({ images, isBusy, onAdd, onGiveUp, onRemove }: ImageCompProps) => (
  <View style={styles.strip}>
    {images.map((photo, index) => (
      <View key={photo.url} testID={`claim_photo_${index}`}>
        <CachedImage uri={photo.local_uri} style={styles.tile} />
        <CornerCross label={`Remove photo ${index + 1}`} onPress={() => onRemove(photo)} />
      </View>
    ))}
    {images.length < MOST_PHOTOS && (
      <View>
        <Pressable
          role="button"
          aria-label="Add a photo"
          testID="claim_photo_add"
          aria-busy={isBusy}
          onPress={() => isBusy || onAdd()}
          style={[styles.tile, styles.add]}>
          {isBusy ? <Spinner color={PINK} /> : <SvgImage svg={getAddPhotosSvgXml()} width={32} height={32} />}
        </Pressable>
        {isBusy && <CornerCross label="Cancel the upload" onPress={onGiveUp} />}
      </View>
    )}
  </View>
);

/**
 * One scaled value for both sides, so a tile stays square at whatever factor the width is scaled.
 */
const TILE = getDynamicWidth(82);

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', gap: getDynamicWidth(14), paddingTop: 6 },
  tile: { width: TILE, height: TILE, borderRadius: 8 },
  add: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderStyle: 'dashed', borderColor: PINK, backgroundColor: PALE_PINK },
});
