import type { ScrollViewProps } from 'react-native';

/** Props for a scroll view that tell when the shopper herself begins to move it and when she lets go. Make them once. */
export const dragging = (onBegin: () => void, onEnd: () => void): ScrollViewProps => ({ onScrollBeginDrag: onBegin, onScrollEndDrag: onEnd });
