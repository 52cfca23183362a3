import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { constants } from '@/config/constants';
import { getWhiteTimerSvg } from '@/icons/library/deliveryAndStores';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { SvgImage } from '../SvgImage';
import { offerText } from './countdownTexts';
import { useCountdown } from './useCountdown';

type NewTimerProps = {
  /** In milliseconds since 1970; by default an hour from now. With 0 or null the countdown doesn't run. */
  endTime?: number | null;
  timeoutReached?: () => void;
};

const HOUR_MS = 3_600_000;
const ICON = getDynamicWidth(14);

/** The time left for an offer, on a green background; nothing once it is over. */
export function NewTimer({ endTime, timeoutReached }: NewTimerProps) {
  const [inAnHour] = useState(() => Date.now() + HOUR_MS);
  const text = useCountdown(endTime === undefined ? inAnHour : endTime, offerText, timeoutReached);
  if (text === null) return null;
  return (
    <View style={styles.pill}>
      <SvgImage svg={getWhiteTimerSvg()} width={ICON} height={ICON} />
      <Text role="timer" style={styles.text}>
        {text ?? '00m 00s'}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: responsiveWidth(0.5),
    paddingVertical: responsiveWidth(1.25),
    paddingHorizontal: responsiveWidth(2.5),
    borderRadius: 20,
    backgroundColor: constants.statusGreen,
  },
  text: { fontFamily: 'reg', fontSize: getDynamicWidth(12), color: 'white', fontVariant: ['tabular-nums'] },
});
