import { View } from 'react-native';
import { CopyCodeComp, EmptyBlock, emptyPictures, PriceBlock, SectionTitle } from '@/components/display';
import { InfoIcon, Tooltip } from '@/components/tooltip';
import { GradientText } from '@/platform/GradientText';
import { SvgText } from '@/platform/SvgText';
import { showAlert } from '@/utils/toast';
import type { Stories } from '../story';

const row = { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginHorizontal: 16 } as const;
const NOTE = 'The price you see is based on our average product weight. Your actual product weight may vary.';
const AMBER = { color: '#F79009', backgroundColor: '#FFF9E9', textColor: 'black' };

export const display: Stories = {
  EmptyBlock: {
    wishlist: <EmptyBlock src={emptyPictures.wishlist} title="Your wishlist is empty!" subtitle="Explore more and shortlist some items." buttonText="Start Browsing" onPress={() => showAlert('Pressed', true)} />,
    'without a button': <EmptyBlock src={emptyPictures.search} title="No products found" hideButton />,
    'button alone, with a gradient': <EmptyBlock hideViews buttonText="Login" gradientColors={['#FF8FA6', '#E9718B']} fontSize={14} />,
    pictures: <View style={[row, { flexWrap: 'wrap', gap: 12 }]}>{Object.entries(emptyPictures).map(([name, xml]) => <SvgText key={name} xml={xml} width={80} height={80} />)}</View>,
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
        <GradientText colors={['#FF8FA6', '#890025']} style={{ fontFamily: 'demi', fontSize: 28 }}>Thank you,</GradientText>
        <GradientText colors={['#CBA05A', '#FFD385', '#CBA05A']} style={{ fontFamily: 'demi', fontSize: 16 }}>Earn {120} RUVO coins</GradientText>
      </View>
    ),
  },
  SectionTitle: {
    plain: <SectionTitle title="Shipping Address" />,
    loyalty: <SectionTitle isLoyalty title="Congrats on Winning the Jackpot!" />,
  },
  PriceBlock: { usual: <PriceBlock leftText="Bag total" rightText="₹2,499" color="#0EAD69" width="90%" /> },
  Tooltip: {
    'left edge to the right, right edge to the left': <View style={row}><Tooltip {...AMBER} text={NOTE} bottomRight /><Tooltip text={NOTE} /></View>,
    'above; wide; wide pointer; the membership text': (
      <View style={row}>
        <Tooltip text={NOTE} showAtTop bottomRight />
        <Tooltip {...AMBER} text={NOTE} infoSize={14} bottomLeft />
        <Tooltip color="#7D7D7D" backgroundColor="#E8E8E8" textColor="black" text={NOTE} infoSize={16} bottomRight newTooltip />
        <Tooltip />
      </View>
    ),
  },
  InfoIcon: { 'on its own': <View style={row}><InfoIcon width={24} height={24} /><InfoIcon width={48} height={48} color="#1E1F20" /></View> },
};
