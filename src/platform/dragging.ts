import type { ScrollViewProps } from 'react-native';

/** Props for a scroll view that call back when the shopper begins to drag it and when she lets go. Create them only once for each scroll view. */
export const dragging = (onBegin: () => void, onEnd: () => void): ScrollViewProps => ({ onScrollBeginDrag: onBegin, onScrollEndDrag: onEnd });
