import { Pressable, StyleSheet } from 'react-native';
import { getCancelCircleSvgXml } from '@/icons/library/controls';
import { SvgImage } from '../SvgImage';

/** Over the upper right corner of a photo it removes that photo; over a busy button that adds one, it gives the upload up. */
export const CornerCross = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Pressable role="button" aria-label={label} onPress={onPress} hitSlop={8} style={styles.cross}>
    <SvgImage svg={getCancelCircleSvgXml()} width={20} height={20} />
  </Pressable>
);

const styles = StyleSheet.create({ cross: { position: 'absolute', top: -9, right: -9, padding: 3 } });
