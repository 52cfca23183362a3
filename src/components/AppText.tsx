import { Text, type TextProps, type TextStyle } from 'react-native';
import { INK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';

/** Each weight is a font family of its own: given `fontWeight` or `fontStyle`, Android would fall back to the system's font. */
type Font = 'reg' | 'demi' | 'bold' | 'italic' | 'demiItalic';

/** A font in a size from the design, for a style sheet or a `TextInput`. Text is scaled by the window's width alone. */
export const face = (font: Font, size: number, line?: number) => ({
  fontFamily: font,
  fontSize: getDynamicWidth(size),
  ...(line ? { lineHeight: getDynamicWidth(line) } : null),
});

/** Headings are of the second level, unless `aria-level={1}` is given, as for a screen's own title. */
const SECOND_LEVEL = { 'aria-level': 2 };

export type AppTextProps = TextProps & {
  font?: Font;
  /** Font size and line height in the design, which is 414 wide. */
  size?: number;
  line?: number;
  color?: string;
  align?: TextStyle['textAlign'];
};

/** `<AppText font="demi" size={16} color={PINK}>`; without props the text is "reg", 14 and almost black. */
export function AppText({ font = 'reg', size = 14, line, color = INK, align, style, ...props }: AppTextProps) {
  return <Text {...(props.role === 'heading' && SECOND_LEVEL)} {...props} style={[face(font, size, line), { color, textAlign: align }, style]} />;
}

/** Some words inside an `AppText`, in its style except for the props given here. */
export function Span({ font, color, style, ...props }: TextProps & Pick<AppTextProps, 'font' | 'color'>) {
  return <Text {...props} style={[font && { fontFamily: font }, !!color && { color }, style]} />;
}
