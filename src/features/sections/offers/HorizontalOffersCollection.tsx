/*
 * Draws offer tiles in rows and decides what a press does: an unlocked offer opens its target, a
 * locked one opens the unlock sheet. The store's `unlockIds` determine both the picture and the
 * lock, so tiles and sheet change together once an offer is unlocked. The sheet's code is loaded
 * at the first need.
 */
import { useState } from 'react';
import { useOpenedCode } from '@/components/async/useOpenedCode';
import { useAppSelector } from '@/store';
import { exactWidth } from '@/utils/sizing';
import { generateChunks, stripWidth, TileRows } from '../HorizontalGiftCollection';
import type { TileInputs } from '../kindInputs';
import { openAndReport } from '../openAndReport';
import { PictureTile } from '../PictureTile';
import { SectionFrame } from '../SectionFrame';
import { optionsOf, wholeNumber } from '../sectionStyles';
import type { DynamicSectionItem } from '../types';
import { getImageForState, isLocked, isUnlocked, offerOf, type Offer } from './offerTiles';

const loadSheet = () => import('./OfferUnlockModal');

/** Offers that change over time. Some have to be unlocked with coins. */
export function HorizontalOffersCollection(props: TileInputs) {
  const { data, numRows, title, titleColor = 'black', backgroundColor, borderRadius, pageName, moeTitle, sectionIndex, sectionItem } = props;
  const unlockIds = useAppSelector(({ unlock }) => unlock.unlockIds);
  const balance = useAppSelector(({ settings }) => settings.userProfile?.promotional_wallet_balance);
  // Keeps the offer as it was when pressed. Whether it is unlocked isn't kept, but worked out from
  // `unlockIds` on each render.
  const [opened, setOpened] = useState<Offer>();
  const close = () => setOpened(undefined);
  // `opened` is set before the code has arrived. Until `sheet` exists, the pressed tile shows that
  // it is busy.
  const sheet = useOpenedCode(loadSheet, !!opened, close);

  const tile = (item: DynamicSectionItem, index: number) => {
    const offer = offerOf(item, balance);
    // An item without a current offer leaves no tile.
    if (!offer) return null;
    // The active state supplies the picture and the target, which replace the item's own `url` and
    // `pageData`. `index` is the position within a row, as `row.map(tile)` passes it.
    const state = offer.activeState;
    return (
      <PictureTile
        key={index}
        item={{ ...item, url: getImageForState(state, unlockIds), pageData: state.pageData }}
        width={stripWidth(item, sectionItem)}
        borderRadius={borderRadius}
        marginRight={wholeNumber(optionsOf(sectionItem).item_margin_right)}
        testID={`${pageName}_${sectionIndex}_${index}_dynamic`}
        captionWidth={exactWidth(Number(item.width) || 23)}
        isBusy={!sheet && opened?.item === item}
        onPress={() => (isLocked(state, unlockIds) ? setOpened(offer) : openAndReport(state, index, props))}
      />
    );
  };

  return (
    <SectionFrame section={sectionItem} backgroundColor={backgroundColor} title={title} titleColor={titleColor}>
      <TileRows section={sectionItem} rows={generateChunks(data, numRows).map((row) => row.map(tile))} />
      {opened && sheet && (
        <sheet.OfferUnlockModal
          visible
          item={opened}
          isUnlocked={isUnlocked(opened.activeState, unlockIds)}
          picture={getImageForState(opened.activeState, unlockIds)}
          pageName={pageName}
          moeTitle={moeTitle}
          sectionIndex={sectionIndex}
          onClose={close}
        />
      )}
    </SectionFrame>
  );
}
