import { Pressable, StyleSheet, View } from 'react-native';
import { CachedImage } from '@/components/pictures/CachedImage';
import { Spinner } from '@/components/spinners/Spinner';
import { SvgImage } from '@/components/SvgImage';
import { getAddPhotosSvgXml } from '@/icons/library/contact';
import { getCancelCircleSvgXml } from '@/icons/library/controls';
import { PALE_PINK, PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { MOST_PHOTOS, type ClaimPhoto } from '../usePhotoUpload';

type ImageCompProps = { images: ClaimPhoto[]; isBusy: boolean; onAdd: () => void; onGiveUp: () => void; onRemove: (photo: ClaimPhoto) => void };

/** The photos of one line, and the tile that adds another. While a photo is uploaded, a tap on that tile gives it up. */
export const ImageComp = ({ images, isBusy, onAdd, onGiveUp, onRemove }: ImageCompProps) => (
  <View style={styles.strip}>
    {images.map((photo, index) => (
      <View key={photo.url} testID={`claim_photo_${index}`}>
        <CachedImage uri={photo.local_uri} style={styles.tile} />
        <Pressable role="button" aria-label={`Remove photo ${index + 1}`} onPress={() => onRemove(photo)} hitSlop={8} style={styles.remove}>
          <SvgImage svg={getCancelCircleSvgXml()} width={20} height={20} />
        </Pressable>
      </View>
    ))}
    {images.length < MOST_PHOTOS && (
      <Pressable
        role="button"
        aria-label={isBusy ? 'Cancel the upload' : 'Add a photo'}
        testID="claim_photo_add"
        onPress={isBusy ? onGiveUp : onAdd}
        style={[styles.tile, styles.add]}>
        {isBusy ? <Spinner color={PINK} /> : <SvgImage svg={getAddPhotosSvgXml()} width={32} height={32} />}
      </Pressable>
    )}
  </View>
);

const TILE = getDynamicWidth(82);

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', gap: getDynamicWidth(14), paddingTop: 6 },
  tile: { width: TILE, height: TILE, borderRadius: 8 },
  add: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderStyle: 'dashed', borderColor: PINK, backgroundColor: PALE_PINK },
  remove: { position: 'absolute', top: -9, right: -9, padding: 3 },
});
