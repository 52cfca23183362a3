/*
 * Draws a section's title and subtitle on its background, white by default, with the section's own
 * spacing. `isAlone` drops the heading's bottom margin, since nothing follows it.
 */
import { View } from 'react-native';
import { SectionHeading } from './SectionHeading';
import { getSectionStyles, optionsOf } from './sectionStyles';
import type { DynamicSection } from './types';

/** A section that is only a heading. */
export function TitleHeader({ item }: { item?: DynamicSection | null }) {
  const options = optionsOf(item);
  return (
    <View style={[{ backgroundColor: item?.background_color || 'white' }, getSectionStyles(item)]}>
      <SectionHeading isAlone title={item?.title} titleColor={options.titleColor} options={options} />
    </View>
  );
}
