import type { StyleProp, ViewStyle } from 'react-native';
import { SvgText } from '@/platform/SvgText';
import { svgText, type Picture } from '../picture';
import type { Box } from './boxes';

type Row<Size, Tint extends string, Look extends string> = {
  box: (size: Size) => Partial<Box>;
  picture: Picture;
  /** The prop that sets the colour. It replaces every `currentColor` in the picture. */
  tint?: Tint;
  /** The colour without that prop. */
  ink?: string;
  /** Other pictures, each shown if the prop of its name is true. If several are, the first in this list is shown. */
  looks?: Record<Look, Picture>;
};

type IconProps<Size, Tint extends string, Look extends string> = Size &
  Partial<Record<Tint, string> & Record<Look, boolean>> & { style?: StyleProp<ViewStyle> };

export function featureIcon<Size, Tint extends string = never, Look extends string = never>({
  box,
  picture,
  tint,
  ink = 'black',
  looks,
}: Row<Size, Tint, Look>) {
  const flags = Object.keys(looks ?? {}) as Look[];
  return function FeatureIcon(props: IconProps<Size, Tint, Look>) {
    const flag = flags.find((name) => props[name]);
    const colour: string = (tint && props[tint]) ?? ink;
    const xml = svgText(flag && looks ? looks[flag] : picture).replaceAll('currentColor', () => colour);
    return <SvgText xml={xml} {...box(props)} style={props.style} />;
  };
}
