import type { StyleProp, ViewStyle } from 'react-native';
import { SvgText } from '@/platform/SvgText';
import { svgIcons } from '../registry';
import { scaledPlusTwo, type Box } from './boxes';

/** The coins of the icon registry in the size of a feature icon. */
const coin = (picture: () => string) =>
  function Coin({ style, ...size }: Box & { style?: StyleProp<ViewStyle> }) {
    return <SvgText xml={picture()} {...scaledPlusTwo(size)} style={style} />;
  };

export const BrandCoinIcon = coin(svgIcons.getRuvoCoinNewXml);
export const PromoCoinIcon = coin(svgIcons.getRuvoCoinXml);
