/*
 * Draws a section's title and, below it, its subtitle, with the server's options taking precedence
 * over the defaults of the chosen look. `SectionHeading` passes its props on to `Title`, which
 * picks between differently coloured runs and a plain title. The two share the bottom margin:
 * whichever text comes last carries it, and a heading that stands alone has none.
 */
import { StyleSheet, Text } from 'react-native';
import type { StyledText } from '@/records';
import { INK } from '@/utils/colors';
import { getDynamicHeight, getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { records, wholeNumber } from './sectionStyles';
import type { SectionOptions } from './types';

/**
 * `subTitleLeading` is added to the subtitle's font size to give its line height, so with a scaled
 * size of 12 the section look gives 16 and the rail look 17.
 */
type HeadingLook = { fontFamily: string; fontSize: number; lineHeight: number; subTitleLeading: number; titleColor?: string };

/** The styles for what the server doesn't set. */
const LOOKS = {
  section: { fontFamily: 'demi', fontSize: 16, lineHeight: 16, subTitleLeading: 4 },
  rail: { fontFamily: 'reg', fontSize: 18, lineHeight: 22, subTitleLeading: 5, titleColor: INK },
} satisfies Record<string, HeadingLook>;

type SectionHeadingProps = {
  title?: string | null;
  titleColor?: string;
  options: SectionOptions;
  look?: keyof typeof LOOKS;
  /** Nothing follows in the same section. */
  isAlone?: boolean;
};

/** Added to the line height, for a title that wraps. */
const LEADING = 5;

/**
 * Options come from the server untyped, so a number, null or empty text counts as no text here.
 */
const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';

/**
 * Lets a caller find out whether there is something to show before it makes room for a heading.
 */
export const hasHeading = (title: unknown, options: SectionOptions): boolean =>
  isText(title) || isText(options.subTitle) || records(options.new_title).length > 0;

function Title({ title, titleColor, options, look = 'section', isAlone }: SectionHeadingProps) {
  const defaults: HeadingLook = LOOKS[look];
  // With a subtitle the margin moves below that one, so the two stay close together.
  const spacing = !isAlone && !isText(options.subTitle) && styles.last;
  const lineHeight = getDynamicHeight(wholeNumber(options.fontSize, defaults.lineHeight)) + LEADING;
  const backgroundColor = options.titleBg || 'transparent';

  // Runs are used by the rail look alone; there they replace `title`, which is drawn just when the
  // list is empty.
  const runs = look === 'rail' ? records<StyledText>(options.new_title) : [];
  if (runs.length > 0) {
    const fontSize = wholeNumber(options.fontSize, getDynamicWidth(14));
    return (
      <Text role="heading" aria-level={2} style={[{ fontSize, lineHeight, backgroundColor, textAlign: options.subTitleAlign || 'left' }, spacing]}>
        {runs.map(({ text, color, bold }, index) => (
          <Text key={index} style={{ fontFamily: bold ? 'demi' : 'reg', color }}>{`${text ?? ''} `}</Text>
        ))}
      </Text>
    );
  }
  if (!isText(title)) return null;
  return (
    <Text
      role="heading"
      aria-level={2}
      style={[
        {
          fontFamily: options.fontFamily || defaults.fontFamily,
          fontSize: getDynamicHeight(wholeNumber(options.fontSize, defaults.fontSize)),
          lineHeight,
          textAlign: options.titleAlign || 'left',
          color: titleColor || defaults.titleColor,
          backgroundColor,
        },
        spacing,
      ]}>
      {title}
    </Text>
  );
}

/** The title and the subtitle of a section. */
export function SectionHeading(props: SectionHeadingProps) {
  const { options, look = 'section', isAlone } = props;
  // Kept in a variable because the line height below has to grow with the same scaled size.
  const size = getDynamicHeight(wholeNumber(options.subTitleFontSize, 12));
  return (
    <>
      <Title {...props} />
      {isText(options.subTitle) && (
        <Text
          style={[
            {
              fontFamily: options.subTitleFontFamily || 'reg',
              fontSize: size,
              lineHeight: size + LOOKS[look].subTitleLeading,
              textAlign: options.subTitleAlign || 'left',
              color: options.subTitleColor || 'black',
              backgroundColor: options.subTitleBg || 'transparent',
            },
            !isAlone && styles.last,
          ]}>
          {options.subTitle}
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({ last: { marginBottom: responsiveWidth(2.5) } });
