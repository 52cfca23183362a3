import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { SectionHeading } from './SectionHeading';
import { getSectionStyles, optionsOf, type SectionSpacing } from './sectionStyles';
import type { DynamicSection } from './types';

type SectionFrameProps = {
  section?: DynamicSection | null;
  backgroundColor?: string;
  title?: string | null;
  titleColor?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A section's spacing, background and heading. A background picture replaces its colour. */
export function SectionFrame({ section, backgroundColor, title, titleColor, style, children }: SectionFrameProps) {
  const options = optionsOf(section);
  return (
    <View style={[{ backgroundColor: options.backgroundImage ? 'transparent' : backgroundColor }, getSectionStyles(section), style]}>
      <SectionHeading title={title} titleColor={titleColor} options={options} />
      {children}
    </View>
  );
}

/** For a row that scrolls from edge to edge of its section, while its first item is aligned with the heading. */
export function edgeToEdge({ paddingLeft, paddingRight }: Pick<SectionSpacing, 'paddingLeft' | 'paddingRight'>) {
  return { row: { marginLeft: -paddingLeft, marginRight: -paddingRight }, content: { paddingLeft, paddingRight } };
}
