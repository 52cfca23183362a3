import { Text, type TextProps, type TextStyle } from 'react-native';
import { INK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';

/** Each weight is a family of its own: asked for a weight or a slant, Android falls back to the system's face. */
type Font = 'reg' | 'demi' | 'bold' | 'italic' | 'demiItalic';

/** A face at a design size, for a style sheet or a `TextInput`. Text is scaled by the window's width alone. */
export const face = (font: Font, size: number, line?: number) => ({
  fontFamily: font,
  fontSize: getDynamicWidth(size),
  ...(line ? { lineHeight: getDynamicWidth(line) } : null),
});

/** A heading is a section's unless it says `aria-level={1}`, as a screen's own title does. */
const SECOND_LEVEL = { 'aria-level': 2 };

export type AppTextProps = TextProps & {
  font?: Font;
  /** The size and the line's height on a screen 414 wide. */
  size?: number;
  line?: number;
  color?: string;
  align?: TextStyle['textAlign'];
};

/** `<AppText font="demi" size={16} color={PINK}>`; without props it is "reg" 14 in ink. */
export function AppText({ font = 'reg', size = 14, line, color = INK, align, style, ...props }: AppTextProps) {
  return <Text {...(props.role === 'heading' && SECOND_LEVEL)} {...props} style={[face(font, size, line), { color, textAlign: align }, style]} />;
}

/** Some words inside an `AppText`: they keep its looks but for what is given. */
export function Span({ font, color, style, ...props }: TextProps & Pick<AppTextProps, 'font' | 'color'>) {
  return <Text {...props} style={[font && { fontFamily: font }, !!color && { color }, style]} />;
}
