/*
 * Shows the small display parts: empty states, coupon codes, gradient text, titles, prices and
 * tooltips. Pieces that belong together stand in one `row`, so that their sizes and positions can
 * be compared. The grid of pictures is built from the entries of `emptyPictures`, so a new picture
 * shows up without a change here.
 */
import { View } from 'react-native';
import { CopyCodeComp, EmptyBlock, emptyPictures, PriceBlock, SectionTitle } from '@/components/display';
import { InfoIcon, Tooltip } from '@/components/tooltip';
import { GradientText } from '@/platform/GradientText';
import { SvgText } from '@/platform/SvgText';
import { GOLD, GREEN, INK, LIGHT_GOLD, LIGHT_PINK, LINE, MUTED, ORANGE, PINK, WINE } from '@/utils/colors';
import { showAlert } from '@/utils/toast';
import type { Stories } from '../story';

/**
 * `as const` keeps `'row'` and `'center'` as literal types; as plain strings they would not fit
 * the style props. `space-between` also matters to the tooltips, as it pushes the first piece to
 * the left edge and the last to the right.
 */
const row = { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginHorizontal: 16 } as const;
/**
 * Two sentences long, so that the tooltips have a text of realistic length to lay out.
 */
const NOTE = 'The price you see is based on our average product weight. Your actual product weight may vary.';
const AMBER = { color: ORANGE, backgroundColor: '#FFF9E9', textColor: 'black' };

/**
 * In the first tooltip row, the piece at the left edge has `bottomRight` and opens to the right,
 * while the one at the right edge opens to the left, so both have room. The names of the second
 * row follow its order: the one above, the wide one, the one with `newTooltip`, and last a
 * `Tooltip` without props, which falls back on its own text. `Earn {120} RUVO coins` reaches
 * `GradientText` as three children, text, number and text, so it also shows that mixed children
 * are drawn as one line.
 */
export const display: Stories = {
  EmptyBlock: {
    wishlist: (
      <EmptyBlock
        src={emptyPictures.wishlist}
        title="Your wishlist is empty!"
        subtitle="Explore more and shortlist some items."
        buttonText="Start Browsing"
        onPress={() => showAlert('Pressed', true)}
      />
    ),
    'without a button': <EmptyBlock src={emptyPictures.search} title="No products found" hideButton />,
    'button alone, with a gradient': <EmptyBlock hideViews buttonText="Login" gradientColors={[LIGHT_PINK, PINK]} fontSize={14} />,
    pictures: (
      <View style={[row, { flexWrap: 'wrap', gap: 12 }]}>
        {Object.entries(emptyPictures).map(([name, xml]) => (
          <SvgText key={name} xml={xml} width={80} height={80} />
        ))}
      </View>
    ),
  },
  CopyCodeComp: {
    'plain and small': (
      <View style={row}>
        <CopyCodeComp couponCode="love500" onPress={() => showAlert('Coupon copied successfully', true)} />
        <CopyCodeComp couponCode="love500" isGetItFor onPress={() => showAlert('Coupon copied successfully', true)} />
      </View>
    ),
  },
  GradientText: {
    'two colours, three colours': (
      <View style={row}>
        <GradientText colors={[LIGHT_PINK, WINE]} style={{ fontFamily: 'demi', fontSize: 28 }}>
          Thank you,
        </GradientText>
        <GradientText colors={[GOLD, LIGHT_GOLD, GOLD]} style={{ fontFamily: 'demi', fontSize: 16 }}>
          Earn {120} RUVO coins
        </GradientText>
      </View>
    ),
  },
  SectionTitle: {
    plain: <SectionTitle title="Shipping Address" />,
    loyalty: <SectionTitle isLoyalty title="Congrats on Winning the Jackpot!" />,
  },
  PriceBlock: { usual: <PriceBlock leftText="Bag total" rightText="₹2,499" color={GREEN} width="90%" /> },
  Tooltip: {
    'left edge to the right, right edge to the left': (
      <View style={row}>
        <Tooltip {...AMBER} text={NOTE} bottomRight />
        <Tooltip text={NOTE} />
      </View>
    ),
    'above; wide; wide pointer; the membership text': (
      <View style={row}>
        <Tooltip text={NOTE} showAtTop bottomRight />
        <Tooltip {...AMBER} text={NOTE} infoSize={14} bottomLeft />
        <Tooltip color={MUTED} backgroundColor={LINE} textColor="black" text={NOTE} infoSize={16} bottomRight newTooltip />
        <Tooltip />
      </View>
    ),
  },
  InfoIcon: {
    'on its own': (
      <View style={row}>
        <InfoIcon width={24} height={24} />
        <InfoIcon width={48} height={48} color={INK} />
      </View>
    ),
  },
};
