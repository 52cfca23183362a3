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

/** A section's room, background and heading. Where a picture stands behind the section, its own colour gives way. */
export function SectionFrame({ section, backgroundColor, title, titleColor, style, children }: SectionFrameProps) {
  const options = optionsOf(section);
  return (
    <View style={[{ backgroundColor: options.backgroundImage ? 'transparent' : backgroundColor }, getSectionStyles(section), style]}>
      <SectionHeading title={title} titleColor={titleColor} options={options} />
      {children}
    </View>
  );
}

/** Lets a row inside a section move from edge to edge while its first piece stands below the heading. */
export function edgeToEdge({ paddingLeft, paddingRight }: Pick<SectionSpacing, 'paddingLeft' | 'paddingRight'>) {
  return { row: { marginLeft: -paddingLeft, marginRight: -paddingRight }, content: { paddingLeft, paddingRight } };
}
