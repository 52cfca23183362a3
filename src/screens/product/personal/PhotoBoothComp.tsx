/*
 * Lets the shopper pick a photo, uploads it and shows it in place of a sample drawing.
 * usePhotoUpload runs the choice and the upload; its callback stores the result, and an effect
 * copies the address and the busy flag into the page's store, from which the product is sold.
 * Until there is a photo, the sample and the numbered notes are shown.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText, face } from '@/components/AppText';
import { IconButton } from '@/components/buttons';
import { CornerCross } from '@/components/photos/CornerCross';
import { usePhotoUpload } from '@/components/photos/usePhotoUpload';
import { getPlusXml } from '@/icons/library/controls';
import { Picture } from '@/platform/Picture';
import { SvgText } from '@/platform/SvgText';
import { GREY, INK, MIST, PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import { usePage } from '../page';
import { uploadImageToAws } from './photo';

/**
 * Each text also serves as the React key of its row, so no two notes may be equal.
 */
const NOTES = [
  'File size should be upto 5MB (upload image above 1MB for better results)',
  'Photo will be printed on an A6 size frame.',
  'Please select a clear image for better results.',
];

/**
 * The same 80 to 110 proportions as the viewBox of the sample, so the drawing fills the frame
 * without being distorted or cut.
 */
const SIZE = { width: responsiveWidth(80), height: responsiveWidth(110) };

/** A drawing of two people in front of the evening sun, shown until there is a photo. */
const SAMPLE = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 80 110"><linearGradient id="sky" x2="0" y2="1"><stop offset="0" stop-color="#FBD9E1"/>
<stop offset=".7" stop-color="#FFF1DC"/></linearGradient><path fill="url(#sky)" d="M0 0h80v110H0z"/><circle cx="40" cy="52" r="24" fill="#FFFAEE"/>
<path fill="#F3C3C6" d="M0 74q18-14 38-3t42-5v44H0z"/><path fill="#E9A6B2" d="M0 88q30-12 80-2v24H0z"/>
<g fill="#96506A"><ellipse cx="31" cy="58" rx="7" ry="8.2"/><path d="M13 110V84q0-12 14-14v-7h8v7q14 2 14 14v26z"/></g>
<g fill="#B8657F"><ellipse cx="47" cy="64" rx="6.4" ry="7.4"/><circle cx="54" cy="60" r="3.6"/><path d="M37 110V88q0-10 9-12v-7h6v6q13 2 13 14v21z"/></g></svg>`;

/** Uploads the shopper's photo for a product that is made with one, and shows it. */
export function PhotoBoothComp() {
  const page = usePage();
  // Both values sit in one state, so the photo shown and the photo sold change together. The url
  // is the uploaded address that goes to the page; the preview prefers the file on the phone,
  // which needs no download, and falls back to the address. Empty strings mean that there is no
  // photo yet.
  const [{ url, preview }, setPhoto] = useState({ url: '', preview: '' });
  // The state is set only in this callback, which takes the uploaded address. A cancelled or
  // failed attempt therefore leaves the former photo in place, both on the screen and for sale.
  const { isBusy, giveUp, choose } = usePhotoUpload(uploadImageToAws, (address, file) => setPhoto({ url: address, preview: file.uri || address }));
  // Publishes the busy flag together with the address, because the address still names the former
  // photo while a new one is uploaded. Without the flag the page couldn't tell that this photo is
  // about to be replaced.
  useEffect(() => page.change({ photo: url, isPhotoChanging: isBusy }), [page, url, isBusy]);

  // The heading, picture, notes and button title all depend on the preview and not on the busy
  // flag, so the former photo stays visible during a change. The cross to cancel appears only
  // while an upload is under way.
  return (
    <View style={styles.frame}>
      <AppText role="heading" font="demi" size={16} align="center">
        {preview ? 'Preview' : 'Upload your photo and see the preview'}
      </AppText>
      <View style={styles.print}>
        {preview ? (
          <Picture source={preview} accessibilityLabel="Your photo" contentFit="contain" style={SIZE} />
        ) : (
          <SvgText xml={SAMPLE} {...SIZE} />
        )}
      </View>
      {!preview &&
        NOTES.map((note, index) => (
          <View key={note} style={styles.note}>
            <AppText size={13} line={18} color={GREY}>{`${index + 1}.`}</AppText>
            <AppText size={13} line={18} color={GREY} style={styles.words}>
              {note}
            </AppText>
          </View>
        ))}
      <View>
        <IconButton
          title={preview ? 'Change Image' : 'Upload Image'}
          icon={getPlusXml()}
          iconWidth={14}
          loading={isBusy}
          onPress={choose}
          boxStyles={styles.button}
          titleStyles={styles.title}
        />
        {isBusy && <CornerCross label="Cancel the upload" onPress={giveUp} />}
      </View>
    </View>
  );
}

const GAP = responsiveWidth(2.5);

/**
 * The print box takes the same size as its content, so the layout doesn't jump when a photo
 * replaces the drawing. A photo with other proportions is fitted inside, and the background colour
 * fills the rest.
 */
const styles = StyleSheet.create({
  frame: { alignItems: 'center', gap: GAP, margin: 1.6 * GAP, paddingVertical: 1.6 * GAP, borderWidth: 0.5, borderColor: INK, borderRadius: 15 },
  print: { ...SIZE, overflow: 'hidden', borderRadius: 6, backgroundColor: MIST },
  note: { flexDirection: 'row', gap: 6, width: SIZE.width },
  words: { flex: 1 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: GAP,
    width: SIZE.width,
    minHeight: 46,
    borderRadius: 12,
    backgroundColor: PINK,
  },
  title: { ...face('demi', 16), color: 'white' },
});
