export { AnimatedFooterWrapper } from './AnimatedFooterWrapper';
export { DefaultFooter } from './DefaultFooter';
export { LottieTabIcon } from './LottieTabIcon';
