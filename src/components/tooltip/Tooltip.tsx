import { useRef, useState } from 'react';
import { Pressable, StyleSheet, type View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { getDynamicWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import { FloatingComp, type BubbleLook } from './FloatingComp';
import { InfoIcon } from './InfoIcon';

type TooltipProps = BubbleLook & {
  /** The icon's colour. */
  color?: string;
  infoSize?: number;
  /** Whether the bubble is open from the start. */
  isActiveProp?: boolean;
  setIsActiveToolTip?: (isActive: boolean) => void;
};

/** An info icon that opens a bubble with an explanation. */
export function Tooltip({ color, infoSize = 24, isActiveProp = false, setIsActiveToolTip, ...look }: TooltipProps) {
  const icon = useRef<View>(null);
  /** Null until the bubble first opens. It isn't rendered before, as most are never opened. */
  const [isActive, setIsActive] = useState<boolean | null>(isActiveProp || null);
  const show = (next: boolean) => {
    setIsActive(next);
    setIsActiveToolTip?.(next);
    sendGenericEvent([MO_ENGAGE_EVENT, GOOGLE_EVENT], 'zenno_info_click', { actionType: next ? 'shown' : 'hidden' });
  };
  return (
    <>
      <Pressable
        ref={icon}
        role="button"
        aria-expanded={!!isActive}
        hitSlop={Math.max(0, (44 - getDynamicWidth(infoSize)) / 2)}
        onPress={() => show(!isActive)}
        {...testProps('tooltip')}
        accessibilityLabel="More information">
        <InfoIcon width={infoSize} height={infoSize} color={color} style={styles.upsideDown} />
      </Pressable>
      {isActive !== null && <FloatingComp {...look} icon={icon} visible={isActive} onClose={() => show(false)} />}
    </>
  );
}

const styles = StyleSheet.create({ upsideDown: { transform: [{ rotate: '180deg' }] } });
