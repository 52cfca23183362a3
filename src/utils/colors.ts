// The colours that are used more than once. The comments list similar values that each colour replaces: the linter reads
// these lines and rejects all these values elsewhere. For white and black write 'white' and 'black'. A colour that only one
// place needs is defined there.

/** Dark buttons, titles and icons. */
export const INK = '#1E1F20'; // #25282B #121212 #212121 #232323 #231F20 #1B1C1E #1C1C1C #111111 #090909
/** Strong text beside a title. */
export const CHARCOAL = '#333333'; // #383838 #3A3B3D #3D3D3D #454545 #464646 #474747 #4A4A4A
/** Running text. */
export const GREY = '#545454'; // #555555 #5B5B5B #626663 #666666
/** Notes and captions. */
export const MUTED = '#757575'; // #6C6C6C #6E6F71 #6F6F6F #707070 #727272 #767676 #777777 #787979 #7D7D7D #848484 #8A8A8A
/** Placeholders, struck-through prices and disabled elements. */
export const FAINT = '#979797'; // #949494 #97979C #999999 #9B9B9B #9F9F9F #A0A0A0 #A1A1A1 #A8A8A8 #ABABAB #B0B0B0
/** Frames that must stand out. */
export const EDGE = '#CCCCCC'; // #C0C0C0 #C3C3C3 #C9C9C9 #CBCBCB #CECECE #D0D0D0 #D2D2D2 #D3D3D3
/** Frames and dividers. */
export const LINE = '#E0E0E0'; // #D5D5D5 #D6D6D6 #D7D7D7 #D9D9D9 #DCDBD8 #DDDDDD #DEDEDE #E2E2E2 #E3E3E3 #E6E6E6 #E7E7E7 #E8E8E8
/** Bands between blocks, and the faintest lines. */
export const MIST = '#F1F1F1'; // #E9E9E9 #EAEAEA #EBEBEB #ECECEC #ECECED #EDEDED #EEEEEE #F0F0F0 #F2F2F2 #F3F3F3
/** The background behind cards and fields. */
export const PAPER = '#F6F6F6'; // #F4F4F4 #F5F5F5 #F7F7F7 #F8F8F8 #F9F9F9

/** Main buttons, links and selected elements. */
export const PINK = '#E9718B'; // #E9708A #E86784
/** Accents: ticks, loaders, a field's action. */
export const LIGHT_PINK = '#FF8FA6'; // #FF8EA7 #FF91A7
/** Pink frames and tags. */
export const SOFT_PINK = '#FFDDE4'; // #FFDDE7 #FFDEE4 #FFDAE2
/** The background of selected elements and of offers. */
export const PALE_PINK = '#FFF0F3'; // #FDF1F3 #FFF5F7 #FFF0F0 #FFF2F2 #FFF5F5 #FDF4F5 #FEF4F5 #FFF4F7 #FFF0F5 #FFEFF5 #FFEEF3 #FFEBEF
export const WINE = '#890025'; // #800020

/** Errors and refusals. */
export const RED = '#DA3A33'; // #E52032 #DD1D1D #E31B16 #F44336 #FF0000
export const PALE_RED = '#FBEBEB';
/** Savings and success. */
export const GREEN = '#0EAD69'; // #0D9D60 #11945C #15A758
export const DARK_GREEN = '#108043'; // #0F8041 #0A7B4B #00824A #15744B #0B8222
export const PALE_GREEN = '#E7F7F0';
/** Stars, warnings and progress. */
export const ORANGE = '#FF9900'; // #F79009 #F79903 #F89707 #FF9800 #FF991F #FFA508
export const PALE_ORANGE = '#FEF4E6'; // #FFF4E9 #FFF5EA

export const GOLD = '#CBA05A';
export const LIGHT_GOLD = '#F7D17E'; // #FFD385
export const VIOLET = '#6F70B5'; // #7370BC
export const LIGHT_VIOLET = '#AFB1EB';
export const PALE_VIOLET = '#EBEEFF';
export const BLUE = '#0073E5'; // #0073E6 #1473E5 #156DD1
