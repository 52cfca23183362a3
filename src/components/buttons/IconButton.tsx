/*
 * Shows an optional icon, title and spinner inside a `PressableFace`, which ignores presses while
 * `loading`. The spinner is added after the icon and title and doesn't replace them.
 */
import { Text, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { SvgImage } from '../SvgImage';
import { ButtonSpinner, PressableFace } from './PressableFace';

type IconButtonProps = {
  /** An SVG document. */
  icon?: string | null;
  iconWidth?: number;
  /**
   * Can't change the icon's width, as the scaled `iconWidth` is applied after it.
   */
  iconStyles?: StyleProp<ViewStyle>;
  svgProps?: SvgProps;
  /**
   * Also the label for screen readers. If it is empty, neither the text nor the label is set.
   */
  title?: string;
  titleStyles?: StyleProp<TextStyle>;
  /** Also decides whether icon and title stand in a row or a column. */
  boxStyles?: StyleProp<ViewStyle>;
  onPress?: () => void;
  loading?: boolean;
  testID?: string;
};

export function IconButton({
  icon,
  iconWidth = 30,
  iconStyles,
  svgProps,
  title = '',
  titleStyles,
  boxStyles,
  onPress,
  loading = false,
  testID,
}: IconButtonProps) {
  const side = getDynamicWidth(iconWidth);
  return (
    <PressableFace onPress={onPress} busy={loading} testID={testID} label={title} pressedLook="dim" style={boxStyles}>
      {!!icon && <SvgImage svg={icon} width={side} height={side} style={[iconStyles, { width: side }]} svgProps={svgProps} />}
      {!!title && <Text style={titleStyles}>{title}</Text>}
      {loading && <ButtonSpinner color="white" marginLeft={responsiveWidth(2.5)} />}
    </PressableFace>
  );
}
