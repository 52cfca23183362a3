/*
 * The sections of a claim form in which the shopper adds photos and describes what is wrong with
 * each item. Photos and issues live in the `claim` object from `useClaimItems`, and these
 * components change them through its methods, by the item's position. The pickers keep their own
 * copy of what is chosen and report it upwards. One set of exports splits photos and issues into
 * two steps, while `ImageAndReasonsComp` asks for both at once.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CornerCross } from '@/components/photos/CornerCross';
import { usePhotoUpload } from '@/components/photos/usePhotoUpload';
import { CachedImage } from '@/components/pictures/CachedImage';
import { DarkButton, IssueBox } from '@/features/claims/parts';
import { alertFailedUpload } from '@/features/claims/photos';
import type { Reasons } from '@/features/claims/returnTypes';
import { DustbinIcon } from '@/icons/features/navigation';
import { responsiveWidth } from '@/utils/sizing';
import { BasicProductCard, Block } from './blocks';
import { excludedReasonsSkus, FREE_TEXT, issueValue, photosOf } from './claimItems';
import { Dropdown } from './Dropdown';
import type { ClaimItems } from './useClaimItems';

const ImageBox = ({ url, index, sectionIndex, onPress }: { url: string; index: number; sectionIndex: number; onPress: () => void }) => (
  <Pressable
    role="button"
    aria-label={`Remove photo ${index + 1}`}
    testID={`warranty_image_item_${sectionIndex}_${index}`}
    onPress={onPress}
    style={styles.thumbnail}>
    <CachedImage uri={url} style={StyleSheet.absoluteFill} />
    <View style={styles.veil}>
      <DustbinIcon clr="white" width={24} height={24} />
    </View>
  </Pressable>
);

/**
 * `maxImages` should agree with the limit given to `faultOfItems`; with a higher one there, an
 * issue could require more photos than can be added here.
 */
type PhotoProps = { claim: ClaimItems; maxImages?: number; offersGallery?: boolean };

function ImageItemComp({ claim, index, maxImages = 3, offersGallery }: PhotoProps & { index: number }) {
  const photos = photosOf(claim.items[index]);
  const upload = usePhotoUpload(claim.transportFor(index), (url) => claim.addPhoto(index, url), alertFailedUpload);
  const begin = useEffectEvent(claim.beginUpload);
  // `beginUpload` raises the claim's count and returns the function that lowers it, which serves
  // as the effect's cleanup. The count thus drops when the upload ends, is given up or the
  // component unmounts. With two items uploading it is 2, and the form still counts as uploading
  // when one is done. `beginUpload` is a new function on each render, so as a dependency it would
  // restart the effect every time; the effect event avoids that.
  useEffect(() => (upload.isBusy ? begin() : undefined), [upload.isBusy]);
  const handleUpload = offersGallery ? upload.choose : upload.fromCamera;
  // The upload button goes away once the limit is reached, and deleting a photo brings it back.
  return (
    <>
      {photos.length > 0 && (
        <View style={styles.photos}>
          {photos.map((url, place) => (
            <ImageBox key={place} url={url} index={place} sectionIndex={index} onPress={() => claim.confirmDeleteImage(index, place)} />
          ))}
        </View>
      )}
      {photos.length < maxImages && (
        <View>
          <DarkButton testID={`warranty_image_upload_action_${index}`} title="Upload a Picture" loading={upload.isBusy} onPress={handleUpload} />
          {upload.isBusy && <CornerCross label="Cancel the upload" onPress={upload.giveUp} />}
        </View>
      )}
    </>
  );
}

type Choice = { category: string; label: string; value: string };

/** Choosing another category clears the issue, so `onChoose` then gets null. */
function IssuePickers({ reasons, onChoose }: { reasons: Reasons; onChoose: (choice: Choice | null) => void }) {
  const [{ category, label }, setChosen] = useState<Partial<Choice>>({});
  // Empty before a category is chosen and for a category that `reasons` doesn't have.
  const issues = (category && reasons[category]) || [];
  const chooseCategory = (name: string) => {
    // Leaving out the label drops the old one, so the second dropdown shows its placeholder again.
    setChosen({ category: name });
    onChoose(null);
  };
  const chooseIssue = (text: string) => {
    // A listed issue carries its photo count: 'Broke' with two mandatory photos becomes
    // 'Broke$$::2'. Text that matches no issue is passed on as it is, and without a count
    // `claimItems` asks for one photo.
    const issue = issues.find((each) => each.label === text);
    setChosen({ category, label: text });
    onChoose({ category: category ?? '', label: text, value: issue ? issueValue(issue) : text });
  };
  return (
    <>
      <Dropdown placeholder="Select Issue Category" options={Object.keys(reasons)} value={category} onChoose={chooseCategory} />
      {category === FREE_TEXT && <IssueBox value={label ?? ''} textChange={chooseIssue} />}
      {!!category && category !== FREE_TEXT && (
        <Dropdown placeholder="Select Issue" options={issues.map((issue) => issue.label)} value={label} onChoose={chooseIssue} />
      )}
    </>
  );
}

export const UploadImageComp = ({ subTitle, ...photos }: PhotoProps & { subTitle?: string }) => (
  <Block title="Step 1: Upload a Product Image" subTitle={subTitle}>
    {photos.claim.items.map((item, index) => (
      <View key={index} style={styles.item}>
        <BasicProductCard item={item} />
        <ImageItemComp {...photos} index={index} />
      </View>
    ))}
  </Block>
);

/**
 * Stores the bare label and leaves `issueTextValue` alone, unlike `ImageAndReasonsComp`, so the
 * choice made here doesn't change how many photos are required.
 */
export const DescribeIssueComp = ({ claim, reasons }: { claim: ClaimItems; reasons: Reasons }) => (
  <Block title="Step 2: Describe Your Issue">
    <View testID="warranty_reasons_container" style={styles.item}>
      {claim.items.map((item, index) => (
        <View key={index} style={styles.item}>
          <BasicProductCard item={item} />
          <IssuePickers reasons={reasons} onChoose={(choice) => claim.change(index, { issueText: choice?.label ?? null })} />
        </View>
      ))}
    </View>
  </Block>
);

/**
 * 'Broke' under 'Damaged' gives the text 'Damaged - Broke' and the value 'Broke$$::2'. A null
 * choice clears both fields, so `faultOfItems` asks for a reason again.
 */
const issueOf = (choice: Choice | null) => ({ issueText: choice && `${choice.category} - ${choice.label}`, issueTextValue: choice?.value ?? null });

/**
 * Items with an excluded sku get no pickers, which matches `faultOfItems`: it asks them for no
 * reason, though still for a photo.
 */
export const ImageAndReasonsComp = ({ reasons, ...photos }: PhotoProps & { reasons: Reasons }) => (
  <Block title="STEP 1: Select Reason and upload Product Images">
    {photos.claim.items.map((item, index) => (
      <View key={index} style={styles.item}>
        <BasicProductCard item={item} />
        {!excludedReasonsSkus.includes(item.sku ?? '') && (
          <IssuePickers reasons={reasons} onChoose={(choice) => photos.claim.change(index, issueOf(choice))} />
        )}
        <ImageItemComp {...photos} index={index} />
      </View>
    ))}
  </Block>
);

const styles = StyleSheet.create({
  item: { gap: responsiveWidth(3) },
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: responsiveWidth(3) },
  thumbnail: { width: responsiveWidth(20), height: responsiveWidth(20), overflow: 'hidden', borderRadius: 5 },
  // Dark, so that the white dustbin shows on a light photo too.
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.25)' },
});
