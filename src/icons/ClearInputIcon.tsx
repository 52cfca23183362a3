import { SvgText } from '@/platform/SvgText';
import { getDynamicWidth } from '@/utils/sizing';
import { svgText } from './picture';
import { cross, disc, sharpLine } from './shapes';

const middle = [10, 10.1488] as const;
const xml = svgText({
  width: 20,
  height: 21,
  body: disc(middle, 10, '#E9708A') + sharpLine(cross(middle, 6.67), 0.833333, 'white'),
});

/** The mark that empties a text field; `size` is in layout units. */
export const ClearInputIcon = ({ size = getDynamicWidth(22) }: { size?: number }) => <SvgText xml={xml} width={size} height={size} />;
