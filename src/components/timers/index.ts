export { AnimatedCircle } from './AnimatedCircle';
export { AnimatedTimer } from './AnimatedTimer';
export { CircularProgressComp } from './CircularProgressComp';
export { clockText, offerText, type CountdownText } from './countdownTexts';
export { NewTimer } from './NewTimer';
export { Timer } from './Timer';
export { useCountdown } from './useCountdown';
