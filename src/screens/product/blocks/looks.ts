import { getDynamicWidth } from '@/utils/sizing';

/** The direction of a gradient that runs from left to right. */
export const ACROSS = { start: { x: 0, y: 0 }, end: { x: 1, y: 0 } };
export const GOLD_BAND = ['#FFEDBE', '#DED0A7'] as const;
export const PALE_GOLD_BAND = ['#F5E9B6', '#FCF7DF', '#FDFCF8'] as const;

/** The space between a block and the screen's edge, and between a card's edge and its content. */
export const GUTTER = getDynamicWidth(16);
export const BLOCK = { marginHorizontal: GUTTER, marginVertical: getDynamicWidth(10) } as const;
export const CARD = { ...BLOCK, borderRadius: 15, backgroundColor: 'white', boxShadow: '0 1px 8px rgba(0, 0, 0, 0.12)' } as const;
export const ROW = { flexDirection: 'row', alignItems: 'center' } as const;
