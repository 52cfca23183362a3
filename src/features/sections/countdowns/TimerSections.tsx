import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CachedImage } from '@/components/pictures';
import { getDynamicWidth } from '@/utils/sizing';
import { HorizontalGiftCollection } from '../HorizontalGiftCollection';
import type { TileInputs } from '../kindInputs';
import { SectionHeading } from '../SectionHeading';
import { getSectionStyles, optionsOf } from '../sectionStyles';
import { NewCountDownComp, NewDynamicCountDownComp } from './Countdowns';
import { endOf, hasEnded } from './remaining';

const Heading = ({ title, titleColor, sectionItem }: TileInputs) => (
  <View style={styles.heading}>
    <SectionHeading isAlone title={title} titleColor={titleColor || 'black'} options={optionsOf(sectionItem)} />
  </View>
);

/** The tiles get neither section nor page name, so they have no margins and report no page. */
const Strip = ({ data, moeTitle, sectionIndex, backgroundColor, borderRadius }: TileInputs) => (
  <HorizontalGiftCollection
    data={data}
    moeTitle={moeTitle}
    sectionIndex={sectionIndex}
    backgroundColor={backgroundColor}
    borderRadius={borderRadius}
  />
);

const showsTimer = ({ sectionItem: { show_timer: isOn = true } }: TileInputs) => !!isOn;

/** Tiles below a countdown. At its end the section stays, at zero, until the page is loaded again. */
export function TimerComp(props: TileInputs) {
  const { sectionItem, backgroundColor } = props;
  if (hasEnded(sectionItem)) return null;
  return (
    <View style={[getSectionStyles(sectionItem), !optionsOf(sectionItem).backgroundImage && { backgroundColor }]}>
      {showsTimer(props) && (
        <View style={[styles.header, styles.roomy]}>
          <Heading {...props} />
          <NewCountDownComp until={endOf(sectionItem)} />
        </View>
      )}
      <Strip {...props} />
    </View>
  );
}

/** Tiles below a countdown with a background picture. At its end the section disappears. */
export function NewDynamicTimer(props: TileInputs) {
  const { sectionItem, backgroundColor, data } = props;
  const until = endOf(sectionItem);
  // The end that was reached. If the server sends a later one, the countdown starts again.
  const [reached, setReached] = useState<number>();
  if (hasEnded(sectionItem) || (!!reached && reached === until)) return null;
  return (
    <View style={[getSectionStyles(sectionItem), { backgroundColor }]}>
      {showsTimer(props) && (
        <View style={[styles.header, styles.pictured]}>
          <CachedImage uri={optionsOf(sectionItem).backgroundImage || data[0].url} fallback={null} style={StyleSheet.absoluteFill} />
          <Heading {...props} />
          <NewDynamicCountDownComp until={until} onEnd={() => setReached(until)} sectionItem={sectionItem} />
        </View>
      )}
      <Strip {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center' },
  roomy: { marginHorizontal: getDynamicWidth(20), marginVertical: getDynamicWidth(16) },
  pictured: { paddingLeft: getDynamicWidth(20) },
  heading: { flex: 1 },
});
