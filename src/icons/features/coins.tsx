/*
 * Turns two coin drawings of the library into components that ask for their XML at each render and
 * add 2 to both sides before scaling, so 24 becomes 26.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { SvgText } from '@/platform/SvgText';
import { getRuvoCoinNewXml, getRuvoCoinXml } from '../library/coins';
import { scaledPlusTwo, type Box } from './boxes';

/** The library's coins in the size of a feature icon. */
const coin = (picture: () => string) =>
  function Coin({ style, ...size }: Box & { style?: StyleProp<ViewStyle> }) {
    return <SvgText xml={picture()} {...scaledPlusTwo(size)} style={style} />;
  };

export const BrandCoinIcon = coin(getRuvoCoinNewXml);
export const PromoCoinIcon = coin(getRuvoCoinXml);
