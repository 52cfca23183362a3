/*
 * Stacks an optional picture, title and subtitle above a button, in a white block centred on both
 * axes. Each part is drawn only if its text or picture is not empty, and `hideViews` and
 * `hideButton` switch off the two halves separately. It holds no state; the button's look and its
 * press handler pass straight through to `GenericButton`.
 */
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { SvgText } from '@/platform/SvgText';
import { PINK } from '@/utils/colors';
import { getDynamicHeight, responsiveWidth, width as windowWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import { AppText } from '../AppText';
import { GenericButton, type GenericButtonProps } from '../buttons/GenericButton';

/**
 * These five props take their types from the button, so a change there reaches this block's
 * callers too.
 */
type EmptyBlockProps = Pick<GenericButtonProps, 'gradientColors' | 'start' | 'end' | 'ctaImage' | 'onPress'> & {
  /** The width of the container. The picture gets a sixth of it. */
  width?: number;
  /** An SVG document, such as one of `emptyPictures`. */
  src?: string | null;
  title?: string | null;
  subtitle?: string | null;
  /**
   * Applied after the block's own title style, so it can override the margin and the alignment.
   */
  titleStyles?: StyleProp<TextStyle>;
  /** Shows nothing but the button. */
  hideViews?: boolean;
  /**
   * Without a height, the block is as tall as its content.
   */
  height?: number;
  marginTop?: number;
  hideButton?: boolean;
  buttonText?: string;
  /**
   * Colours the button, not the block, which stays white. An empty text falls back to pink.
   */
  backgroundColor?: string;
  fontColor?: string;
  /**
   * Size of the button's text before scaling; 0 or no value gives 16.
   */
  fontSize?: number;
};

/** Shown instead of a list or page that is empty. */
export function EmptyBlock(props: EmptyBlockProps) {
  const {
    width = windowWidth,
    src,
    title,
    subtitle,
    hideViews = false,
    height,
    marginTop,
    hideButton = false,
    gradientColors,
    start,
    end,
    ctaImage,
  } = props;
  // The two accessibility props follow the spread so that they win over whatever `testProps` sets.
  // With `accessible` false, a screen reader reaches the title, the subtitle and the button one by
  // one instead of the block as a single element.
  return (
    <View {...testProps('empty_page_view')} accessibilityLabel={undefined} accessible={false} style={[styles.block, { height, marginTop }]}>
      {!hideViews && (
        <>
          {!!src && <SvgText xml={src} width={width / 6} height={width / 6} style={styles.picture} />}
          {!!title && (
            <AppText
              role="heading"
              {...testProps('empty_page_text1')}
              accessibilityLabel={title}
              font="demi"
              size={20}
              line={28}
              style={[styles.title, props.titleStyles]}>
              {title}
            </AppText>
          )}
          {!!subtitle && (
            <AppText {...testProps('empty_page_text2')} accessibilityLabel={subtitle} size={16} line={24} style={styles.subtitle}>
              {subtitle}
            </AppText>
          )}
        </>
      )}
      {!hideButton && (
        <GenericButton
          {...{ gradientColors, start, end, ctaImage }}
          testID="empty_page_button"
          title={props.buttonText}
          onPress={props.onPress}
          borderRadius={6}
          marginTop={20}
          backgroundColor={props.backgroundColor || PINK}
          textColor={props.fontColor || '#ffffff'}
          customTextStyles={{ marginHorizontal: responsiveWidth(5), fontSize: getDynamicHeight(props.fontSize || 16) }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', justifyContent: 'center', borderRadius: 10, backgroundColor: 'white' },
  picture: { marginVertical: 20 },
  title: { margin: 16, textAlign: 'center' },
  subtitle: { marginHorizontal: 16, textAlign: 'center' },
});
