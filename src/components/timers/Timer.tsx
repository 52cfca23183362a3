import { Text } from 'react-native';
import { testProps } from '@/utils/testProps';
import { clockText, type CountdownText } from './countdownTexts';
import { useCountdown } from './useCountdown';

type TimerProps = {
  /** In milliseconds since 1970. Without it the countdown is over at once; with 0 or null it doesn't run. */
  endTime?: number | null;
  size?: number;
  color?: string;
  fontFamily?: string;
  textOf?: CountdownText;
  timeoutReached?: () => void;
};

const LONG_PAST = Date.UTC(2022, 1, 24, 11, 30);

/** A countdown in minutes and seconds; nothing once it is over. */
export function Timer({ endTime = LONG_PAST, size = 24, color = 'black', fontFamily = 'demi', textOf = clockText, timeoutReached }: TimerProps) {
  const text = useCountdown(endTime, textOf, timeoutReached);
  if (text === null) return null;
  return (
    <Text
      role="timer"
      {...testProps('timer_text')}
      accessibilityLabel={text}
      style={{ fontFamily, fontSize: size, color, fontVariant: ['tabular-nums'] }}>
      {text ?? '30:00'}
    </Text>
  );
}
