import { useSyncExternalStore } from 'react';
import { View } from 'react-native';
import { giftMessageOf, isWrapped } from '@/features/cart/lineValues';
import { GiftCheckbox } from '@/features/gifts/GiftCheckbox';
import type { LineProps } from './lineProps';
import { veiled } from './pieces';

const OUT_OF_REACH = { ...veiled, pointerEvents: 'none' } as const;

/** A line's gift box. It follows only its own product's message as that is typed. */
export function LineGift({ desk, item, index, freeItem, giftMsgs, msgMaxChar, giftMsgCTA, isUnavailable }: LineProps & { isUnavailable: boolean }) {
  const draft = useSyncExternalStore(desk.drafts.subscribe, (): string | undefined => desk.drafts.get()[item.id]);
  return (
    <View style={isUnavailable && OUT_OF_REACH}>
      <GiftCheckbox
        value={isWrapped(item)}
        onChange={(isOn) => desk.setGiftValue(item, isOn, freeItem)}
        giftMessage={draft ?? giftMessageOf(item)}
        setGiftMessage={(text) => desk.setGiftMessage(item, text)}
        updateGiftWrapInCache={desk.updateGiftWrapInCache}
        index={index}
        giftMsgs={giftMsgs}
        msgMaxChar={msgMaxChar}
        giftMsgCTA={giftMsgCTA}
      />
    </View>
  );
}
