/*
 * Shows how many orders the shopper has placed and, below that, a sideways scrolling row of order
 * stages. The count is only printed: whether a stage is open comes from the locked flag of its own
 * entry, so the two must already agree in the data passed in. Each title is cut by splitOrdinal
 * into a large number and a small ending, and the flag then decides the stage's colours, icon and
 * spoken label.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppText, Span } from '@/components/AppText';
import { SvgImage } from '@/components/SvgImage';
import { getCartXml } from '@/icons/library/deliveryAndStores';
import { getPurpleSvgXml } from '@/icons/library/statusMarks';
import { LinearGradient } from '@/platform/LinearGradient';
import type { OrderStage } from '@/records/rewards';
import { LIGHT_VIOLET, PALE_VIOLET, VIOLET } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { LOCKED, NIGHT, RUPEE_COINS } from '../pictures';
import { splitOrdinal } from '../rules';

/**
 * A locked stage has a pale gradient, dark text and a padlock, and an unlocked one has white text
 * and a tick. The unlocked background passes the same colour twice, so one gradient component
 * serves both states and looks plain here.
 */
function Stage({ title, locked }: OrderStage) {
  // "3rd" becomes "3" and "rd", drawn at different sizes. A title of "12" has no ending, so the
  // second text is empty.
  const [number, ending] = splitOrdinal(title);
  const color = locked ? NIGHT : 'white';
  // The whole stage is one accessible element, so a screen reader says "3rd order, locked" at once
  // instead of stopping at the number, the ending and the word separately.
  return (
    <View accessible role="img" aria-label={`${number}${ending} order, ${locked ? 'locked' : 'unlocked'}`} style={styles.place}>
      <LinearGradient colors={locked ? ['white', PALE_VIOLET] : [UNLOCKED, UNLOCKED]} style={[styles.stage, locked && styles.locked]}>
        {locked && <SvgImage svg={LOCKED} width={19} height={22} />}
        <View style={styles.ordinal}>
          <AppText font="demi" size={32} line={38} color={color}>
            {number}
          </AppText>
          <AppText font="demi" line={22} color={color}>
            {ending}
          </AppText>
        </View>
        <AppText size={locked ? 13 : 16} color={color}>
          order
        </AppText>
      </LinearGradient>
      {!locked && (
        <View style={styles.tick}>
          <SvgImage svg={getPurpleSvgXml()} width={14} height={10} />
        </View>
      )}
    </View>
  );
}

/** The rewards that are unlocked by the number of orders. */
export function RewardsTimeline({ orderCount, dataRewrds }: { orderCount: number; dataRewrds: OrderStage[] }) {
  // The list is mapped directly, so it must be an array, though it may be empty. A missing locked
  // flag is turned into false, which shows the stage as unlocked.
  return (
    <LinearGradient colors={[LIGHT_VIOLET, VIOLET]} style={styles.band}>
      <View style={styles.top}>
        <LinearGradient
          colors={['white', 'rgba(255, 255, 255, 0)']}
          locations={[0.35, 1]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={styles.panel}>
          <AppText role="heading" font="demi" size={20} color={NIGHT}>
            More Rewards
          </AppText>
          <AppText color={NIGHT}>Waiting to be unlocked!</AppText>
          <View style={styles.strip}>
            <SvgImage svg={getCartXml()} width={18} height={18} />
            <AppText size={13} color="black" style={styles.count}>
              You have placed <Span font="demiItalic">{orderCount}</Span> orders so far
            </AppText>
          </View>
        </LinearGradient>
        <SvgImage svg={RUPEE_COINS} width={88} height={76} />
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.stages}>
        {dataRewrds.map(({ title, locked }, index) => (
          <Stage key={index} title={title} locked={!!locked} />
        ))}
      </ScrollView>
    </LinearGradient>
  );
}

const UNLOCKED = '#5051A9';
const GAP = getDynamicWidth(16);
/**
 * Half of this size is the padding above a stage, and the tick is placed at the very top of that
 * padding. With a size of 26 the card starts 13 down, so the tick's centre lies on the card's
 * upper edge. Change the two together.
 */
const TICK = getDynamicWidth(26);

const styles = StyleSheet.create({
  band: { gap: GAP * 0.75, marginTop: getDynamicWidth(26), paddingTop: GAP, paddingBottom: GAP * 1.25 },
  top: { flexDirection: 'row', alignItems: 'center', paddingRight: GAP },
  panel: { flex: 1, gap: 2, paddingLeft: GAP, paddingVertical: GAP * 0.75 },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    marginTop: 6,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 6,
    backgroundColor: PALE_VIOLET,
  },
  count: { flexShrink: 1 },
  stages: { gap: GAP * 0.75, paddingHorizontal: GAP },
  place: { alignItems: 'center', paddingTop: TICK / 2 },
  stage: {
    width: responsiveWidth(25),
    minHeight: responsiveWidth(28),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: 'white',
    borderRadius: 12,
  },
  locked: { borderColor: '#7128D8' },
  ordinal: { flexDirection: 'row', alignItems: 'flex-start' },
  tick: {
    position: 'absolute',
    top: 0,
    width: TICK,
    height: TICK,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: TICK / 2,
    backgroundColor: 'white',
  },
});
