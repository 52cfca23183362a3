/*
 * Walks through the claim's lines and collects photos for each, starting with those that the line
 * already has. The photos and the repair reason live in the item component until "Next" is
 * pressed; only then are they written to the line through `setItems`. After the last line,
 * `onPress` leaves the step. "Next" stays off while photos are missing, an upload runs or a repair
 * has no reason.
 */
import { useState } from 'react';
import { AppText } from '@/components/AppText';
import { usePhotoUpload } from '@/components/photos/usePhotoUpload';
import { animateNextLayout } from '@/platform/motion';
import { RED } from '@/utils/colors';
import type { ClaimLine } from '../claim';
import { leastPhotos, withChange } from '../lineRules';
import { asForm, showFailedUpload, type ClaimPhoto } from '../photos';
import { ImageComp } from './ImageComp';
import { LineSummary, StepBody, StepButton } from './parts';
import { Heading, REPAIR_PHOTOS, RepairInstructions, RepairReason, repairReasonOf, type RepairChoice } from './repair';
import { StepFrame } from './StepFrame';

/**
 * Pairs the two lists by position. Where no local file is known, the uploaded picture is shown
 * instead: `images` a, b with `localImages` x gives a with x, and b with b.
 */
const photosOf = ({ images = [], localImages }: ClaimLine): ClaimPhoto[] =>
  images.map((url, index) => ({ url, local_uri: localImages?.[index] ?? url }));

function ReturnImageItem({ item, isRepair, onNext }: { item: ClaimLine; isRepair: boolean; onNext: (change: Partial<ClaimLine>) => void }) {
  const [photos, setPhotos] = useState(() => photosOf(item));
  const [choice, setChoice] = useState<RepairChoice>({ description: '' });
  // The upload ends long after the render that started it, so the photo is added to the list as it
  // is then. A photo that was removed meanwhile stays removed.
  const { isBusy, giveUp, choose } = usePhotoUpload(
    asForm,
    (url, file) => setPhotos((current) => [...current, { url, local_uri: file.uri }]),
    showFailedUpload,
  );
  // With a least number of 2, one photo leaves "Next" off, and the second turns it on.
  const least = isRepair ? REPAIR_PHOTOS : leastPhotos(item);
  const isShort = photos.length < least;
  // Other claims pass on the reason that the line already has, so that `onNext` doesn't wipe it.
  const reason = isRepair ? repairReasonOf(choice) : item.reason;
  return (
    <>
      <StepBody>
        {isRepair && <RepairInstructions />}
        {!isRepair && isShort && (
          <AppText color={RED}>{` Please upload atleast ${least} image${least > 1 ? 's from different angles' : ''}`}</AppText>
        )}
        <LineSummary item={item} />
        {isRepair && <Heading>Upload Image</Heading>}
        {/* Otherwise a double tap on a photo's cross would remove the next photo too. */}
        <StepFrame name={`${photos.length} ${isBusy}`}>
          <ImageComp
            images={photos}
            isBusy={isBusy}
            onAdd={choose}
            onGiveUp={giveUp}
            onRemove={(photo) => setPhotos((current) => current.filter((other) => other !== photo))}
          />
        </StepFrame>
        {isRepair && <RepairReason choice={choice} onChange={setChoice} />}
      </StepBody>
      <StepButton
        disabled={isShort || isBusy || (isRepair && !reason)}
        onPress={() => onNext({ reason, images: photos.map(({ url }) => url), localImages: photos.map(({ local_uri }) => local_uri) })}
      />
    </>
  );
}

/**
 * `items` must hold at least one line, since the first is shown at once. Each line gets its turn,
 * so the caller passes only those that need photos.
 */
type ReturnImagesProps = { items: ClaimLine[]; setItems: (items: ClaimLine[]) => void; onPress: () => void; returnMode?: string };

/** Collects the photos line by line, and for a repair the reason too. */
export function ReturnImages({ items, setItems, onPress, returnMode }: ReturnImagesProps) {
  // An index into `items`, and also the key of the item component: the next line thus starts with
  // its own photos and an empty repair reason.
  const [place, setPlace] = useState(0);
  // The line is stored before `onPress` runs, so the last line's photos are handed over before the
  // step is left.
  const next = (change: Partial<ClaimLine>) => {
    setItems(withChange(items, place, change));
    if (place + 1 === items.length) return onPress();
    animateNextLayout();
    setPlace(place + 1);
  };
  return (
    <StepFrame name={`${place}`}>
      <ReturnImageItem key={place} item={items[place]} isRepair={returnMode === 'Repair'} onNext={next} />
    </StepFrame>
  );
}
