/*
 * Collects the PAN number and a photo of the PAN card for recharges that need them. `usePan` holds
 * both and runs the camera and the upload, while `PanBlock` draws the state it is handed. A
 * picture from the camera goes through `upload`, which gives a link for the recharge request and a
 * preview for the screen. Once there is a link, the photo takes the place of the upload button
 * until a press on it removes it.
 */
import { useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { accepted, Refusal } from '@/api/answers';
import { uploadPanImage } from '@/api/uploads';
import { useAction } from '@/components/async';
import { TransButton } from '@/components/buttons';
import { InputBox } from '@/components/inputs';
import { DustbinIcon } from '@/icons/features/navigation';
import { files } from '@/platform/files';
import { getImageFromCamera, type PickedItem } from '@/platform/photoPicker';
import { INK, MUTED } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { showAlert } from '@/utils/toast';

const NO_PHOTO = { link: '', preview: '' };

async function upload({ base64 = '', type = 'image/jpeg', uri }: PickedItem) {
  // The upload sends the base64 text and not the file, so the file can go first, and it goes even
  // if the upload fails.
  files.discard(uri);
  const { data } = await accepted(uploadPanImage({ base64, name: `user_pan_${Date.now()}.png` }));
  // An answer without a link counts as refused, since the block and `rechargeFault` both read an
  // empty link as a missing photo.
  if (!data?.url) throw new Refusal();
  return { link: data.url, preview: `data:${type};base64,${base64}` };
}

const showFailure = (error: unknown) =>
  showAlert(error instanceof Refusal ? 'Something went wrong while uploading the image. please try again' : 'Please try again!');

/** The state of `PanBlock`. The recharge box keeps it, so that it isn't lost when a smaller amount hides the block. */
export function usePan() {
  const [number, setNumber] = useState('');
  const [photo, setPhoto] = useState(NO_PHOTO);
  // `setPhoto` runs only after a successful upload, so a failure leaves the photo state as it was.
  const uploading = useAction((taken: PickedItem) => upload(taken).then(setPhoto), showFailure);
  return {
    number,
    setNumber,
    photo,
    isUploading: uploading.isBusy,
    // The two handlers keep the errors apart: one from the camera shows its own message, one from
    // the upload goes to `showFailure`.
    handlePanUpload: () => void getImageFromCamera().then(uploading.run, (error: Error) => showAlert(error.message)),
    removePhoto: () => setPhoto(NO_PHOTO),
  };
}

/** Uses React Native's plain `Image`, as the app's own picture component would store the photo on the disk. */
const ImageBox = ({ url, onPress }: { url: string; onPress: () => void }) => (
  <Pressable role="button" accessibilityLabel="Remove PAN photo" onPress={onPress} style={styles.photo}>
    <Image source={{ uri: url }} style={StyleSheet.absoluteFill} />
    <View style={styles.veil}>
      <DustbinIcon clr="white" width={24} height={24} />
    </View>
  </Pressable>
);

export const PanBlock = ({ pan }: { pan: ReturnType<typeof usePan> }) => (
  <View style={styles.block}>
    <InputBox
      placeholder="Enter PAN Number"
      subText="PAN is needed for amount greater than 50,000 as per regulations"
      subTextColor={MUTED}
      autoCapitalize="characters"
      inputProps={{ autoCorrect: false }}
      value={pan.number}
      textChange={pan.setNumber}
    />
    {pan.photo.link ? (
      <ImageBox url={pan.photo.preview} onPress={pan.removePhoto} />
    ) : (
      <TransButton
        title="Upload PAN photo"
        isBorder
        borderRadius={6}
        colorFlavor={INK}
        marginBottom={1}
        loading={pan.isUploading}
        onPress={pan.handlePanUpload}
      />
    )}
  </View>
);

/**
 * `overflow` clips the picture and the veil to the rounded corners.
 */
const styles = StyleSheet.create({
  block: { gap: responsiveWidth(3) },
  photo: { width: responsiveWidth(20), height: responsiveWidth(20), borderRadius: 8, overflow: 'hidden' },
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.45)' },
});
