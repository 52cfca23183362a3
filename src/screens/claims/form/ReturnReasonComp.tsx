/*
 * Lets the shopper pick one reason from a radio list, either alone or under the card of each
 * returned item. The list reports the whole reason object, and the block adds the item that it
 * belongs to.
 */
import { View } from 'react-native';
import { RadioButtonRN } from '@/components/choices';
import { constants } from '@/config/constants';
import type { OrderLineItem } from '@/records/orders';
import { BasicProductCard, Block } from './blocks';

type Reason = { label: string; label1?: string };
type Item = OrderLineItem & { reasons: Reason[] };

/**
 * `onSelect` may be left out, as on the confirmation screen; the radio list then shows the choice
 * and tells nobody.
 */
export const ReasonsComp = ({ reasons, onSelect }: { reasons: Reason[]; onSelect?: (reason: Reason) => void }) => (
  <RadioButtonRN data={reasons} box={false} circleSize={12} activeColor={constants.themeColor} selectedBtn={onSelect} />
);

/** Not in use. */
export function ReturnReasonComp({ items, onReasonSelect }: { items: Item[]; onReasonSelect: (item: Item, reason: Reason) => void }) {
  return (
    <Block title="Reason For Return" subTitle="Help us improve our services.">
      {items.map((item, index) => (
        <View key={index}>
          <BasicProductCard item={item} />
          <ReasonsComp reasons={item.reasons} onSelect={(reason) => onReasonSelect(item, reason)} />
        </View>
      ))}
    </Block>
  );
}
