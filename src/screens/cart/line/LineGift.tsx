/*
 * Connects the gift wrap checkbox and message of one line to the cart's actions. Text being typed
 * lives in the shared `drafts` holder and takes precedence over the message stored on the line.
 */
import { View } from 'react-native';
import { giftMessageOf, isWrapped } from '@/features/cart/lineValues';
import { GiftCheckbox } from '@/features/gifts/GiftCheckbox';
import { useHeld } from '@/utils/holder';
import type { LineProps } from './lineProps';
import { faded } from './pieces';

/**
 * Fades the block and also blocks touches on everything inside it, while the choice and the
 * message stay visible.
 */
const DISABLED = { ...faded, pointerEvents: 'none' } as const;

/** The gift wrap of a line. It re-renders only when the message of its own product is typed. */
export function LineGift({
  actions,
  item,
  index,
  freeItem,
  giftMsgs,
  msgMaxChar,
  giftMsgCTA,
  isUnavailable,
}: LineProps & { isUnavailable: boolean }) {
  // Undefined means that there is no draft, and the stored message is shown. An empty draft is
  // kept by the `??` below, so clearing the field doesn't bring the old message back. Drafts are
  // keyed by product id, so two lines with the same id share one.
  const draft = useHeld(actions.drafts, (drafts): string | undefined => drafts[item.id]);
  return (
    <View style={isUnavailable && DISABLED}>
      <GiftCheckbox
        value={isWrapped(item)}
        onChange={(isOn) => actions.setGiftValue(item, isOn, freeItem)}
        giftMessage={draft ?? giftMessageOf(item)}
        setGiftMessage={(text) => actions.setGiftMessage(item, text)}
        updateGiftWrapInCache={actions.updateGiftWrapInCache}
        index={index}
        giftMsgs={giftMsgs}
        msgMaxChar={msgMaxChar}
        giftMsgCTA={giftMsgCTA}
      />
    </View>
  );
}
