/*
 * Renders a heading from separately styled parts, wrapped and centred as one line.
 */
import { StyleSheet, View } from 'react-native';
import type { OfferSegment } from '@/api/productPage';
import { AppText } from '@/components/AppText';
import { getDynamicWidth } from '@/utils/sizing';

/** A title whose parts each have their own colour and font. Renders nothing without parts. */
export function StyledTitle({ runs }: { runs?: OfferSegment[] | null }) {
  // The type does not protect against a malformed answer at run time, so anything but a filled
  // array gives no heading.
  if (!Array.isArray(runs) || !runs.length) return null;
  // As one accessible element the parts are read as a single heading. A null part renders as empty
  // text in the default font, and a marginBottom that is no number counts as 0.
  return (
    <View accessible role="heading" aria-level={2} style={styles.line}>
      {runs.map((run, index) => (
        <AppText
          key={index}
          size={16}
          color={run?.color || undefined}
          style={[styles.run, { fontFamily: run?.fontFamily || 'reg', marginBottom: getDynamicWidth(Number(run?.marginBottom) || 0) }]}>
          {run?.text}
        </AppText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', alignItems: 'flex-end' },
  run: { textTransform: 'capitalize' },
});
